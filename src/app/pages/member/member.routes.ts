import { Routes } from '@angular/router';
import { Blocks, blocksFor } from '../../core/shop/shop-blocks';
import { takesUpEnquiry } from '../../customer/enquiries/enquiry-return';

export const memberRoutes: Routes = [
  { path: 'company-details/:id', loadComponent: () => import('./profile/company-product-details.component') },
  {
    path: 'company-details1/:id',
    canActivate: [takesUpEnquiry],
    loadComponent: () => import('./company-details.component'),
    resolve: {
      blocks: blocksFor<Blocks>({
        Quelmar: () => import('./shops/quelmar'),
        Trelmont: () => import('./shops/trelmont'),
        Umbrel: () => import('./shops/umbrel'),
        others: () => Promise.resolve({ blocks: [] }),
      }),
    },
  },
];
