import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { VariantRowComponent } from '../../blocks/purchase/variant-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { PartNumberComponent } from './part-number.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    PriceBoxComponent,
    DividerComponent,
    // slot: variant price, note
    PartNumberComponent,
    // slot: purchase
    VariantRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    // slot: variant details
    // slot: sections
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
