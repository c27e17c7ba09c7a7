import { DividerComponent } from '../../blocks/divider.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { DetailRowsComponent } from '../../blocks/sections/detail-rows.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { LargePictureComponent } from '../../blocks/media/large-picture.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { HarrowindRowComponent } from './harrowind-row.component';
import { ReamPriceComponent } from './ream-price.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
    LargePictureComponent,
  ],
  main: [
    // slot: crumbs, narrow title
    CrumbsComponent,
    // slot: price box, pickers
    ReamPriceComponent,
    VariantButtonsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    HarrowindRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    // slot: variant details
    // slot: sections
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    // slot: video
    VideoBlockComponent,
  ],
  below: [
    DividerComponent,
    // slot: tabs
    ProductTabsComponent,
    // slot: related
    RelatedProductsComponent,
    // slot: video dialogs
    // slot: form dialogs
  ],
};
