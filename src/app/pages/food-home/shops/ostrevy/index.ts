/*
 * Exports the four blocks of Ostrevy's home page; all but the banner inject the FoodHomePage of
 * the home component.
 */
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { CollectionComponent } from './collection.component';
import { FeaturedPiecesComponent } from './featured-pieces.component';
import { ReviewCarouselComponent } from './review-carousel.component';

export const blocks = [BannerComponent, CollectionComponent, FeaturedPiecesComponent, ReviewCarouselComponent];
