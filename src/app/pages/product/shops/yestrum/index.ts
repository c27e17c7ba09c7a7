/*
 * Puts together the product page of one shop as plain data: `blocks` names the component classes
 * for each area of the page, and the components get their data by themselves. Most of them are
 * blocks from the shared folders; the price and the colours and measures come from this shop's own
 * folder. The file holds no state and no conditions, so whether a block has something to show for
 * a given product is up to that block.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { EnquiryButtonComponent } from '../../blocks/enquiry/enquiry-button.component';
import { ProductEnquiryComponent } from '../../blocks/enquiry/product-enquiry.component';
import { DimensionMenuComponent } from '../../blocks/choice/dimension-menu.component';
import { ProductTabsComponent } from '../../blocks/sections/product-tabs.component';
import { VariantRowComponent } from '../../blocks/purchase/variant-row.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { GalleryComponent } from '../../blocks/media/gallery.component';
import { InstructionVideoDialogComponent } from '../../blocks/media/instruction-video-dialog.component';
import { TitleRowComponent } from '../../blocks/crumbs/title-row.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { TrayPriceComponent } from './tray-price.component';
import { ColoursAndMeasuresComponent } from './colours-and-measures.component';

/**
 * The three areas take lists, whereas `enquiry` takes a single class. The type annotation makes
 * the compiler reject an area that `ProductLayout` does not know.
 */
export const blocks: ProductLayout = {
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    TitleRowComponent,
    TrayPriceComponent,
    DividerComponent,
    DimensionMenuComponent,
    EnquiryButtonComponent,
    VariantRowComponent,
    UpsellBannerComponent,
    ColoursAndMeasuresComponent,
    VideoBlockComponent,
  ],
  below: [ProductTabsComponent, InstructionVideoDialogComponent],
  enquiry: ProductEnquiryComponent,
};
