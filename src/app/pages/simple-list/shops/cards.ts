/*
 * Side and product blocks for Gorvella and Zorvik, loaded on demand.
 */
import { CategoryListComponent } from '../blocks/category-list.component';
import { ProductCardsComponent } from '../blocks/product-cards.component';

export const blocks = { side: [CategoryListComponent], products: [ProductCardsComponent] };
