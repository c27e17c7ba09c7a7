/*
 * Gathers the component classes of this shop's home page, its own blocks and shared ones, into one
 * exported array.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { UmbrelBannerComponent } from './banner.component';
import { UmbrelCategoriesComponent } from './category-tiles.component';
import { UmbrelHeroComponent } from './hero.component';
import { UmbrelServicesComponent } from './services.component';
import { UmbrelShowcaseComponent } from './showcase.component';

/**
 * The order is part of the data: the separator stands right before the services, which close the
 * list.
 */
export const blocks = [
  AlertsComponent,
  UmbrelBannerComponent,
  UmbrelCategoriesComponent,
  FeaturedProductsComponent,
  UmbrelHeroComponent,
  UmbrelShowcaseComponent,
  SeparatorComponent,
  UmbrelServicesComponent,
];
