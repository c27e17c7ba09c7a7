import { OptionRecord, ProductRecord, RawPrice } from '../../../../core/records/records';
import { isPrice } from '../../../../core/shop/price';

/** The product is sold as it is, without a choice of variants. */
export function isSingle(product: ProductRecord | undefined): boolean {
  return product?.product_type === 'Simple' || product?.product_type === 'Variation';
}

/** The prices of a product without variants; nothing when it is sold on enquiry. */
export function singlePrice(product: ProductRecord | undefined): RawPrice | undefined {
  const raw = product?.pricing?.raw;
  return isSingle(product) && isPrice(raw?.price) ? raw : undefined;
}

/** What one piece of a pack costs; nothing when the record does not count its pieces. */
export function perPiece(pack: Pick<OptionRecord, 'pricing' | 'unit'> | undefined): number | undefined {
  return (pack?.unit && Number(pack.pricing?.raw?.price) / pack.unit) || undefined;
}
