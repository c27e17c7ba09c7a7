import { HeaderLayout } from '../../shops';
import { TovrinHeaderComponent } from './tovrin-header.component';

export const blocks: HeaderLayout = { component: TovrinHeaderComponent };
