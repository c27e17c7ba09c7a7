import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { PelvandyRowComponent } from './pelvandy-row.component';
import { PelvandyNotesComponent } from './pelvandy-notes.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { PelvandyGalleryComponent } from './pelvandy-gallery.component';
import { GarmentPriceComponent } from './garment-price.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
    PelvandyGalleryComponent,
  ],
  main: [
    // slot: crumbs, narrow title
    CrumbsComponent,
    // slot: price box, pickers
    GarmentPriceComponent,
    MarkedOptionsComponent,
    DividerComponent,
    // slot: variant price, note
    // slot: purchase
    PelvandyRowComponent,
    PelvandyNotesComponent,
    UpsellBannerComponent,
    // slot: variant details
    // slot: sections
    DetailSectionsComponent,
    DividerComponent,
    // slot: video
    VideoBlockComponent,
  ],
  below: [
    DividerComponent,
    // slot: tabs
    // slot: related
    RelatedProductsComponent,
    // slot: video dialogs
    // slot: form dialogs
  ],
};
