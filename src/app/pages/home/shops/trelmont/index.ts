/*
 * Gathers the component classes of this shop's home page into one exported array, mixing general
 * blocks with those made for pipes.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { TopHeadingComponent } from '../../blocks/top-heading.component';
import { ChannelPartnersComponent } from './channel-partners.component';
import { PipeBrandComponent } from './pipe-brand.component';
import { PipeCardsComponent } from './pipe-cards.component';

/**
 * The order carries meaning: the pipe cards stand before the pipe maker's section, and the
 * separator closes the list.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  TopHeadingComponent,
  PipeCardsComponent,
  PipeBrandComponent,
  ChannelPartnersComponent,
  FeaturedProductsComponent,
  SeparatorComponent,
];
