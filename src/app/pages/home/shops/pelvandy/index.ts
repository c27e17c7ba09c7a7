/*
 * Lists the components that make up this shop's home page, the shared alerts and banner first and
 * then the blocks of its own folder.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { PelvandyAdvertisementsComponent } from './advertisements.component';
import { PelvandyAgesComponent } from './ages.component';
import { PelvandyBestSellersComponent } from './best-sellers.component';
import { PelvandyNewCollectionComponent } from './new-collection.component';
import { PelvandyPhotographsComponent } from './photographs.component';
import { PelvandyTestimonialsComponent } from './testimonials.component';

/**
 * PelvandyBestSellersComponent stands last because its template ends with the closing picture; a
 * block added after it would come below that picture.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  PelvandyAgesComponent,
  PelvandyNewCollectionComponent,
  PelvandyPhotographsComponent,
  PelvandyAdvertisementsComponent,
  PelvandyTestimonialsComponent,
  PelvandyBestSellersComponent,
];
