import { groupsOf, variantIdOf } from '../../cart/packages/package-choices';
import { packageLineShape } from '../../cart/packages/package-lines';
import { numbered, piecesOf } from '../../cart/personalised-pieces';
import { plainTotal, withoutDiscounts } from '../../cart/promotions/promotions';
import { CartItem, PackageCartItem } from '../../core/requests/records';
import { storedList } from '../../core/storage/local.service';
import { StoredOrder } from './stored-order';

/** How many pieces have been ordered, by what tells the goods of a cart apart. Empty when nobody knows. */
export type OrderedGoods = ReadonlyMap<string, number>;

function counted(goods: readonly (readonly [kind: string, quantity: unknown])[]): OrderedGoods {
  const sums = new Map<string, number>();
  for (const [kind, quantity] of goods) sums.set(kind, (sums.get(kind) ?? 0) + (Number(quantity) || 0));
  return sums;
}

/** A product with the names of the dishes that were chosen for it, which is all that a stored order tells of them. */
function kindOf(id: unknown, dishes: readonly { name?: string }[] = []): string {
  return [id, ...dishes.map(({ name }) => name)].join(' + ');
}

function kindOfPackage(one: PackageCartItem): string {
  const { id, product, checked_products = [] } = packageLineShape(one) ?? {};
  const chosen = checked_products.map(variantIdOf);
  const dishes = groupsOf(product).flatMap(({ variants = [] }) => variants);
  return kindOf(
    id,
    dishes.filter((dish) => chosen.includes(dish.id)),
  );
}

/** From the hand-off record: the cart's contents, or its packages as JSON. */
export function goodsIn(contents = ''): OrderedGoods {
  const packages = storedList(contents, (one) => one as PackageCartItem);
  if (packages) return counted(packages.map((one) => [kindOfPackage(one), one.package_quantity]));
  return counted(contents ? contents.split(',').map((entry) => entry.split('x') as [string, string]) : []);
}

export function goodsOf({ product_details }: StoredOrder): OrderedGoods {
  // what comes with a package is no package of the cart
  const own = (product_details?.products ?? []).filter(({ type = '' }) => !['bundle', 'addon'].includes(type));
  return counted(
    own.map(({ product_id, quantity, customise_products }) => [
      kindOf(
        product_id,
        customise_products?.customisedCategory?.flatMap(({ variants = [] }) => variants),
      ),
      quantity,
    ]),
  );
}

/** What the lines hold beyond an order. A line of which a part was ordered stands at its plain price. */
export function linesBeyond(ordered: OrderedGoods, lines: readonly CartItem[]): CartItem[] {
  return lines.flatMap((line) => {
    const taken = ordered.get(kindOf(line.product_id)) ?? 0;
    const quantity = Number(line.quantity) - taken;
    if (!taken) return line;
    const uploaded_images = line.uploaded_images && numbered(piecesOf(line.uploaded_images.slice(taken)));
    const rest = withoutDiscounts({ ...line, quantity, uploaded_images });
    return quantity > 0 ? { ...rest, sub_total: plainTotal(rest) } : [];
  });
}

export function packagesBeyond(ordered: OrderedGoods, packages: readonly PackageCartItem[]): PackageCartItem[] {
  const open = new Map(ordered);
  return packages.flatMap<PackageCartItem>((one) => {
    const [kind, held] = [kindOfPackage(one), Number(one.package_quantity)];
    const taken = open.get(kind) ?? 0;
    if (!taken) return one;
    open.set(kind, Math.max(taken - held, 0));
    const quantity = held - taken;
    return quantity > 0 ? { ...one, quantity, package_quantity: quantity } : [];
  });
}
