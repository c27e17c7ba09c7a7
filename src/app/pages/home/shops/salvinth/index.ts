import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { FirstProductsComponent } from '../../blocks/first-products.component';
import { SalvinthTilesComponent } from './category-tiles.component';

export const blocks = [AlertsComponent, BannerComponent, SalvinthTilesComponent, FirstProductsComponent];
