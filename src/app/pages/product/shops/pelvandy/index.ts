/*
 * Puts together this shop's product page, with its own gallery, price, purchase row and notes
 * among shared blocks. The short description is offered twice on purpose: by the gallery and, for
 * narrow screens, by GarmentPriceComponent.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { DetailSectionsComponent } from '../../blocks/sections/detail-sections.component';
import { UpsellBannerComponent } from '../../blocks/purchase/upsell-banner.component';
import { ProductLayout } from '../../product-layout';
import { PelvandyRowComponent } from './pelvandy-row.component';
import { PelvandyNotesComponent } from './pelvandy-notes.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { VideoBlockComponent } from '../../blocks/media/video-block.component';
import { PelvandyGalleryComponent } from './pelvandy-gallery.component';
import { GarmentPriceComponent } from './garment-price.component';

/**
 * The options come before the purchase row, which sells the size flagged there. Removing the
 * gallery or the price block would also take away its copy of the description.
 */
export const blocks: ProductLayout = {
  gallery: [PelvandyGalleryComponent],
  main: [
    CrumbsComponent,
    GarmentPriceComponent,
    MarkedOptionsComponent,
    DividerComponent,
    PelvandyRowComponent,
    PelvandyNotesComponent,
    UpsellBannerComponent,
    DetailSectionsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, RelatedProductsComponent],
};
