import { Routes } from '@angular/router';

const confirmation = async () => (await import('./order-confirmation.component')).OrderConfirmationComponent;
const cancellation = async () => (await import('./order-cancellation.component')).OrderCancellationComponent;

/** These colons are part of the paths, not parameters. The order's id is in the query. */
export const paymentReturnRoutes: Routes = [
  { path: 'confirmation', loadComponent: confirmation },
  { path: 'confirmation:id', loadComponent: confirmation },
  { path: 'cancellation', loadComponent: cancellation },
  { path: 'cancellation:id:details', loadComponent: cancellation },
];
