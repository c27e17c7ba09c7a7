import { DividerComponent } from '../../blocks/divider.component';
import { EnquiryButtonComponent } from '../../blocks/enquiry/enquiry-button.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { ProductLayout } from '../../product-layout';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    EnquiryButtonComponent,
    DividerComponent,
    // slot: variant details
    // slot: sections
    DividerComponent,
    // slot: video
  ],
  below: [
    // slot: tabs
    // slot: related
    // slot: video dialogs
    // slot: form dialogs
  ],
};
