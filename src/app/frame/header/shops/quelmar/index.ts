/*
 * Gives this shop a header component instead of a description of bars.
 */
import { HeaderLayout } from '../../header-layout';
import { QuelmarHeaderComponent } from './quelmar-header.component';

export const blocks: HeaderLayout = { component: QuelmarHeaderComponent };
