/*
 * Lists the blocks of Dristafel's home page, from the alerts down to the closing line.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { ApplicationsComponent } from './applications.component';
import { IntroductionComponent } from './introduction.component';
import { ShopFloorComponent } from './shop-floor.component';
import { DristafelTestimonialsComponent } from './testimonials.component';

/**
 * The applications and testimonials inject HomePage, so these blocks need a host that provides it,
 * as HomeTwoComponent does.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  IntroductionComponent,
  ShopFloorComponent,
  ApplicationsComponent,
  DristafelTestimonialsComponent,
  SeparatorComponent,
];
