/*
 * Lists the component classes that make up this shop's product page, grouped into a gallery, a
 * main part and a part below. The price comes ahead of the options and the blurb, and the purchase
 * row follows them.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { SorrelbyRowComponent } from './sorrelby-row.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { SorrelbyGalleryComponent } from './sorrelby-gallery.component';
import { BookPriceComponent } from './book-price.component';
import { BlurbComponent } from './blurb.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { BookDetailsComponent } from './book-details.component';

/**
 * Entries are bare classes with no inputs, so a block must get its data by injection, as
 * BookPriceComponent, BlurbComponent and BookDetailsComponent do.
 */
export const blocks: ProductLayout = {
  gallery: [SorrelbyGalleryComponent],
  main: [
    CrumbsComponent,
    BookPriceComponent,
    MarkedOptionsComponent,
    BlurbComponent,
    DividerComponent,
    SorrelbyRowComponent,
    UpsellBannerComponent,
    VideoBlockComponent,
  ],
  below: [RelatedProductsComponent, BookDetailsComponent],
};
