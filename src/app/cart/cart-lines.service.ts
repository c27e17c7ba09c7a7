import { Injectable, inject } from '@angular/core';
import { OutletService } from '../catalogue/outlet';
import { productById } from '../catalogue/product-by-id';
import { AlertService, briefly, nameInMessage } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { piecesIn } from '../core/records/cart-sums';
import { FailureService } from '../core/requests/failure.service';
import { productShape } from '../core/records/record-shapes';
import { CartItem, ProductRecord } from '../core/records/records';
import { ServiceRequests } from '../core/requests/service-requests';
import { firstOf } from '../core/records/shapes';
import { Store } from '../core/shop/store';
import { ApprovalService } from '../customer/approval.service';
import { SignedInCustomerService } from '../customer/signed-in-customer.service';
import { CartLimit } from './quantities/cart-limit.service';
import { AddOptions, CartService } from './cart.service';
import { goesIntoCart, isSoldOut } from './goes-into-cart';
import { Change } from './quantity-change';
import { QuantityRule, minimumOf, steppedDown, steppedUp } from './quantities/quantity-rules';
import { withoutDiscounts } from './promotions/promotions';
import { LineChange, RepricingService } from './promotions/repricing.service';
import { subItemsOf } from './sub-items/sub-items';
import { withLine } from './with-line';

/**
 * What the customer wants of a line. `typing` is the quantity in a field after a keystroke, `settled` the one
 * that stands there when the field is left, or on Enter.
 */
export type QuantityIntent = 'up' | 'down' | 'remove' | { typing: number } | { settled: number };

