/*
 * Lists the promotion banner and then the cart as blocks.
 */
import { PromotionBannerComponent } from '../../blocks/promotion-banner.component';
import { HestimorCartComponent } from './hestimor-cart.component';

export const blocks = [PromotionBannerComponent, HestimorCartComponent];
