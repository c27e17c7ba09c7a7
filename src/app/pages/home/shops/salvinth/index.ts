/*
 * Lists the components of this shop's home page, with each product row as a block of its own.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { SalvinthTilesComponent } from './category-tiles.component';
import { CutleryComponent, NewArrivalsComponent, PouchesComponent } from './rows';
import { SalvinthTestimonialsComponent } from './testimonials.component';

/**
 * Each row block has its banner position fixed in its own template, so moving it here moves its
 * banner too.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  SalvinthTilesComponent,
  NewArrivalsComponent,
  PouchesComponent,
  CutleryComponent,
  SalvinthTestimonialsComponent,
];
