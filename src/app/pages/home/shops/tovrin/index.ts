import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { TovrinBannerComponent } from './banner.component';

export const blocks = [AlertsComponent, TovrinBannerComponent, FeaturedProductsComponent];
