import { DividerComponent } from '../../blocks/divider.component';
import { EnquiryButtonComponent } from '../../blocks/enquiry/enquiry-button.component';
import { ProductLayout } from '../../product-layout';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    DividerComponent,
    // slot: variant price, note
    // slot: purchase
    EnquiryButtonComponent,
    // slot: variant details
    // slot: sections
    // slot: video
  ],
  below: [
    // slot: tabs
    // slot: related
    // slot: video dialogs
    // slot: form dialogs
  ],
};
