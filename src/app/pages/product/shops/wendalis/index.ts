/*
 * Sets out the product page of a shop that sells by size and type. No separate price block is
 * listed, because SizeAndTypeComponent draws the price along with the buttons.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { DeliveryCheckComponent } from '../../blocks/sections/delivery-check.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { WendalisRowComponent } from './wendalis-row.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { WendalisGalleryComponent } from './wendalis-gallery.component';
import { SizeAndTypeComponent } from './size-and-type.component';
import { RelatedPlantsComponent } from './related-plants.component';
import { ServicePromisesComponent } from './service-promises.component';

/**
 * SizeAndTypeComponent ends with a divider of its own when it shows buttons, so none is listed
 * between it and the row. The row acts on the choice made there and therefore follows it.
 */
export const blocks: ProductLayout = {
  gallery: [WendalisGalleryComponent],
  main: [
    CrumbsComponent,
    SizeAndTypeComponent,
    WendalisRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    DeliveryCheckComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    ServicePromisesComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, RelatedPlantsComponent],
};
