import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { ProductLayout } from '../../product-layout';
import { PriceAndDiscountsComponent } from './price-and-discounts.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    PriceAndDiscountsComponent,
    MarkedOptionsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    DividerComponent,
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
