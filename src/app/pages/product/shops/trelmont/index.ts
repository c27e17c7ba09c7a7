/*
 * Sets out the product page of a shop where sizes are put together from menus. SubItemsComponent,
 * the one block from this shop's own folder, sits in main after the variant buttons and note, and
 * ahead of the upsell banner and the details.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DetailRowsComponent } from '../../blocks/sections/detail-rows.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { SubItemsComponent } from './sub-items.component';

/**
 * Separators are ordinary entries, four in main and one in below, so moving or removing a block
 * means looking at the dividers around it as well.
 */
export const blocks: ProductLayout = {
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    VariantNoteComponent,
    SubItemsComponent,
    UpsellBannerComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, InstructionVideoDialogComponent],
};
