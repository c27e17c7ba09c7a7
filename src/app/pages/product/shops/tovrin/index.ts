/*
 * Sets out the product page of a shop whose main part offers an enquiry button, with the price and
 * the variants before it and the course content and details after it. The list holds classes only;
 * the blocks receive no inputs from here. Tabs and the instruction video dialog go below, and the
 * enquiry component has a slot of its own.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { EnquiryButtonComponent } from '../../blocks/enquiry/enquiry-button.component';
import { ProductEnquiryComponent } from '../../blocks/enquiry/product-enquiry.component';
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
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { ProductLayout } from '../../product-layout';
import { CourseContentComponent } from './course-content.component';

/**
 * DividerComponent stands in main five times, so a class does not identify an entry. Dividers are
 * listed whether or not their neighbours draw anything, as when CourseContentComponent is switched
 * off by its flag.
 */
export const blocks: ProductLayout = {
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    PriceBoxComponent,
    VariantButtonsComponent,
    DividerComponent,
    VariantNoteComponent,
    EnquiryButtonComponent,
    UpsellBannerComponent,
    DividerComponent,
    CourseContentComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [ProductTabsComponent, InstructionVideoDialogComponent],
  enquiry: ProductEnquiryComponent,
};
