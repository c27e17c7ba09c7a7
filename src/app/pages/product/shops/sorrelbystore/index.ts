import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { ProductLayout } from '../../product-layout';
import { BookPriceComponent } from './book-price.component';
import { BlurbComponent } from './blurb.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    BookPriceComponent,
    MarkedOptionsComponent,
    BlurbComponent,
    DividerComponent,
    // slot: variant price, note
    // slot: purchase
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
