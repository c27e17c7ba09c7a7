import type { CategoryRecord, ProductRecord } from '../../src/app/core/records/records.ts';

/** What one shop sells. The fleet answers every product and category call from it. */
export interface Catalogue {
  /** Top categories; the deeper levels stand in `subcategories`. */
  categories: CategoryRecord[];
  /**
   * Records of single variants (`product_type` "Variation", with `parent: { id }`) stand here too: they are found by id,
   * listings leave them out. "last 90 days" reads `created_on` (ISO date; a record without one is old).
   *
   * The listing filters by these fields of a product, where it has them: `brand`, `theme`, `finish`, `feature`, `size`,
   * `thickness`, `color`, `type`, `product_material`, `age`, each a text, a record `{ name }` or a list of these. Where a
   * field is needed for something else (`type: "Variable"`), the values stand in `facets`, as `facets: { type: ["Round"] }`.
   * Price bands come from the price, weights from `shipping.weight` in grams.
   */
  products: ProductRecord[];
}
