import { HeaderLayout } from '../../shops';
import { QuelmarHeaderComponent } from './quelmar-header.component';

export const blocks: HeaderLayout = { component: QuelmarHeaderComponent };
