/*
 * Collects the blocks of one shop's home page in the exported list. The grid of featured products
 * is not an entry itself: the bestsellers and the founder's choice each embed it, so the same
 * products appear in both.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { MarvoltBestsellersComponent } from './bestsellers.component';
import { MarvoltCategoriesComponent } from './categories.component';
import { MarvoltChoiceComponent } from './choice.component';
import { MarvoltFounderComponent } from './founder.component';
import { MarvoltGiftComponent } from './gift.component';
import { MarvoltPanelsComponent } from './panels.component';
import { MarvoltWelcomeComponent } from './welcome.component';

export const blocks = [
  AlertsComponent,
  BannerComponent,
  MarvoltWelcomeComponent,
  MarvoltBestsellersComponent,
  MarvoltPanelsComponent,
  MarvoltGiftComponent,
  MarvoltFounderComponent,
  MarvoltChoiceComponent,
  MarvoltCategoriesComponent,
];
