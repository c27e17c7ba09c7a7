/*
 * Lists the components of this shop's home page, joining shared blocks with the picture tiles and
 * social feeds of its own folder.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { TopHeadingComponent } from '../../blocks/top-heading.component';
import { SocialFeedsComponent } from './social-feeds.component';
import { QuelmarTilesComponent } from './tiles.component';

/**
 * The two blocks of the shop itself stand together in the middle, with shared ones before and
 * after them.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  TopHeadingComponent,
  QuelmarTilesComponent,
  SocialFeedsComponent,
  FeaturedProductsComponent,
  SeparatorComponent,
];
