/*
 * Maps the product URLs to lazily loaded pages. The detail paths share one definition, so a change
 * to its guard or resolver reaches all three; the review path has neither.
 */
import { Routes } from '@angular/router';
import { blocksFor } from '../../core/shop/shop-blocks';
import { takesUpEnquiry } from '../../customer/enquiries/enquiry-return';
import { productBlocks } from './shops';

const page = {
  canActivate: [takesUpEnquiry],
  // The import runs on demand, which keeps the page out of the first bundle.
  loadComponent: async () => (await import('./product-details.component')).ProductDetailsComponent,
  resolve: { blocks: blocksFor(productBlocks) },
};

export const productRoutes: Routes = [
  { path: 'product-details/:id', ...page },
  { path: 'product-details/:id/:cid', ...page },
  {
    path: 'product-review/:id',
    loadComponent: async () => (await import('./product-review-page.component')).ProductReviewPageComponent,
  },
  // Marvolt Cosmetics names the product in the query
  { path: 'product-details', ...page },
];
