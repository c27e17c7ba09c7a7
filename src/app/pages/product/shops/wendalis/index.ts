import { DividerComponent } from '../../blocks/divider.component';
import { ProductLayout } from '../../product-layout';
import { SizeAndTypeComponent } from './size-and-type.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    SizeAndTypeComponent,
    // slot: variant price, note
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
