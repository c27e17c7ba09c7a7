/*
 * Loads the FAQ page lazily when its route is matched.
 */
import { Routes } from '@angular/router';

export const faqRoutes: Routes = [{ path: '', loadComponent: () => import('./faqs.component') }];
