import { groupsOf, variantIdOf } from '../../cart/packages/package-choices';
import { packageLineShape } from '../../cart/packages/package-lines';
import { Piece, numbered, piecesOf } from '../../cart/personalised-pieces';
import { plainTotal, withoutDiscounts } from '../../cart/promotions/promotions';
import { cartItemShape } from '../../core/records/record-shapes';
import { CartItem, PackageCartItem } from '../../core/records/records';
import { storedList } from '../../core/storage/local.service';
import { PricedCart, contentsOf } from '../totals/priced-cart';
import { StoredOrder } from './stored-order';

/** How many pieces have been ordered, by what tells the goods of a cart apart. Empty when nobody knows. */
export type OrderedGoods = ReadonlyMap<string, number>;

function counted(goods: readonly (readonly [kind: string, quantity: unknown])[]): OrderedGoods {
  const sums = new Map<string, number>();
  for (const [kind, quantity] of goods) sums.set(kind, (sums.get(kind) ?? 0) + (Number(quantity) || 0));
  return sums;
}

/** A line of a cart or of a stored order. */
interface OrderedLine {
  readonly product_id?: number | string;
  readonly quantity?: number | string;
}

/** Takes up to so many pieces of a kind out of an order, and gives how many there were. */
function takingFrom(ordered: OrderedGoods): (kind: string, most: number) => number {
  const open = new Map(ordered);
  return (kind, most) => {
    const left = open.get(kind) ?? 0;
    const taken = Math.min(left, most);
    open.set(kind, left - taken);
    return taken;
  };
}

/** A product with the names of the dishes that were chosen for it, which is all that a stored order tells of them. */
function kindOf(id: unknown, dishes: readonly { name?: string }[] = []): string {
  return [id, ...dishes.map(({ name }) => name)].join(' + ');
}

/** A piece with the customer's own pictures and words. One without any is like the others of its product. */
function kindOfPiece(id: unknown, piece: Piece): string {
  const own = Object.entries(piece).sort(([one], [other]) => one.localeCompare(other));
  return kindOf(
    id,
    own.map(([name, value]) => ({ name: `${name}: ${value}` })),
  );
}

function kindsIn({ product_id, quantity, uploaded_images = [] }: Pick<CartItem, 'uploaded_images'> & OrderedLine) {
  const pieces = piecesOf(uploaded_images);
  const others = Math.max(Number(quantity) - pieces.length, 0);
  return [
    ...pieces.map((piece) => [kindOfPiece(product_id, piece), 1] as const),
    [kindOf(product_id), others] as const,
  ];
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

/** What the hand-off record keeps of a cart, for `goodsIn`. Equal for two carts of the same goods. */
export function goodsToPay({ lines, packages }: Pick<PricedCart, 'lines' | 'packages'>): string {
  if (!lines.some(({ uploaded_images }) => uploaded_images?.length))
    return contentsOf(lines) || JSON.stringify(packages);
  return JSON.stringify(
    lines.map(({ product_id, quantity, uploaded_images }) => ({ product_id, quantity, uploaded_images })),
  );
}

export function goodsIn(contents = ''): OrderedGoods {
  const goods = storedList(contents, (one) => one as PackageCartItem);
  if (!goods) return counted(contents ? contents.split(',').map((entry) => entry.split('x') as [string, string]) : []);
  return counted(
    goods.flatMap((one) => {
      const line = cartItemShape(one);
      return line ? kindsIn(line) : [[kindOfPackage(one), one.package_quantity] as const];
    }),
  );
}

export function goodsOf({ product_details }: StoredOrder): OrderedGoods {
  // what comes with a package is no package of the cart
  const own = (product_details?.products ?? []).filter(({ type = '' }) => !['bundle', 'addon'].includes(type));
  return counted(
    own.flatMap((line) => {
      if (line.uploaded_images?.length) return kindsIn(line);
      const dishes = line.customise_products?.customisedCategory?.flatMap(({ variants = [] }) => variants);
      return [[kindOf(line.product_id, dishes), line.quantity] as const];
    }),
  );
}

export function areSameGoods(some: OrderedGoods, others: OrderedGoods): boolean {
  const kinds = [...new Set([...some.keys(), ...others.keys()])];
  return kinds.every((kind) => (some.get(kind) ?? 0) === (others.get(kind) ?? 0));
}

/** What the lines hold beyond an order. A line of which a part was ordered stands at its plain price. */
export function linesBeyond(ordered: OrderedGoods, lines: readonly CartItem[]): CartItem[] {
  const take = takingFrom(ordered);
  return lines.flatMap((line) => {
    const held = Number(line.quantity);
    const pieces = piecesOf(line.uploaded_images ?? []);
    const others = pieces.filter((piece) => !take(kindOfPiece(line.product_id, piece), 1));
    const unlike = pieces.length - others.length;
    const alike = take(kindOf(line.product_id), held - unlike);
    const quantity = held - unlike - alike;
    if (!unlike && !alike) return line;
    // an order that does not tell its pieces apart has the first ones
    const personalised = others.slice(Math.max(alike - Math.max(held - pieces.length, 0), 0));
    const uploaded_images = line.uploaded_images && numbered(personalised);
    const rest = withoutDiscounts({ ...line, quantity, uploaded_images });
    return quantity > 0 ? { ...rest, sub_total: plainTotal(rest) } : [];
  });
}

export function packagesBeyond(ordered: OrderedGoods, packages: readonly PackageCartItem[]): PackageCartItem[] {
  const take = takingFrom(ordered);
  return packages.flatMap<PackageCartItem>((one) => {
    const held = Number(one.package_quantity);
    const taken = take(kindOfPackage(one), held);
    const quantity = held - taken;
    if (!taken) return one;
    return quantity > 0 ? { ...one, quantity, package_quantity: quantity } : [];
  });
}
