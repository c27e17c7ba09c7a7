/*
 * Collects the blocks of one shop's home page in the exported list, with the testimonials directly
 * before the featured products. Alerts and banner open it, the separator closes it.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { CategoryStripComponent } from './category-strip.component';
import { PalvestroTestimonialsComponent } from './testimonials.component';

export const blocks = [
  AlertsComponent,
  BannerComponent,
  CategoryStripComponent,
  PalvestroTestimonialsComponent,
  FeaturedProductsComponent,
  SeparatorComponent,
];
