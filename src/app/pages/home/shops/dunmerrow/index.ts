/*
 * Lists the blocks of Dunmerrow's home page, from the alerts down to the closing line.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { HappyCustomersComponent } from '../../blocks/happy-customers.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { DunmerrowFeaturedComponent } from './featured.component';
import { DunmerrowSlidesComponent } from './slides.component';
import { DunmerrowWelcomeComponent } from './welcome.component';

/**
 * The featured block reads its products from HomePage, so the host of these blocks must provide
 * it.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  DunmerrowWelcomeComponent,
  DunmerrowSlidesComponent,
  DunmerrowFeaturedComponent,
  HappyCustomersComponent,
  SeparatorComponent,
];
