/*
 * Gives shops without an entry of their own the generic header.
 */
import { GenericHeaderComponent } from '../generic/generic-header.component';
import { HeaderLayout } from '../header-layout';

export const blocks: HeaderLayout = { component: GenericHeaderComponent };
