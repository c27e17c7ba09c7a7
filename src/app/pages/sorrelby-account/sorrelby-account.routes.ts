/*
 * Gives each account page its own route list, whose empty path fetches the component by dynamic
 * import and so keeps it out of this module.
 */
import { Routes } from '@angular/router';

export const loginTwoRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./login-two.component')).LoginTwoComponent },
];

export const signUpRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./sign-up.component')).SignUpComponent },
];

export const accountTilesRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./account-tiles.component')).MyaccoutSorrelbyComponent },
];
