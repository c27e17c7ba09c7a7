import { GenericHeaderComponent } from '../generic/generic-header.component';
import { HeaderLayout } from '../shops';

export const blocks: HeaderLayout = { component: GenericHeaderComponent };
