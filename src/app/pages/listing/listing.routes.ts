import { Routes } from '@angular/router';
import { blocksFor } from '../../core/shop-blocks';
import { listingBlocks } from './shops';

const page = {
  loadComponent: async () => (await import('./product-listing.component')).ProductListingComponent,
  resolve: { blocks: blocksFor(listingBlocks) },
};

export const listingRoutes: Routes = [
  { path: 'productListing', ...page },
  // without a query: everything
  { path: 'product', ...page, data: { type: 'combine' } },
];
