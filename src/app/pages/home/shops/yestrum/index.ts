/*
 * Gathers the component classes of this shop's home page into one list, from the alerts and the
 * banner to the gallery.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { CategoryShowcaseComponent } from './category-showcase.component';
import { CategoryTabsComponent } from './category-tabs.component';
import { CustomizationComponent } from './customization.component';
import { GalleryComponent } from './gallery.component';
import { ServiceBadgesComponent } from './service-badges.component';
import { StrengthsComponent } from './strengths.component';

/**
 * The category tabs come before the gallery, and their blank places rely on that to keep its
 * position steady.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  ServiceBadgesComponent,
  CategoryShowcaseComponent,
  StrengthsComponent,
  CategoryTabsComponent,
  CustomizationComponent,
  GalleryComponent,
];