/** Makes every change of a cart line, by the rule of the shop and page. Resolves with nothing when no line has changed. */
@Injectable({ providedIn: 'root' })
export class CartLines {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly approval = inject(ApprovalService);
  private readonly cart = inject(CartService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly limit = inject(CartLimit);
  private readonly outlets = inject(OutletService);
  private readonly repricing = inject(RepricingService);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  /** The line of a product or variant, if it is in the cart. */
  lineOf(id: number | undefined): CartItem | undefined {
    return this.app.cartProducts.results().find(({ product_id }) => product_id === id);
  }

  async changeQuantity(
    line: Pick<CartItem, 'product_id'>,
    intent: QuantityIntent,
    rule: QuantityRule,
  ): Promise<LineChange | undefined> {
    const outcome = await this.changeOrRemove(line, intent, rule);
    return outcome === 'removed' ? undefined : outcome;
  }

  /** `changeQuantity` for a caller that has to tell a removal from a refusal. */
  async changeOrRemove(
    { product_id }: Pick<CartItem, 'product_id'>,
    intent: QuantityIntent,
    rule: QuantityRule,
  ): Promise<LineChange | 'removed' | undefined> {
    if (typeof intent === 'string' && intent !== 'remove' && !(await this.mayGoOn(intent, rule))) return undefined;
    const stored = this.stored(product_id);
    if (!stored) return undefined;
    return this.change(stored, intent, rule) ?? (this.stored(product_id) ? undefined : 'removed');
  }

  /** Puts a product into the cart, unless it has a line already, fails `goesIntoCart` or has sold out. */
  async add(product: ProductRecord, rule: QuantityRule): Promise<LineChange | undefined> {
    return (await this.mayGoOn('add', rule)) ? this.append(product, rule) : undefined;
  }

  /** Puts one variant of a product into the cart: its own record, fetched by its own id, with `stamp` laid over it. */
  async addVariant(id: number, rule: QuantityRule, stamp?: Partial<ProductRecord>): Promise<LineChange | undefined> {
    if (!(await this.mayGoOn('add', rule))) return undefined;
    if (!this.hasRoom(0, rule)) return this.refuse('add', rule);
    const isHere = this.customer.presence();
    const answer = await this.services.ask('PRODUCT_DETAILS', productById(id), {
      read: firstOf(productShape),
      onFailure: 'alert',
    });
    // the cart of a customer who has signed out meanwhile does not begin anew for whoever comes next
    if (!answer.ok || !isHere()) return undefined;
    const variant = answer.data;
    if (variant && goesIntoCart(variant, this.store)) return this.append({ ...variant, ...stamp }, rule);
    await this.failures.show(undefined);
    return undefined;
  }

  /**
   * Makes sure that a product, or the variant with this id, has a freshly priced line. Resolves with nothing when it is
   * refused. A line that is there already keeps its quantity, so a full cart is no reason to refuse it.
   */
  async ensure(goods: ProductRecord | number, rule: QuantityRule): Promise<LineChange | undefined> {
    const id = typeof goods === 'number' ? goods : goods.id;
    const held = this.stored(id);
    if (held) return this.repricing.storeAndPrice(this.atPriceBeside(held, rule, goods), rule.promotion, 'add');
    const added = await (typeof goods === 'number' ? this.addVariant(goods, rule) : this.add(goods, rule));
    // another press or another tab may have been quicker
    return added ?? (this.stored(id) && this.ensure(goods, rule));
  }

  /** The line has the price that stands beside the control. */
  hasPriceBeside(line: CartItem, rule: QuantityRule): boolean {
    return this.atPriceBeside(line, rule) === line;
  }

  /** Sets quantity and pictures of a product's line, and adds the line if there is none. The caller tests the limit. */
  async replace(
    product: ProductRecord,
    units: Required<AddOptions>,
    rule: QuantityRule,
  ): Promise<LineChange | undefined> {
    if (!(await this.mayGoOn(this.stored(product.id) ? 'typed' : 'add', rule))) return undefined;
    const held = this.stored(product.id);
    if (!held) return this.append(product, { ...rule, addsWithoutLimit: true }, units);
    const changed = { ...held, uploaded_images: units.uploaded_images };
    return this.set(changed, units.quantity, 'typed', { beside: product, ...rule });
  }

  /** The cart that is about to change. */
  private lines(): readonly CartItem[] {
    this.app.beforeCartChange();
    return this.cart.lines();
  }

  private stored(id: number): CartItem | undefined {
    return this.lines().find(({ product_id }) => product_id === id);
  }

  private async mayGoOn(change: Change, { approval }: QuantityRule): Promise<boolean> {
    return !approval?.includes(change) || this.approval.isApproved();
  }

  /** Without the discounts of its former price, if the price is another one. */
  private atPriceBeside(line: CartItem, { beside }: QuantityRule, goods?: ProductRecord | number): CartItem {
    const told = beside ?? (typeof goods === 'object' ? goods : undefined);
    const priced = told ? this.cart.atPriceOf(line, told) : line;
    return priced === line ? line : withoutDiscounts(priced);
  }

  private hasRoom(pieces: number, { addsWithoutLimit }: QuantityRule): boolean {
    const lines = this.lines();
    return !!addsWithoutLimit || (!this.limit.isReached(lines) && piecesIn(lines) + pieces <= this.limit.max);
  }

  private change(stored: CartItem, intent: QuantityIntent, rule: QuantityRule): LineChange | undefined {
    const subItems = subItemsOf(stored);
    // a line with one sub-item shows that sub-item's count as its quantity
    const line = subItems.length === 1 ? { ...stored, quantity: subItems[0].count } : stored;
    const lines = withLine(this.cart.lines(), line);
    if (intent === 'remove') return this.remove(line);
    if (intent === 'down') return this.set(line, steppedDown(line, rule), intent, rule);
    // what was said of a keystroke still counts when the customer leaves the field
    if (intent === 'up' || 'typing' in intent) this.alerts.clear();
    if (intent !== 'up') return this.type(lines, line, intent, rule);
    if (rule.steps !== 'Elstoven' && this.limit.isReached(lines)) return this.refuse(intent, rule);
    return this.set(line, steppedUp(line, rule), intent, rule);
  }

  private append(product: ProductRecord, rule: QuantityRule, options?: AddOptions): LineChange | undefined {
    if (!goesIntoCart(product, this.store)) return undefined;
    // The views know that a product has sold out, but only its own record tells that one of its sizes has. A record that
    // was fetched by its id does not know the stock of the customer's outlet.
    if (!rule.ignoresStock && isSoldOut(product, this.store) && this.outlets.outletInEffect() <= 1) {
      this.alerts.error(`${nameInMessage(product.name ?? 'This product')} is out of stock.`, briefly);
      return undefined;
    }
    const mustFit = rule.minimumMustFit === true ? minimumOf(product) || 1 : rule.minimumMustFit || 0;
    if (!this.hasRoom(mustFit, rule)) return this.refuse('add', rule);
    const held = this.stored(product.id);
    if (held) {
      const line = this.atPriceBeside(held, rule, product);
      if (line !== held) this.repricing.storeAndPrice(line, rule.promotion, 'add');
      return undefined;
    }
    const line = this.cart.newLine(product, options);
    return this.set(line, (rule.startsAtMinimum && minimumOf(product)) || Number(line.quantity), 'add', rule);
  }

  /**
   * Only the limit acts while the customer types. A quantity that is too small may be the beginning of a larger one,
   * so it is not refused yet; nor is it stored, because the customer may leave the page before typing on. Where the
   * limit leaves less than the minimum, no quantity is possible, and the line is removed at once.
   */
  private type(
    lines: readonly CartItem[],
    line: CartItem,
    typed: { typing: number } | { settled: number },
    rule: QuantityRule,
  ): LineChange | undefined {
    const settled = 'settled' in typed;
    const quantity = (settled ? typed.settled : typed.typing) || 0;
    const room = rule.steps === 'Elstoven' ? Infinity : this.limit.max - piecesIn(lines) + (Number(line.quantity) || 0);
    const minimum = minimumOf(line.product) || 1;
    if (quantity > 0 && quantity > room) {
      this.refuse('typed', rule);
      return room < minimum ? this.remove(line) : this.set(line, room, 'typed', rule);
    }
    if (settled && quantity < minimum) {
      if (rule.scrollsAtMinimum) window.scrollTo(0, 0);
      if (rule.steps === 'Elstoven')
        this.alerts.error(`Minimum Order Quantity for this product is ${minimum}`, briefly);
      return this.remove(line);
    }
    const held = Number(line.quantity);
    if (rule.tellsWhenFull && quantity === room && quantity !== held)
      this.refuse('typed', rule.saysSorry ? { ...rule, saysInTheCart: [] } : rule);
    // a line that already stands below its minimum may still grow
    if (quantity === held || quantity < Math.min(minimum, held || 1)) return undefined;
    return this.set(line, quantity, 'typed', rule);
  }

  private set(line: CartItem, quantity: number, change: Change, rule: QuantityRule): LineChange | undefined {
    if (quantity < 1) return this.remove(line);
    const now = this.atPriceBeside(line, rule);
    // whoever takes pieces off buys none, nor does a new picture for them, so the others do not become dearer
    const buysNone = change !== 'add' && quantity <= Number(line.quantity);
    const keepsPrice = buysNone && Number(now.cost) > Number(line.cost);
    const changed = {
      ...(keepsPrice ? line : now),
      quantity,
      ...(line.subcart?.length === 1 && { subquantity: [quantity] }),
    };
    return this.repricing.storeAndPrice(withoutDiscounts(changed), rule.promotion, change);
  }

  private remove({ product_id }: CartItem): undefined {
    this.cart.updateCartItem(this.cart.lines().filter((line) => line.product_id !== product_id));
  }

  private refuse(change: Change, { saysInTheCart, saysSorry, staysInPlace }: QuantityRule): undefined {
    const inTheCart = saysInTheCart?.includes(change);
    if (saysSorry && !inTheCart) this.limit.apologise();
    else this.limit.tell({ inTheCart, staysInPlace: staysInPlace?.includes(change) });
  }
}
