/*
 * Lists the related products before the cart, which carries `BelowRelatedDirective` on its host
 * element.
 */
import { PromotionBannerComponent } from '../../blocks/promotion-banner.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { MarvoltCartComponent } from './marvolt-cart.component';

export const blocks = [PromotionBannerComponent, RelatedProductsComponent, MarvoltCartComponent];
