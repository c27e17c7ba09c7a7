/*
 * Lists the blocks of a plain home page: alerts, banner and first products.
 */
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { BannerComponent } from '../../../showcase/banner/banner.component';
import { FirstProductsComponent } from '../blocks/first-products.component';

export const blocks = [AlertsComponent, BannerComponent, FirstProductsComponent];
