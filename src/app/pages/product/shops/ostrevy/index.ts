import { DividerComponent } from '../../blocks/divider.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { ProductLayout } from '../../product-layout';
import { StockPriceComponent } from './stock-price.component';
import { MaterialsComponent } from './materials.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    StockPriceComponent,
    VariantButtonsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    DividerComponent,
    // slot: variant details
    MaterialsComponent,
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
