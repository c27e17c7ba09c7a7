import { taxRateShape, taxZoneShape } from '../../core/requests/start-up-settings';
import { Read, fields, text } from '../../core/records/shapes';
import { Id } from '../record/id';

export const taxSettingsShape = fields({
  class: fields({ tax_class_product: text, tax_class_handling_fee: text, tax_class_shipping: text }),
  calculation: fields({ catalog_prices: text, shipping_prices: text, apply_discount_on_prices: text }),
});

export interface TaxSettings {
  /** The names of the classes that apply. */
  readonly taxClassLabels: Readonly<Record<'shipping_label' | 'product_label' | 'handlingfee_label', string>>;
  /** "including tax" or "excluding tax" in any letter case; empty where the shop has set none of them up. */
  readonly taxCalculationSettings: Readonly<
    Record<'catalog_prices' | 'shipping_prices' | 'apply_discount_on_prices', string>
  >;
}

export interface TaxClass {
  /** In percent. */
  readonly rate: number;
  readonly name: string;
  readonly id: Id;
}

export interface TaxRates {
  /** For products without a class of their own. */
  readonly productTax: TaxClass;
  readonly shippingTax: TaxClass;
  readonly handlingFeeTax: TaxClass;
  /** The classes of the zone, group by group. Only the first group is matched against the labels. */
  readonly taxclasses: readonly (readonly TaxClass[])[];
}

const noClass: TaxClass = { rate: 0, name: '', id: 0 };

export function taxSettingsOf({ class: labels, calculation }: Read<typeof taxSettingsShape> = {}): TaxSettings {
  const counted = (setting?: string) => (calculation ? setting || 'excluding tax' : '');
  return {
    taxClassLabels: {
      shipping_label: labels?.tax_class_shipping ?? '',
      product_label: labels?.tax_class_product ?? '',
      handlingfee_label: labels?.tax_class_handling_fee ?? '',
    },
    taxCalculationSettings: {
      catalog_prices: counted(calculation?.catalog_prices),
      shipping_prices: counted(calculation?.shipping_prices),
      apply_discount_on_prices: counted(calculation?.apply_discount_on_prices),
    },
  };
}

/** A zone without a class for the handling fee gives nothing: no order can be priced with it. */
export function taxRatesOf(zone: Read<typeof taxZoneShape> | undefined, settings: TaxSettings): TaxRates | undefined {
  const taxclasses = (zone?.tax_rates ?? []).map((group) => (group.tax_class_rates ?? []).map(taxClassOf));
  const named = (label: string) =>
    (label &&
      taxclasses
        .at(0)
        ?.filter(({ name }) => name === label)
        .at(-1)) ||
    noClass;
  const { product_label, shipping_label, handlingfee_label } = settings.taxClassLabels;
  const handlingFeeTax = named(handlingfee_label);
  if (handlingFeeTax === noClass) return undefined;
  return { productTax: named(product_label), shippingTax: named(shipping_label), handlingFeeTax, taxclasses };
}

/** The class that a product names, else the shop's default one; nothing when the zone lacks the named class. */
export function productTaxClass(rates: TaxRates, classId: Id | undefined): TaxClass | undefined {
  return classId ? rates.taxclasses[0].find(({ id }) => Number(id) === Number(classId)) : rates.productTax;
}

function taxClassOf(rate: Read<typeof taxRateShape>): TaxClass {
  return { rate: rate.tax_class_rate_percent ?? 0, name: rate.tax_class_name ?? '', id: rate.tax_class_id ?? 0 };
}
