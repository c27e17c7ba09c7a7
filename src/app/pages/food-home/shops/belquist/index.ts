/*
 * Exports Belquist's home page blocks as `blocks`, for the dynamic import in `shops.ts`. The
 * featured products inject FoodHomePage, so the list has to be drawn below a component that
 * provides it.
 */
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { GuestWordsComponent } from '../../blocks/guest-words.component';
import { HowToPrepareComponent } from '../../blocks/how-to-prepare.component';
import { PictureRowComponent } from '../../blocks/picture-row.component';
import { FeaturedGroceriesComponent } from './featured-groceries.component';
import { TopCategoriesComponent } from './top-categories.component';

export const blocks = [
  BannerComponent,
  TopCategoriesComponent,
  FeaturedGroceriesComponent,
  HowToPrepareComponent,
  PictureRowComponent,
  GuestWordsComponent,
];
