import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { SalvinthTilesComponent } from './category-tiles.component';
import { SalvinthRowsComponent } from './rows.component';
import { SalvinthTestimonialsComponent } from './testimonials.component';

export const blocks = [
  AlertsComponent,
  BannerComponent,
  SalvinthTilesComponent,
  SalvinthRowsComponent,
  SalvinthTestimonialsComponent,
];
