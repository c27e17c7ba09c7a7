import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { ProductLayout } from '../../product-layout';
import { GarmentPriceComponent } from './garment-price.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    GarmentPriceComponent,
    MarkedOptionsComponent,
    DividerComponent,
    // slot: variant price, note
    // slot: purchase
    // slot: variant details
    // slot: sections
    DividerComponent,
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
