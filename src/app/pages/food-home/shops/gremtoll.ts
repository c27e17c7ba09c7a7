/*
 * Exports the blocks of Gremtoll's home page for the dynamic import in `shops.ts`. They come from
 * the common `blocks` and `showcase` folders; none is particular to this shop.
 */
import { BannerComponent } from '../../../showcase/banner/banner.component';
import { AboutListComponent } from '../blocks/about-list.component';
import { FeaturedDishesComponent } from '../blocks/featured-dishes.component';
import { GuestWordsComponent } from '../blocks/guest-words.component';
import { HowToPrepareComponent } from '../blocks/how-to-prepare.component';
import { PictureRowComponent } from '../blocks/picture-row.component';

export const blocks = [
  BannerComponent,
  FeaturedDishesComponent,
  AboutListComponent,
  HowToPrepareComponent,
  PictureRowComponent,
  GuestWordsComponent,
];
