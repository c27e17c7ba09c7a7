/*
 * Ostrevy's own blocks: filters at the side, piece cards as products.
 */
import { OstrevyFiltersComponent } from './ostrevy-filters.component';
import { PieceCardsComponent } from './piece-cards.component';

export const blocks = { side: [OstrevyFiltersComponent], products: [PieceCardsComponent] };
