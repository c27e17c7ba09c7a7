import { HeaderLayout } from '../../shops';
import { SalvinthHeaderComponent } from './salvinth-header.component';

export const blocks: HeaderLayout = { component: SalvinthHeaderComponent };
