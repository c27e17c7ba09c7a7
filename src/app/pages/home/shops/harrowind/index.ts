/*
 * Collects the component classes of one shop's home page in the exported list: alerts and banner
 * first, then brands, welcome products, customers and the follow-us block, with the separator
 * last. The entries are classes, not instances.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { HappyCustomersComponent } from '../../blocks/happy-customers.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { HarrowindBrandsComponent } from './brands.component';
import { HarrowindFollowUsComponent } from './follow-us.component';
import { HarrowindWelcomeComponent } from './welcome.component';

export const blocks = [
  AlertsComponent,
  BannerComponent,
  HarrowindBrandsComponent,
  HarrowindWelcomeComponent,
  HappyCustomersComponent,
  HarrowindFollowUsComponent,
  SeparatorComponent,
];
