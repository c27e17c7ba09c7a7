/*
 * Lays out the product page of a shop that sells paper. Two blocks are its own, the price by the
 * ream and the purchase row, and they stand where other layouts have the shared ones. The rest is
 * shared, and related products close the page.
 */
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

/**
 * PriceBoxComponent is missing on purpose of structure: ReamPriceComponent draws it around its own
 * line, so listing it too would show two boxes. The note on the variant stands directly above the
 * purchase row.
 */
export const blocks: ProductLayout = {
  gallery: [LargePictureComponent],
  main: [
    CrumbsComponent,
    ReamPriceComponent,
    VariantButtonsComponent,
    DividerComponent,
    VariantNoteComponent,
    HarrowindRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, ProductTabsComponent, RelatedProductsComponent],
};
