import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { VariantButtonsComponent } from '../../blocks/choice/variant-buttons.component';
import { VariantNoteComponent } from '../../blocks/choice/variant-note.component';
import { DeliveryCheckComponent } from '../../blocks/sections/delivery-check.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { ProductRowComponent } from '../../blocks/purchase/product-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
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
