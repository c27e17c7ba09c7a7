/*
 * Makes this folder's component the shop's header layout, without any inputs.
 */
import { HeaderLayout } from '../../header-layout';
import { TovrinHeaderComponent } from './tovrin-header.component';

export const blocks: HeaderLayout = { component: TovrinHeaderComponent };
