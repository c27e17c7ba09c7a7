/*
 * Lays out one shop's product page as plain data: an object of component classes in three lists,
 * gallery, main and below. DividerComponent stands in main four times and once more in below, so a
 * class does not identify one entry. The row for buying is in main, while the two video dialogs
 * stand at the end of below.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DetailRowsComponent } from '../../blocks/sections/detail-rows.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { YarrowinRowComponent } from './yarrowin-row.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductVideoDialogComponent } from './product-video-dialog.component';

/**
 * The dialog for the customer's pictures is not listed, because YarrowinRowComponent draws it in
 * its own template, where both share one Personalisation.
 */
export const blocks: ProductLayout = {
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    VariantNoteComponent,
    YarrowinRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, ProductTabsComponent, InstructionVideoDialogComponent, ProductVideoDialogComponent],
};
