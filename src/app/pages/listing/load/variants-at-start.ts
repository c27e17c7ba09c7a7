import { chooseNothing, chooseOption } from '../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../core/records/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { LoadKind } from './load-table';

const chooseFirst: ShopTitle[] = ['Vospery', 'Palvestro', 'Yestrum'];

/** Some shops offer the first option of each product from the start, but only where a combined URL was opened. */
export function chooseVariants(products: readonly ProductRecord[], title: ShopTitle, kind: LoadKind): ProductRecord[] {
  return products.map((product) => {
    if (product.product_type !== 'Variable' || !product.variant) return product;
    if (title === 'Dunmerrow') return chooseNothing(product);
    return kind === 'combined' && chooseFirst.includes(title) ? chooseOption(product, 0, { withChild: true }) : product;
  });
}
