/*
 * Gathers the component classes of this shop's home page into one list, from the alerts and the
 * banner to the testimonials.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { AdvertisementComponent } from './advertisement.component';
import { BestSellersComponent } from './best-sellers.component';
import { CategoryCardsComponent } from './category-cards.component';
import { FeaturesComponent } from './features.component';
import { HotDealsComponent } from './hot-deals.component';
import { SignUpComponent } from './sign-up.component';
import { WendalisTestimonialsComponent } from './testimonials.component';

/**
 * The entries are classes, not instances. Keep their order when adding one: the features come
 * straight after the banner, and the hot deals after the advertisement.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  FeaturesComponent,
  CategoryCardsComponent,
  BestSellersComponent,
  AdvertisementComponent,
  HotDealsComponent,
  SignUpComponent,
  WendalisTestimonialsComponent,
];
