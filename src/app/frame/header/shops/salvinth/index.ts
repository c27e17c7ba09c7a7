/*
 * Names the component that draws this shop's header.
 */
import { HeaderLayout } from '../../header-layout';
import { SalvinthHeaderComponent } from './salvinth-header.component';

export const blocks: HeaderLayout = { component: SalvinthHeaderComponent };
