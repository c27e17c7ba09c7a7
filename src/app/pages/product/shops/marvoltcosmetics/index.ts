import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DetailRowsComponent } from '../../blocks/sections/detail-rows.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { TitleRowComponent } from '../../blocks/crumbs/title-row.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { MarvoltRowComponent } from './marvolt-row.component';
import { KeyIngredientsComponent } from './key-ingredients.component';
import { AboutItemComponent } from './about-item.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
    GalleryComponent,
  ],
  main: [
    // slot: crumbs, narrow title
    CrumbsComponent,
    TitleRowComponent,
    // slot: price box, pickers
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    // slot: variant price, note
    VariantNoteComponent,
    // slot: purchase
    MarvoltRowComponent,
    UpsellBannerComponent,
    KeyIngredientsComponent,
    DividerComponent,
    // slot: variant details
    // slot: sections
    AboutItemComponent,
    DividerComponent,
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
