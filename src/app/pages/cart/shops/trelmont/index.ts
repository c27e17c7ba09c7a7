/*
 * Takes the same band, head, foot and related products as `others`, but has rows of sub-items in
 * place of the lines, no promotion banner, and the remarks last.
 */
import { CartBandComponent } from '../../blocks/cart-band.component';
import { CartFootComponent } from '../../blocks/cart-foot.component';
import { CartHeadComponent } from '../../blocks/cart-head.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { RemarksComponent } from './remarks.component';
import { SubItemRowsComponent } from './sub-item-rows.component';

export const blocks = [
  CartBandComponent,
  CartHeadComponent,
  SubItemRowsComponent,
  CartFootComponent,
  RelatedProductsComponent,
  RemarksComponent,
];
