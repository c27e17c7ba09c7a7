/*
 * Lays out a garment page, mostly from the shop's own blocks. Summary, size options and purchase
 * are separate entries that share the chosen size through ProductChoice.
 */
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
import { CrumbsComponent } from '../../blocks/crumbs/crumbs.component';
import { RelatedProductsComponent } from '../../blocks/related/related-products.component';
import { ProductLayout } from '../../product-layout';
import { FitAndPurchaseComponent } from './fit-and-purchase.component';
import { GarmentDescriptionComponent } from './garment-description.component';
import { GarmentSummaryComponent } from './garment-summary.component';
import { NeedHelpComponent } from './need-help.component';
import { PictureGridComponent } from './picture-grid.component';
import { PictureSlidesComponent } from './picture-slides.component';
import { ReviewDialogComponent } from './review-dialog.component';
import { WideBannerComponent } from './wide-banner.component';

/**
 * Narrow screens drop the gallery column, and PictureSlidesComponent, being in main, is still
 * drawn there. ReviewDialogComponent goes with the buttons in GarmentSummaryComponent, which ask
 * for the reviews.
 */
export const blocks: ProductLayout = {
  gallery: [PictureGridComponent],
  main: [
    CrumbsComponent,
    PictureSlidesComponent,
    GarmentSummaryComponent,
    MarkedOptionsComponent,
    FitAndPurchaseComponent,
  ],
  mainSticks: true,
  below: [
    GarmentDescriptionComponent,
    WideBannerComponent,
    RelatedProductsComponent,
    NeedHelpComponent,
    ReviewDialogComponent,
  ],
};
