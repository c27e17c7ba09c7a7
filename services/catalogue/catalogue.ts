import type { CategoryRecord, ProductRecord } from '../../src/app/core/records.ts';

/** What one shop sells. The fleet answers every product and category call from it. */
export interface Catalogue {
  /** Top categories; the deeper levels stand in `subcategories`. */
  categories: CategoryRecord[];
  products: ProductRecord[];
  /** Where the shop has places of its own in mind; the fleet has a default for every shop. */
  outlets?: Record<string, unknown>[];
  /** Fields laid over the shop's gallery record, such as slides with words of its own. */
  gallery?: Record<string, unknown>;
}
