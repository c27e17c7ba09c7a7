/*
 * Lists the blocks of a cart page that is split into head, lines and foot, where Hestimor and
 * Marvolt Cosmetics have one cart component instead.
 */
import { CartBandComponent } from '../blocks/cart-band.component';
import { CartFootComponent } from '../blocks/cart-foot.component';
import { CartHeadComponent } from '../blocks/cart-head.component';
import { CartLinesComponent } from '../blocks/cart-lines.component';
import { PromotionBannerComponent } from '../blocks/promotion-banner.component';
import { RelatedProductsComponent } from '../blocks/related/related-products.component';

export const blocks = [
  CartBandComponent,
  PromotionBannerComponent,
  CartHeadComponent,
  CartLinesComponent,
  CartFootComponent,
  RelatedProductsComponent,
];
