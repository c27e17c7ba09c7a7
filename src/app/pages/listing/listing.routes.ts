import { inject } from '@angular/core';
import { Routes } from '@angular/router';
import { HeaderService } from '../../core/messages/event-buses';
import { blocksFor } from '../../core/shop/shop-blocks';
import { listingBlocks } from './shops';

/** Before anything is loaded: what the customer types while the page opens stays. */
function emptySearchBox(): boolean {
  inject(HeaderService).updateAdminFormEvent('clearSearchTerm');
  return true;
}

export const listingRoutes: Routes = [
  {
    path: 'productListing',
    canActivate: [emptySearchBox],
    loadComponent: async () => (await import('./product-listing.component')).ProductListingComponent,
    resolve: { blocks: blocksFor(listingBlocks) },
  },
];
