/*
 * Puts together this shop's product page from shared blocks and three of its own: the purchase
 * row, the ingredients and the item description. The blocks are listed as classes in three areas,
 * and their order within an area is the order meant for the page. The purchase row and the
 * ingredients draw lines of their own, so moving a block can double a line or lose one.
 */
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

/**
 * DividerComponent may stand in the list repeatedly, since each entry is a separate place. None
 * precedes KeyIngredientsComponent, because its host already has a top border.
 */
export const blocks: ProductLayout = {
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    TitleRowComponent,
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    VariantNoteComponent,
    MarvoltRowComponent,
    UpsellBannerComponent,
    KeyIngredientsComponent,
    DividerComponent,
    AboutItemComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, ProductTabsComponent, InstructionVideoDialogComponent],
};
