import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { GuestWordsComponent } from '../../blocks/guest-words.component';
import { HowToPrepareComponent } from '../../blocks/how-to-prepare.component';
import { PictureRowComponent } from '../../blocks/picture-row.component';
import { MenuBlockComponent } from './menu-block.component';

export const blocks = [
  BannerComponent,
  MenuBlockComponent,
  HowToPrepareComponent,
  PictureRowComponent,
  GuestWordsComponent,
];
