import { Id } from './id';

export interface OrderLine {
  readonly product_id: Id;
  readonly product_name: string;
  readonly sku: string;
  readonly quantity: number;
  readonly image_source: string;
  /** Of one piece. */
  readonly price: number | string;
  /** Of the whole line, as are the amounts below. */
  readonly price_inc_tax: number;
  readonly price_ex_tax: number;
  readonly discount_percentage: number;
  readonly discount_amount: number;
  readonly tax_percentage: number;
  readonly tax_amount: number;
  readonly total_amount: number;
  readonly variant: typeof noVariant;

  // in some shops only
  readonly parent_id?: Id;
  readonly hsn?: string;
  readonly single_price_ex_tax?: number;
  /** Half of the tax each. */
  readonly cgst?: number;
  readonly sgst?: number;
  readonly after_dicount_price?: number;
  /** Of one piece. */
  readonly discounted_price_ex_tax?: number;
  readonly total_discounted_price_ex_tax?: number;
  readonly uploaded_images?: readonly unknown[];
  readonly shipment_cost?: number;

  // the lines of a package
  /** The package's position in the cart, from 0. */
  readonly package_id?: number;
  readonly free?: boolean;
  readonly type?: PackageLineType;
  /** The id of the package that the line belongs to. */
  readonly package_product?: Id;
  readonly customise_products?: { readonly customisedCategory?: readonly CustomisedCategory[] };
}

/** A package is "package" when the customer has chosen its dishes, else "normal". */
export type PackageLineType = 'package' | 'normal' | 'bundle' | 'addon';

export interface CustomisedCategory {
  readonly title: string;
  readonly no_of_products: number;
  readonly variants: readonly unknown[];
  readonly chargeable: boolean;
}

/** A variant is ordered as a product of its own, so every line carries this. */
export const noVariant = { variant_id: '', variant_name: '', options: { option_key: '', option_value: '' } } as const;

export interface OrderTaxLine {
  /** The id of the tax zone. */
  readonly tax_rate_id: Id;
  readonly tax_class_id: Id;
  readonly tax_class_name: string;
  readonly type_of_tax: 'Manual Tax';
  readonly rate: number;
  readonly priority: 0;
  readonly priority_amount: number;
  readonly line_amount: number;
  /** 0 but for an item. */
  readonly order_product_id: Id;
  readonly line_item_type: 'item' | 'shipping' | 'handling';
}

export function orderTaxLine(
  line_item_type: OrderTaxLine['line_item_type'],
  tax_rate_id: Id,
  taxClass: { readonly id: Id; readonly name: string; readonly rate: number },
  amount: number,
  order_product_id: Id = 0,
): OrderTaxLine {
  return {
    tax_rate_id,
    tax_class_id: taxClass.id,
    tax_class_name: taxClass.name,
    type_of_tax: 'Manual Tax',
    rate: taxClass.rate,
    priority: 0,
    priority_amount: amount,
    line_amount: amount,
    order_product_id,
    line_item_type,
  };
}
