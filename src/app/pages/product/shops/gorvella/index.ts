/*
 * Lays out a product page from shared blocks alone, with no component of the shop's own. The slot
 * comments mark places in the page, and the order of the entries is the order on screen. A slot
 * with no class after it, such as the one for related products, draws nothing here.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DeliveryCheckComponent } from '../../blocks/sections/delivery-check.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { ProductRowComponent } from '../../blocks/purchase/product-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';

/**
 * Dividers are entries like the rest, so a block that is moved or removed leaves its divider
 * behind; take the neighbouring one along, or two lines may meet. The video dialog sits in the
 * lower list, where dialogs belong, while the video block closes the main column. Neither an
 * enquiry form nor an enquiry button is listed.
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
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    ProductRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    // slot: variant details
    // slot: sections
    DeliveryCheckComponent,
    DividerComponent,
    DetailSectionsComponent,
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
