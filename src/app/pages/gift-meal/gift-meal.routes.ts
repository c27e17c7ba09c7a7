import { Routes } from '@angular/router';

export const giftMealRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./gift-meal.component')).GiftMealComponent },
];
