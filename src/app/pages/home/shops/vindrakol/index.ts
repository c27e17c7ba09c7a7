/*
 * Gathers the component classes of this shop's home page into one exported array, nearly all of
 * them shared blocks.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { FeaturedCollectionsComponent } from '../../blocks/featured-collections.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { SeparatorComponent } from '../../blocks/separator.component';
import { TopHeadingComponent } from '../../blocks/top-heading.component';
import { PromiseRowComponent } from './promise-row.component';

/**
 * The order is part of the data: collections come before products, and the promises follow both.
 */
export const blocks = [
  AlertsComponent,
  BannerComponent,
  TopHeadingComponent,
  FeaturedCollectionsComponent,
  FeaturedProductsComponent,
  PromiseRowComponent,
  SeparatorComponent,
];
