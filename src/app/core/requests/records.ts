/**
 * The records that travel between the shop and its services.
 * A service may leave out any field, so every field that it fills is optional.
 */

export interface RequestExtras {
  find: Record<string, unknown>;
  pagination?: boolean;
  /** `limit` is the page number from 1, `pagesize` the length of a page. */
  paginationDetails?: { limit?: number; pagesize?: number; pageSize?: number };
  sorting?: boolean;
  /** `sortorder` -1 is ascending, 1 descending. */
  sortingDetails?: { sortfield: string; sortorder: number };
  subcategoryfilter?: boolean;
  isglobalfilter?: boolean;
  filters_based_on?: string;
}

export interface RequestEnvelope {
  domain_name: string;
  user_id?: number | null;
  outlet_id?: number;
  extras?: RequestExtras;
  payload?: Record<string, unknown>;
}

/** Some services count in a number, others in a record. */
export type Total = number | { value?: number };

export interface ResponseEnvelope<T = unknown> {
  status_code?: number;
  success?: number;
  message?: string;
  result?: {
    data?: T;
    total?: Total;
    total_count?: number;
    filters?: FacetRecord[];
  };
}

/** One facet of a listing, under its only key; a listing has thirteen, read by position. */
export type FacetRecord = Record<string, FacetEntry[]>;

export interface FacetEntry {
  name: string;
  description?: string;
  subcategories?: FacetEntry[];
}

export interface CategoryRecord {
  name: string;
  description?: string;
  image?: string;
  image_source?: string;
  category_icon?: string;
  sort_order?: number;
  subcategories?: CategoryRecord[];
  [field: string]: unknown;
}

export interface AssetRecord {
  image_source?: string;
  image_source_thumbnail?: string;
  image_type?: string;
  alt_text?: string;
}

export interface RawPrice {
  price?: number | string | null;
  msrp?: number | string | null;
  cost?: number | string | null;
  sale_price?: number | string | null;
  price_range?: string;
  price_range_from?: number;
  price_range_to?: number;
  discount_percentage?: number;
  minimumorderquantity?: number;
  incrementvalue?: number;
  decrementvalue?: number;
}

export interface PricingRecord {
  raw?: RawPrice;
}

/** One choice of a variable product; a choice may itself hold choices. Each has a product record of its own under `id`. */
export interface OptionRecord {
  id?: number;
  option?: string;
  type?: string;
  color?: string;
  unit?: number;
  is_default?: boolean;
  assets?: AssetRecord[];
  pricing?: PricingRecord;
  child?: OptionRecord[];
  [field: string]: unknown;
}

export interface VariantRecord {
  name?: string;
  variant_child?: boolean;
  option_values?: OptionRecord[];
}

export interface ProductRecord {
  id: number;
  name?: string;
  subname?: string;
  sku?: string;
  product_type?: string;
  /** "Variable" marks a product with variants too; some catalogues name the kind of goods here. */
  type?: string | { name?: string };
  stock_status?: string;
  is_featured_products?: boolean;
  is_new_arrival?: number;
  memberId?: number | string;
  brand?: { name?: string };
  pricing?: PricingRecord;
  categories?: { id?: number | string; categories?: string }[];
  parentcategories?: { name?: string }[];
  assets?: AssetRecord[];
  variant?: VariantRecord;
  /** The chosen option and its chosen colour or type, by position; -1 while none is chosen. */
  current_index?: number;
  child_index?: number;
  reviews?: { average?: number; total_reviews?: number };
  discounts_text?: { product_card_view_promotion?: string }[];
  description?: Record<string, string | undefined>;
  /** Chosen sub-items with their prices and counts, one position each. */
  subcart?: string[];
  price?: (number | string)[];
  subquantity?: (number | string)[];
  quantity?: number;
  size?: unknown;
  [field: string]: unknown;
}

/** A line of the cart. Pages may have stored its numbers as text. */
export interface CartItem {
  product_id: number;
  product_name?: string;
  product_subname?: string;
  sku?: string;
  brand?: string;
  quantity: number | string;
  cost?: number | string;
  sub_total?: number;
  category?: string;
  category_id?: number | string;
  subcart?: string[];
  price?: (number | string)[];
  subquantity?: unknown;
  size?: unknown;
  options?: unknown;
  product?: ProductRecord;
  image_source?: string;
  uploaded_images?: unknown[];
  discount_amount?: number | string;
  after_dicount_price?: number | string;
  fixed_amount?: number | string;
  per_quantity_amount?: number | string;
  discount_percentage?: number | string;
  [field: string]: unknown;
}

/** A line of the package cart: a package with its chosen goods and extras. */
export interface PackageCartItem {
  package_quantity?: number | string;
  package_total?: number | string;
  [field: string]: unknown;
}

export interface CartCreation {
  products: (CartItem | PackageCartItem)[];
  session_id: string;
  status: 'active';
  total_quantity: number;
  total_items: number;
  sub_total: number;
  userId: string;
}

/** The customer as the customer service keeps it. */
export interface CustomerProfile {
  id: number;
  username?: string;
  name?: string;
  phone_number?: string;
  email?: string;
  customer_type?: string;
  customer_group?: string;
  outlet_id?: number | string | null;
  status?: string;
  company_address?: string;
  company_name?: string;
  gst_number?: string;
  [field: string]: unknown;
}

/** The signed-in customer as the pages use it. */
export interface CustomerData {
  type: string;
  userid: number;
  userName?: string;
  mobileNo?: string;
  email?: string;
  subscribed: boolean;
  logintype: string;
  company_address?: string;
  company_name?: string;
  gst_number?: string;
}

/** The signed-in customer as orders carry it. */
export interface CustomerObject {
  customer_id: number;
  customer_name?: string;
  phone_number?: string;
  is_email_opt_in: boolean;
}

export interface OrderIdRecord {
  orderId: number;
}

/** The customer's delivery or pick-up choice; kept and returned whole. */
export type DeliveryInfoRecord = Record<string, unknown>;
