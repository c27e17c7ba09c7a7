import { AlertsComponent } from '../../../../core/alerts.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { TovrinBannerComponent } from './banner.component';

export const blocks = [AlertsComponent, TovrinBannerComponent, FeaturedProductsComponent];
