/*
 * Puts together this shop's product page from shared blocks and three of its own, which handle the
 * price, the purchase row and the materials. The slot comments mark the place of each group, and
 * the order of the entries is the order meant for the page. Some slots have no block here and keep
 * just their comment.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DetailRowsComponent } from '../../blocks/sections/detail-rows.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { OstrevyRowComponent } from './ostrevy-row.component';
import { StockPriceComponent } from './stock-price.component';
import { MaterialsComponent } from './materials.component';

/**
 * StockPriceComponent stands in the price slot because it wraps the shared price box and adds the
 * sold-out text. MaterialsComponent shows nothing unless the product is 'Simple', so for other
 * types the divider before it is followed directly by the sections.
 */
export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
    GalleryComponent,
  ],
  main: [
    // slot: crumbs, narrow title
    CrumbsComponent,
    // slot: price box, pickers
    StockPriceComponent,
    VariantButtonsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    OstrevyRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    // slot: variant details
    MaterialsComponent,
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
    // slot: video dialogs
    InstructionVideoDialogComponent,
    // slot: form dialogs
  ],
};
