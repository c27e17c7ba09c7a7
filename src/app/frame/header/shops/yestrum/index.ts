import { HeaderLayout } from '../../shops';
import { YestrumHeaderComponent } from './yestrum-header.component';

export const blocks: HeaderLayout = { component: YestrumHeaderComponent };
