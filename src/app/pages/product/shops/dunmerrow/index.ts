/*
 * Lays out a product page whose sizes come with pack weights. The price box is followed by the
 * full price of the chosen weight, and the pickers for size and weight stand further down; they
 * meet in the shared ProductChoice, not through this list. The shop also takes enquiries, so the
 * layout names a form.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { EnquiryButtonComponent } from '../../blocks/enquiry/enquiry-button.component';
import { ProductEnquiryComponent } from '../../blocks/enquiry/product-enquiry.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { VariantRowComponent } from '../../blocks/purchase/variant-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { LargePictureComponent } from '../../blocks/media/large-picture.component';
import { TitleRowComponent } from '../../blocks/crumbs/title-row.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { WeightPriceComponent } from './weight-price.component';
import { SizeAndWeightComponent } from './size-and-weight.component';
import { DataSheetComponent } from './data-sheet.component';

/**
 * EnquiryButtonComponent in the main column and the enquiry entry belong together: the entry is
 * the form that the button opens. WeightPriceComponent counts on standing below the price box.
 */
export const blocks: ProductLayout = {
  gallery: [LargePictureComponent],
  main: [
    CrumbsComponent,
    TitleRowComponent,
    PriceBoxComponent,
    WeightPriceComponent,
    DividerComponent,
    SizeAndWeightComponent,
    EnquiryButtonComponent,
    VariantRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    DataSheetComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, ProductTabsComponent],
  enquiry: ProductEnquiryComponent,
};
