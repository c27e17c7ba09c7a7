/*
 * Turns values of unknown form into the typed records that the rest of the program reads. Small
 * shapes, such as those for pictures, sizes and prices, are nested in the larger ones for options,
 * products and cart lines, so a change to a small one reaches every record that holds it. The
 * field names after a field list are those a record cannot do without. Shapes are constants, so
 * each must stand above the ones that use it directly. Products take one more step, in which their
 * options set the price.
 */
import { withOptionPrices } from './option-prices';
import {
  AssetRecord,
  CartItem,
  CategoryRecord,
  CustomerData,
  CustomerObject,
  CustomerProfile,
  Dimensions,
  DiscountText,
  ShippingRecord,
  FacetEntry,
  FacetRecord,
  OptionRecord,
  PackageCartItem,
  PricingRecord,
  ProductRecord,
  RawPrice,
  VariantRecord,
} from './records';
import {
  Shape,
  amount,
  anything,
  dictionaryOf,
  either,
  fields,
  filledText,
  flag,
  listOf,
  number,
  numberOrText,
  positions,
  record,
  text,
} from './shapes';

/**
 * Serves brands, themes, materials and other named things alike.
 */
const namedShape = fields({ name: text });

/**
 * The arrow function puts off reading `facetEntryShape` until an entry is read; named directly,
 * the constant would be used before it has a value. The written type is needed too, since the
 * compiler cannot infer one from a value that refers to itself.
 */
const facetEntryShape: Shape<FacetEntry> = record<FacetEntry>(
  { name: filledText, description: text, subcategories: listOf((entry) => facetEntryShape(entry)) },
  'name',
);

/**
 * A facet's key differs from facet to facet, so it is read as a dictionary and not by fixed field
 * names.
 */
export const facetShape: Shape<FacetRecord> = dictionaryOf(listOf(facetEntryShape));

/** Categories are looked up, compared and sent by name, so one without a name is dropped. */
export const categoryShape: Shape<CategoryRecord> = record<CategoryRecord>(
  {
    name: filledText,
    description: text,
    image: text,
    image_source: text,
    category_icon: text,
    sort_order: number,
    subcategories: listOf((category) => categoryShape(category)),
  },
  'name',
);

export const assetShape = record<AssetRecord>({
  image_source: text,
  image_source_thumbnail: text,
  image_type: text,
  alt_text: text,
});

/**
 * Lengths are shown as they came, so a text such as "12 cm" must be let through beside plain
 * numbers.
 */
const dimensionsShape = record<Dimensions>({
  length: numberOrText,
  width: numberOrText,
  height: numberOrText,
  diameter: numberOrText,
});

/**
 * The link is merely text at this point. Whether it may stand in a frame is decided later, by
 * `VideoPlayers`.
 */
const videoShape = fields({ link: text, language: text });

/**
 * The first five sums may come as numbers or as text. The range's ends are plain numbers, which is
 * also how `withOptionPrices` writes them.
 */
export const pricingShape = record<PricingRecord>({
  tax_class_id: numberOrText,
  raw: record<RawPrice>({
    price: amount,
    full_price: amount,
    msrp: amount,
    cost: amount,
    sale_price: amount,
    price_range: text,
    price_range_from: number,
    price_range_to: number,
    discount_amount: number,
    fixed_discount_amount: number,
    package_cost: number,
    tax_class: listOf(fields({ id: numberOrText })),
    discount_percentage: number,
    minimumorderquantity: number,
    incrementvalue: number,
    decrementvalue: number,
  }),
});

/**
 * Options nest to any depth through `child`. For the price range, an option with children is
 * counted by its direct children and not by itself.
 */
const optionShape: Shape<OptionRecord> = record<OptionRecord>({
  id: number,
  option: text,
  type: text,
  color: text,
  unit: number,
  is_default: flag,
  assets: listOf(assetShape),
  pricing: pricingShape,
  description: text,
  weight: numberOrText,
  outer_dimensions: dimensionsShape,
  inner_dimensions: dimensionsShape,
  child: listOf((option) => optionShape(option)),
});

/** Cards keep a single amount under the names of the sub-items' lists; that is no list of sub-items. */
function subItemList<T>(entry: Shape<T>, hole: T): Shape<T[]> {
  // A card's `price` of 250 gives `undefined`, while a real list is read entry by entry.
  // `subcart`, `price` and `subquantity` belong together by position, so an unusable entry must
  // not shift those after it; `hole` is the value for its place.
  return (value) => (Array.isArray(value) ? positions(entry, hole)(value) : undefined);
}

/**
 * The product before its options have set the price, which is why it is not exported: other code
 * takes `productShape`. The id is required, since pages, carts and routes name a product by it.
 * Catalogues differ in form, so `type` may be a text or a named record, and `color` and
 * `product_material` may be one or a list.
 */
