/*
 * Gathers the component classes of this shop's home page, its own blocks and shared ones, into one
 * exported array.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { FeaturedProductsComponent } from '../../blocks/featured-products.component';
import { TovrinBannerComponent } from './banner.component';
import { TovrinBottomBannerComponent } from './bottom-banner.component';
import { TovrinCoursesComponent } from './courses.component';
import { TovrinGalleryComponent } from './gallery.component';
import { TovrinReviewersComponent } from './reviewers.component';
import { TovrinValuesComponent } from './values.component';

/**
 * Holds the classes themselves, not instances. Their order is part of the data: alerts come first
 * and the reviewers last.
 */
export const blocks = [
  AlertsComponent,
  TovrinBannerComponent,
  FeaturedProductsComponent,
  TovrinValuesComponent,
  TovrinGalleryComponent,
  TovrinCoursesComponent,
  TovrinBottomBannerComponent,
  TovrinReviewersComponent,
];
