import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { ProductLayout } from '../../product-layout';
import { PartNumberComponent } from './part-number.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    PriceBoxComponent,
    DividerComponent,
    // slot: variant price, note
    PartNumberComponent,
    // slot: purchase
    DividerComponent,
    // slot: variant details
    // slot: sections
    // slot: video
  ],
  below: [
    DividerComponent,
    // slot: tabs
    // slot: related
    // slot: video dialogs
    // slot: form dialogs
  ],
};
