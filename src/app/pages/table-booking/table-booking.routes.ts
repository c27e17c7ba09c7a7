/*
 * Loads the booking page by dynamic import at the empty path.
 */
import { Routes } from '@angular/router';

export const tableBookingRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./table-booking.component')).TableBookingComponent },
];
