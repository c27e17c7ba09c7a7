import { Injectable, inject } from '@angular/core';
import { AlertService } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { CartItem, ProductRecord } from '../../core/records/records';
import { LocalService } from '../../core/storage/local.service';
import { QuantityIntent } from '../cart-lines.service';
import { CartService } from '../cart.service';
import { CartLimit } from '../quantities/cart-limit.service';
import { withLine } from '../with-line';
import { SubItem, chosenPrice, listsOf, subItemsOf } from './sub-items';

const most = 1000;

/** Trelmont sells a product in sizes, which share its one cart line. The limit of the whole cart ignores them. */
@Injectable({ providedIn: 'root' })
export class SubItemsService {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly limit = inject(CartLimit);
  private readonly storage = inject(LocalService);

  /** The sizes of a product that are in the cart. */
  inCart(id: number): SubItem[] {
    return subItemsOf(this.app.cartProducts.results().find(({ product_id }) => product_id === id) ?? {});
  }

  /** Stores a choice for the product page that opens next. */
  handOver(name: string, [first = '', second = '']: readonly string[]): void {
    this.storage.set('subProduct', name);
    this.storage.set('option1', first);
    this.storage.set('option2', second);
  }

  /** Whether the chosen size of the product can go into the cart. */
  canAdd(product: ProductRecord): boolean {
    return product.subname !== product.name && chosenPrice(product) !== undefined;
  }

  add(product: ProductRecord): void {
    const name = product.subname;
    const price = chosenPrice(product);
    if (!name || price === undefined || !this.canAdd(product)) return;
    this.app.beforeCartChange();
    const items = subItemsOf(this.cart.lines().find(({ product_id }) => product_id === product.id) ?? {});
    if (items.some((item) => item.name === name)) return;
    this.cart.addToCartSub({ ...product, ...listsOf([...items, { name, count: 1, price }]) });
  }

  /** Changes the count of one size; the line goes with its last one. */
  change({ product_id }: Pick<CartItem, 'product_id'>, name: string, intent: QuantityIntent): void {
    this.app.beforeCartChange();
    const lines = this.cart.lines();
    const line = lines.find((line) => line.product_id === product_id);
    const items = line ? subItemsOf(line) : [];
    const item = items.find((item) => item.name === name);
    if (!line || !item) return;
    this.alerts.clear();
    const wanted = this.counted(item, intent);
    if (wanted > most) this.limit.tell({ most, staysInPlace: true });
    const count = Math.min(wanted, most);
    if (count === item.count) return;
    const left = items.flatMap((other) => (other !== item ? other : count > 0 ? { ...item, count } : []));
    this.cart.updateCartItem(
      left.length ? withLine(lines, { ...line, ...listsOf(left) }) : lines.filter((other) => other !== line),
    );
  }

  private counted({ count }: SubItem, intent: QuantityIntent): number {
    if (intent === 'remove') return 0;
    // in binary, 2.3 less 1 is 1.2999999999999998
    const stepped = (step: number) => Number((count + step).toFixed(6));
    if (intent === 'up') return stepped(1);
    if (intent === 'down') return count > 1 ? stepped(-1) : 0;
    // an emptied field changes nothing until the customer leaves it
    return 'settled' in intent ? intent.settled : intent.typing > 0 ? intent.typing : count;
  }
}
