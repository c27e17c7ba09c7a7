/**
 * The records that travel between the shop and its services.
 * A service may leave out any field, so every field that it fills is optional.
 */

export interface RequestExtras {
  readonly find: Readonly<Record<string, unknown>>;
  readonly pagination?: boolean;
  /** `limit` is the page number from 1, `pagesize` the length of a page. */
  readonly paginationDetails?: { readonly limit?: number; readonly pagesize?: number; readonly pageSize?: number };
  readonly sorting?: boolean;
  /** `sortorder` -1 is ascending, 1 descending. */
  readonly sortingDetails?: { readonly sortfield: string; readonly sortorder: number };
  readonly subcategoryfilter?: boolean;
  readonly isglobalfilter?: boolean;
  readonly filters_based_on?: string;
}

export interface RequestEnvelope {
  readonly domain_name: string;
  readonly user_id?: number | null;
  readonly outlet_id?: number;
  readonly extras?: RequestExtras;
  readonly payload?: Readonly<Record<string, unknown>>;
}

/** Some services count in a number, others in a record. */
export type Total = number | { readonly value?: number };

export interface ResponseEnvelope<T = unknown> {
  readonly status_code?: number;
  readonly success?: number;
  readonly message?: string;
  readonly result?: {
    readonly data?: T;
    readonly total?: Total;
    readonly total_count?: number;
    readonly filters?: readonly FacetRecord[];
  };
}

/** One facet of a listing, under its only key; a listing has thirteen, read by position. */
export type FacetRecord = Readonly<Record<string, readonly FacetEntry[]>>;

export interface FacetEntry {
  readonly name: string;
  readonly description?: string;
  readonly subcategories?: readonly FacetEntry[];
}

export interface CategoryRecord {
  readonly name: string;
  readonly description?: string;
  readonly image?: string;
  readonly image_source?: string;
  readonly category_icon?: string;
  readonly sort_order?: number;
  readonly subcategories?: readonly CategoryRecord[];
  readonly [field: string]: unknown;
}

export interface AssetRecord {
  readonly image_source?: string;
  readonly image_source_thumbnail?: string;
  readonly image_type?: string;
  readonly alt_text?: string;
}

export interface RawPrice {
  readonly price?: number | string | null;
  readonly msrp?: number | string | null;
  readonly cost?: number | string | null;
  readonly sale_price?: number | string | null;
  readonly price_range?: string;
  readonly price_range_from?: number;
  readonly price_range_to?: number;
  readonly discount_percentage?: number;
  readonly minimumorderquantity?: number;
  readonly incrementvalue?: number;
  readonly decrementvalue?: number;
}

export interface PricingRecord {
  readonly raw?: RawPrice;
}

/** One choice of a variable product; a choice may itself hold choices. Each has a product record of its own under `id`. */
export interface OptionRecord {
  readonly id?: number;
  readonly option?: string;
  readonly type?: string;
  readonly color?: string;
  readonly unit?: number;
  readonly is_default?: boolean;
  readonly assets?: readonly AssetRecord[];
  readonly pricing?: PricingRecord;
  readonly child?: readonly OptionRecord[];
  readonly [field: string]: unknown;
}

export interface VariantRecord {
  readonly name?: string;
  readonly variant_child?: boolean;
  readonly option_values?: readonly OptionRecord[];
}

export interface ProductRecord {
  readonly id: number;
  readonly name?: string;
  readonly subname?: string;
  readonly sku?: string;
  readonly product_type?: string;
  /** "Variable" marks a product with variants too; some catalogues name the kind of goods here. */
  readonly type?: string | { readonly name?: string };
  readonly stock_status?: string;
  readonly is_featured_products?: boolean;
  readonly is_new_arrival?: number;
  readonly memberId?: number | string;
  readonly brand?: { readonly name?: string };
  readonly pricing?: PricingRecord;
  readonly categories?: readonly { readonly id?: number | string; readonly categories?: string }[];
  readonly parentcategories?: readonly { readonly name?: string }[];
  readonly assets?: readonly AssetRecord[];
  readonly variant?: VariantRecord;
  /** The chosen option and its chosen colour or type, by position; -1 while none is chosen. */
  readonly current_index?: number;
  readonly child_index?: number;
  readonly reviews?: { readonly average?: number; readonly total_reviews?: number };
  readonly discounts_text?: readonly { readonly product_card_view_promotion?: string }[];
  readonly description?: Readonly<Record<string, string | undefined>>;
  /** Chosen sub-items with their prices and counts, one position each. */
  readonly subcart?: readonly string[];
  readonly price?: readonly (number | string)[];
  readonly subquantity?: readonly (number | string)[];
  readonly quantity?: number;
  readonly size?: unknown;
  readonly [field: string]: unknown;
}

/** A line of the cart. Pages may have stored its numbers as text. */
export interface CartItem {
  readonly product_id: number;
  readonly product_name?: string;
  readonly product_subname?: string;
  readonly sku?: string;
  readonly brand?: string;
  readonly quantity: number | string;
  readonly cost?: number | string;
  readonly sub_total?: number;
  readonly category?: string;
  readonly category_id?: number | string;
  readonly subcart?: readonly string[];
  readonly price?: readonly (number | string)[];
  readonly subquantity?: unknown;
  readonly size?: unknown;
  readonly options?: unknown;
  readonly product?: ProductRecord;
  readonly image_source?: string;
  readonly uploaded_images?: readonly unknown[];
  readonly discount_amount?: number | string;
  readonly after_dicount_price?: number | string;
  readonly fixed_amount?: number | string;
  readonly per_quantity_amount?: number | string;
  readonly discount_percentage?: number | string;
  readonly [field: string]: unknown;
}

/** A line of the package cart: a package with its chosen goods and extras. */
export interface PackageCartItem {
  readonly package_quantity?: number | string;
  readonly package_total?: number | string;
  readonly [field: string]: unknown;
}

export interface CartCreation {
  readonly products: readonly (CartItem | PackageCartItem)[];
  readonly session_id: string;
  readonly status: 'active';
  readonly total_quantity: number;
  readonly total_items: number;
  readonly sub_total: number;
  readonly userId: string;
}

/** The customer as the customer service keeps it. */
export interface CustomerProfile {
  readonly id: number;
  readonly username?: string;
  readonly name?: string;
  readonly phone_number?: string;
  readonly email?: string;
  readonly customer_type?: string;
  readonly customer_group?: string;
  readonly outlet_id?: number | string | null;
  readonly status?: string;
  readonly company_address?: string;
  readonly company_name?: string;
  readonly gst_number?: string;
  readonly [field: string]: unknown;
}

/** The signed-in customer as the pages use it. */
export interface CustomerData {
  readonly type: string;
  readonly userid: number;
  readonly userName?: string;
  readonly mobileNo?: string;
  readonly email?: string;
  readonly subscribed: boolean;
  readonly logintype: string;
  readonly company_address?: string;
  readonly company_name?: string;
  readonly gst_number?: string;
}

/** The signed-in customer as orders carry it. */
export interface CustomerObject {
  readonly customer_id: number;
  readonly customer_name?: string;
  readonly phone_number?: string;
  readonly is_email_opt_in: boolean;
}

export interface OrderIdRecord {
  readonly orderId: number;
}

/** The customer's delivery or pick-up choice; kept and returned whole. */
export type DeliveryInfoRecord = Readonly<Record<string, unknown>>;
