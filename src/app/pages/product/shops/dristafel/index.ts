/*
 * Lays out the product page of one shop as lists of component classes. Nothing is created here:
 * the page reads the lists and draws the blocks in their order. The blocks get no inputs from the
 * layout, so they have to find the product through injected state, as PartNumberComponent does.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { VariantRowComponent } from '../../blocks/purchase/variant-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { PartNumberComponent } from './part-number.component';

/**
 * PartNumberComponent brings its own menu of options, so no other picker is listed. A divider is
 * an ordinary entry and may repeat.
 */
export const blocks: ProductLayout = {
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    PriceBoxComponent,
    DividerComponent,
    PartNumberComponent,
    VariantRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, ProductTabsComponent, InstructionVideoDialogComponent],
};
