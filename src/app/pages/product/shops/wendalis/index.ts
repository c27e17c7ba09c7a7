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

export const blocks: ProductLayout = {
  gallery: [
    // slot: gallery
    WendalisGalleryComponent,
  ],
  main: [
    // slot: crumbs, narrow title
    CrumbsComponent,
    // slot: price box, pickers
    SizeAndTypeComponent,
    // slot: variant price, note
    // slot: purchase
    WendalisRowComponent,
    UpsellBannerComponent,
    DividerComponent,
    // slot: variant details
    // slot: sections
    DeliveryCheckComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    ServicePromisesComponent,
    DividerComponent,
    // slot: video
    VideoBlockComponent,
  ],
  below: [
    DividerComponent,
    // slot: tabs
    // slot: related
    RelatedPlantsComponent,
    // slot: video dialogs
    // slot: form dialogs
  ],
};
