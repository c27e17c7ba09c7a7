/*
 * Lists the components of this shop's home page, with the publishers' promotions between the
 * banner and the book shelves.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { BookRowsComponent } from './book-rows.component';
import { PublisherPromotionsComponent } from './promotions.component';

export const blocks = [AlertsComponent, BannerComponent, PublisherPromotionsComponent, BookRowsComponent];