const productAsSent = record<ProductRecord>(
  {
    id: number,
    name: text,
    subname: text,
    sku: text,
    product_type: text,
    type: either(text, namedShape),
    stock_status: text,
    is_featured_products: flag,
    is_new_arrival: number,
    memberId: numberOrText,
    brand: namedShape,
    pricing: pricingShape,
    categories: listOf(fields({ id: numberOrText, categories: text, path: text })),
    parentcategories: listOf(namedShape),
    assets: listOf(assetShape),
    variant: record<VariantRecord>({ name: text, variant_child: flag, option_values: listOf(optionShape) }),
    current_index: number,
    child_index: number,
    reviews: fields({ average: number, total_reviews: number }),
    discounts_text: listOf(
      record<DiscountText>({
        eligible_banner_message: text,
        upsell_banner_message: text,
        start_date: text,
        end_date: text,
        product_card_view_promotion: text,
      }),
    ),
    parent: fields({ id: number }),
    unit: number,
    categorynames: listOf(namedShape),
    video_assets: listOf(videoShape),
    videos: listOf(videoShape),
    chart_image: listOf(assetShape),
    mask_image: listOf(assetShape),
    image_upload: fields({ total_number_of_images: numberOrText }),
    shipping: record<ShippingRecord>({
      weight: numberOrText,
      weight_to_consider: numberOrText,
      is_free_shipping: flag,
      product_length: numberOrText,
      product_width: numberOrText,
      product_height: numberOrText,
      product_weight: numberOrText,
      diameter: numberOrText,
    }),
    size_dimension: dimensionsShape,
    outer_dimensions: dimensionsShape,
    inner_dimensions: dimensionsShape,
    card_weight: numberOrText,
    weight: numberOrText,
    print_size: numberOrText,
    product_size: numberOrText,
    tax_class_id: numberOrText,
    hsn: text,
    additional_info: fields({ how_to_store: text, manufacture: text }),
    review: fields({ review_rating: number }),
    theme: listOf(namedShape),
    thickness: listOf(namedShape),
    color: either(namedShape, listOf(namedShape)),
    product_material: either(namedShape, listOf(namedShape)),
    course_duration: fields({
      what_you_will_learn: text,
      duration_in_months: text,
      min_course_placement_package: text,
    }),
    selection_process: listOf(namedShape),
    company_name: text,
    description: dictionaryOf(text),
    subcart: subItemList(text, ''),
    price: subItemList(numberOrText, 0),
    subquantity: subItemList(numberOrText, 0),
    quantity: number,
    size: anything,
  },
  'id',
);

/**
 * Options at 80 and 120 give a "Variable" product the range "80 - 120". With no option marked as
 * default, its price becomes 80, but only if it had a price above 0 before. Reading the result
 * again changes nothing, because the prices come from the options, which stay as they are.
 */
export const productShape: Shape<ProductRecord> = (value) => {
  const product = productAsSent(value);
  // A value that is no usable product stays `undefined`; `withOptionPrices` would fail on it.
  return product && withOptionPrices(product);
};

/**
 * A line without a product id or a quantity cannot be counted or ordered, so both are required.
 * Figures may be text here, and the sums in `cart-sums.ts` convert them. The product inside goes
 * through `productShape` and gets its option prices, but the line's own `cost` is a separate field
 * and is not derived from them.
 */
export const cartItemShape = record<CartItem>(
  {
    product_id: number,
    product_name: text,
    product_subname: text,
    sku: text,
    brand: text,
    quantity: numberOrText,
    cost: numberOrText,
    sub_total: number,
    category: text,
    category_id: numberOrText,
    subcart: subItemList(text, ''),
    price: subItemList(numberOrText, 0),
    subquantity: anything,
    size: anything,
    options: anything,
    product: productShape,
    image_source: text,
    uploaded_images: positions(anything, {}),
    discount_amount: numberOrText,
    after_dicount_price: numberOrText,
    fixed_amount: numberOrText,
    per_quantity_amount: numberOrText,
    discount_percentage: numberOrText,
  },
  'product_id',
  'quantity',
);

/**
 * Neither figure is required; `packagesIn` and `packagesSubTotal` count a missing one as 0.
 */
export const packageItemShape = record<PackageCartItem>({
  package_quantity: numberOrText,
  package_total: numberOrText,
});

/**
 * A profile without an id is no customer.
 */
export const customerProfileShape = record<CustomerProfile>(
  {
    id: number,
    username: text,
    name: text,
    first_name: text,
    last_name: text,
    phone_number: text,
    email: text,
    customer_type: text,
    customer_group: text,
    outlet_id: numberOrText,
    status: text,
    // only whether there is one is kept
    password: (value) => value !== '' && value !== false,
    has_also_subscribed: flag,
    company_address: text,
    company_name: text,
    gst_number: text,
  },
  'id',
);

/**
 * The same customer under other names: `userid` and `mobileNo` here are `id` and `phone_number` in
 * the profile, so neither shape can read the other's record.
 */
export const customerDataShape = record<CustomerData>({
  type: text,
  userid: number,
  userName: text,
  mobileNo: text,
  email: text,
  subscribed: flag,
  logintype: text,
  company_address: text,
  company_name: text,
  gst_number: text,
});

/**
 * Orders use yet another set of names, such as `customer_id`. Rename a key here only together with
 * `CustomerObject` and whatever fills it.
 */
export const customerObjectShape = record<CustomerObject>({
  customer_id: number,
  customer_name: text,
  phone_number: text,
  is_email_opt_in: flag,
});
