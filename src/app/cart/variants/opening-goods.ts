import { OptionRecord, ProductRecord } from '../../core/records/records';
import { priceOf } from '../../core/shop/price';
import { ShopTitle } from '../../core/shop/shop-settings';
import { hasTrait } from '../../core/shop/traits';
import { isVariable } from './variant-choice';

/** These shops sell the children of options, and open on the first option whatever the catalogue marks. */
export const childSellers: readonly ShopTitle[] = ['Dunmerrow', 'Vospery', 'Yestrum', 'Wendalis'];
const openAtMarkedChild: readonly ShopTitle[] = ['Vospery', 'Yestrum'];

/** The positions of the option and the child that a product's page opens with; nothing where no option is marked. */
export function openingPlace(
  { variant }: Pick<ProductRecord, 'variant'>,
  title: ShopTitle,
): readonly [option: number, child: number] | undefined {
  const options = variant?.option_values ?? [];
  const index = childSellers.includes(title) ? 0 : options.findIndex(({ is_default }) => is_default);
  if (!options[index]) return undefined;
  const marked = openAtMarkedChild.includes(title) ? options[index].child?.findIndex((c) => c.is_default) : 0;
  return [index, Math.max(marked ?? 0, 0)];
}

/** The option or child at that place. */
export function openingVariant(
  product: Pick<ProductRecord, 'product_type' | 'type' | 'variant'>,
  title: ShopTitle,
): OptionRecord | undefined {
  const place = isVariable(product) ? openingPlace(product, title) : undefined;
  const option = place && product.variant?.option_values?.[place[0]];
  return (childSellers.includes(title) && option?.child?.[place?.[1] ?? 0]) || option;
}

/**
 * What the page of a product prices first, so that a card with one price tells the same. A dish on a menu of packages is
 * sold as it is, and goods whose opening variant has no price cost what another one does.
 */
export function openingGoods(
  goods: Pick<ProductRecord, 'pricing' | 'product_type' | 'type' | 'variant'>,
  title: ShopTitle,
): Pick<ProductRecord, 'pricing'> {
  const opened = hasTrait(title, 'packageCart') ? undefined : openingVariant(goods, title);
  return opened && priceOf(opened.pricing?.raw) ? opened : goods;
}
