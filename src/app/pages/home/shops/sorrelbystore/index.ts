import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { FirstProductsComponent } from '../../blocks/first-products.component';
import { PublisherPromotionsComponent } from './promotions.component';

export const blocks = [AlertsComponent, BannerComponent, PublisherPromotionsComponent, FirstProductsComponent];
