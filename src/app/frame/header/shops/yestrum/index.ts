/*
 * Makes the Yestrum component the shop's header layout, without inputs.
 */
import { HeaderLayout } from '../../header-layout';
import { YestrumHeaderComponent } from './yestrum-header.component';

export const blocks: HeaderLayout = { component: YestrumHeaderComponent };
