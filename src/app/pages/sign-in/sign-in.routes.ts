/*
 * Maps the empty path to the sign-in page, whose module is imported when the route opens.
 */
import { Routes } from '@angular/router';

export const signInRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./login-new.component')).LoginNewComponent },
];
