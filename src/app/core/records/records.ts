/**
 * The records that the shop and its services exchange.
 * A service may leave out any field, so every field that it fills is optional.
 */

export interface RequestExtras {
  readonly find: Readonly<Record<string, unknown>>;
  readonly pagination?: boolean;
  /** `limit` is the page number from 1, `pagesize` the length of a page. */
  readonly paginationDetails?: { readonly limit?: number; readonly pagesize?: number; readonly pageSize?: number };
  readonly sorting?: boolean;
  /** `sortorder` -1 is ascending, 1 descending. */
  readonly sortingDetails?: {
    readonly sortfield?: string;
    readonly sortorder?: number;
    readonly email?: number;
    readonly id?: number;
  };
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

/** A figure that is shown as it came, such as a length. */
export type Figure = number | string;

export interface Named {
  readonly name?: string;
}

export interface Dimensions {
  readonly length?: Figure;
  readonly width?: Figure;
  readonly height?: Figure;
  readonly diameter?: Figure;
}

export interface ShippingRecord {
  readonly weight?: Figure;
  /** The weight of one piece that the promotion services are told. */
  readonly weight_to_consider?: Figure;
  readonly is_free_shipping?: boolean;
  readonly product_length?: Figure;
  readonly product_width?: Figure;
  readonly product_height?: Figure;
  readonly product_weight?: Figure;
  readonly diameter?: Figure;
}

/** The words of a promotion; the messages are markup. */
export interface DiscountText {
  readonly eligible_banner_message?: string;
  readonly upsell_banner_message?: string;
  readonly start_date?: string;
  readonly end_date?: string;
  readonly product_card_view_promotion?: string;
}

export interface VideoRecord {
  readonly link?: string;
  readonly language?: string;
}

export interface AssetRecord {
  readonly image_source?: string;
  readonly image_source_thumbnail?: string;
  readonly image_type?: string;
  readonly alt_text?: string;
}

export interface RawPrice {
  /** What one piece costs in the end; see `core/shop/charged-price.ts`. */
  readonly price?: number | string | null;
  /** A higher price that the shop's goods are sold below. Most cards that strike a price take this one. */
  readonly full_price?: number | string | null;
  readonly msrp?: number | string | null;
  readonly cost?: number | string | null;
  readonly sale_price?: number | string | null;
  readonly price_range?: string;
  readonly price_range_from?: number;
  readonly price_range_to?: number;
  readonly discount_amount?: number;
  readonly fixed_discount_amount?: number;
  readonly package_cost?: number;
  readonly tax_class?: readonly { readonly id?: number | string }[];
  readonly discount_percentage?: number;
  readonly minimumorderquantity?: number;
  readonly incrementvalue?: number;
  readonly decrementvalue?: number;
}

export interface PricingRecord {
  readonly raw?: RawPrice;
  readonly tax_class_id?: number | string;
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
  readonly description?: string;
  readonly weight?: Figure;
  readonly outer_dimensions?: Dimensions;
  readonly inner_dimensions?: Dimensions;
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
  readonly categories?: readonly {
    readonly id?: number | string;
    readonly categories?: string;
    readonly path?: string;
  }[];
  readonly parentcategories?: readonly { readonly name?: string }[];
  readonly assets?: readonly AssetRecord[];
  readonly variant?: VariantRecord;
  /** The chosen option and its chosen colour or type, by position; -1 while none is chosen. */
  readonly current_index?: number;
  readonly child_index?: number;
  readonly reviews?: { readonly average?: number; readonly total_reviews?: number };
  readonly discounts_text?: readonly DiscountText[];
  readonly description?: Readonly<Record<string, string | undefined>>;
  /** Of a variant: the product that it belongs to. */
  readonly parent?: { readonly id?: number };
  /** Pieces in one unit of sale. */
  readonly unit?: number;
  readonly categorynames?: readonly Named[];
  /** Video files. */
  readonly video_assets?: readonly VideoRecord[];
  /** Pages of video players. */
  readonly videos?: readonly VideoRecord[];
  readonly chart_image?: readonly AssetRecord[];
  readonly mask_image?: readonly AssetRecord[];
  /** How many pictures of their own the customer gives for each piece. */
  readonly image_upload?: { readonly total_number_of_images?: Figure };
  readonly shipping?: ShippingRecord;
  readonly size_dimension?: Dimensions;
  readonly outer_dimensions?: Dimensions;
  readonly inner_dimensions?: Dimensions;
  readonly card_weight?: Figure;
  readonly weight?: Figure;
  readonly print_size?: Figure;
  readonly product_size?: Figure;
  readonly tax_class_id?: number | string;
  readonly hsn?: string;
  readonly additional_info?: { readonly how_to_store?: string; readonly manufacture?: string };
  readonly review?: { readonly review_rating?: number };
  readonly theme?: readonly Named[];
  readonly thickness?: readonly Named[];
  /** Read these two with `namesOf`: catalogues hold one or a list. */
  readonly color?: Named | readonly Named[];
  readonly product_material?: Named | readonly Named[];
  readonly course_duration?: Readonly<
    Partial<Record<'what_you_will_learn' | 'duration_in_months' | 'min_course_placement_package', string>>
  >;
  readonly selection_process?: readonly Named[];
  readonly company_name?: string;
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
  readonly first_name?: string;
  readonly last_name?: string;
  readonly phone_number?: string;
  readonly email?: string;
  readonly customer_type?: string;
  readonly customer_group?: string;
  readonly outlet_id?: number | string | null;
  readonly status?: string;
  /** Whether a password is set. */
  readonly password?: boolean;
  readonly has_also_subscribed?: boolean;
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
