/*
 * Puts together this shop's product page, where promotions appear in two places: with the price
 * above the options, and in a summary below the purchase row. Shared blocks fill the rest, in the
 * order meant for the page. Besides its blocks, the layout names the promotion banner as something
 * to await, since a late arrival would shift what stands below it.
 */
import { DividerComponent } from '../../blocks/divider.component';
import { MarkedOptionsComponent } from '../../blocks/choice/marked-options.component';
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
import { DiscountSummaryComponent } from './discount-summary.component';
import { SalvinthRowComponent } from './salvinth-row.component';
import { ShippingNoteComponent } from './shipping-note.component';
import { ShopPromotions } from './shop-promotions';
import { PriceAndDiscountsComponent } from './price-and-discounts.component';

/**
 * The service is looked up through the injector passed to the callback, because none exists yet
 * when this constant is created at module load. ShopPromotions is therefore not touched until the
 * callback runs. Its return value must be passed on, or there would be nothing to wait for.
 */
export const blocks: ProductLayout = {
  // they stand above the options and the buttons
  awaits: (injector) => injector.get(ShopPromotions).getPromotionBanner(),
  gallery: [GalleryComponent],
  main: [
    CrumbsComponent,
    PriceAndDiscountsComponent,
    MarkedOptionsComponent,
    DividerComponent,
    VariantNoteComponent,
    SalvinthRowComponent,
    // It comes and goes with the quantity: above the stepper it would push plus from under the finger.
    DiscountSummaryComponent,
    UpsellBannerComponent,
    ShippingNoteComponent,
    DividerComponent,
    DetailSectionsComponent,
    DividerComponent,
    DetailRowsComponent,
    DividerComponent,
    VideoBlockComponent,
  ],
  below: [DividerComponent, ProductTabsComponent, InstructionVideoDialogComponent],
};
