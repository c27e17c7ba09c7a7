/*
 * Loads the contact page on demand, after the takesUpEnquiry guard has run.
 */
import { Routes } from '@angular/router';
import { takesUpEnquiry } from '../../customer/enquiries/enquiry-return';

export const contactRoutes: Routes = [
  { path: '', canActivate: [takesUpEnquiry], loadComponent: () => import('./contact-us.component') },
];
