import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { UmbrelBannerComponent } from './banner.component';
import { UmbrelCategoriesComponent } from './category-tiles.component';

export const blocks = [
  AlertsComponent,
  UmbrelBannerComponent,
  UmbrelCategoriesComponent,
  FeaturedProductsComponent,
  SeparatorComponent,
];
