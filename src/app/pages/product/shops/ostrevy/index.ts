import { DividerComponent } from '../../blocks/divider.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DetailRowsComponent } from '../../blocks/sections/detail-rows.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { OstrevyRowComponent } from './ostrevy-row.component';
import { StockPriceComponent } from './stock-price.component';
import { MaterialsComponent } from './materials.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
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
  ],
  below: [
    DividerComponent,
    // slot: tabs
    ProductTabsComponent,
    // slot: related
    // slot: video dialogs
    // slot: form dialogs
  ],
};
