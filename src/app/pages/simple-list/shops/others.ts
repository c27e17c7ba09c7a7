/*
 * Blocks for shops without their own entry: category list and menu rows.
 */
import { CategoryListComponent } from '../blocks/category-list.component';
import { MenuRowsComponent } from '../blocks/menu-rows.component';

export const blocks = { side: [CategoryListComponent], products: [MenuRowsComponent] };
