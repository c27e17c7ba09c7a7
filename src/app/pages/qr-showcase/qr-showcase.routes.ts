/*
 * Maps the empty path to the QR product page, whose module is imported when the route opens.
 */
import { Routes } from '@angular/router';

export const qrShowcaseRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./product-qr-listing.component')).ProductQRListingComponent,
  },
];
