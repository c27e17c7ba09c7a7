import { DividerComponent } from '../../blocks/divider.component';
import { EnquiryButtonComponent } from '../../blocks/enquiry/enquiry-button.component';
import { DimensionMenuComponent } from '../../blocks/choice/dimension-menu.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { VariantRowComponent } from '../../blocks/purchase/variant-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { TrayPriceComponent } from './tray-price.component';
import { ColoursAndMeasuresComponent } from './colours-and-measures.component';

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
  ],
  main: [
    // slot: crumbs, narrow title
    // slot: price box, pickers
    TrayPriceComponent,
    DividerComponent,
    // slot: variant price, note
    DimensionMenuComponent,
    // slot: purchase
    EnquiryButtonComponent,
    VariantRowComponent,
    UpsellBannerComponent,
    // slot: variant details
    ColoursAndMeasuresComponent,
    // slot: sections
    // slot: video
  ],
  below: [
    // slot: tabs
    ProductTabsComponent,
    // slot: related
    // slot: video dialogs
    // slot: form dialogs
  ],
};
