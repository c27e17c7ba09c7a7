import { Injectable, inject, signal } from '@angular/core';
import { AlertService, briefly } from '../core/messages/alert.service';
import { HomeService } from '../core/messages/event-buses';
import { unknownReason } from '../core/requests/failure.service';
import { LocalService } from '../core/storage/local.service';
import { piecesIn, subTotalOf } from '../core/records/cart-sums';
import { cartItemShape } from '../core/records/record-shapes';
import { CartItem, ProductRecord } from '../core/records/records';
import { Running } from '../core/requests/running';
import { Answer, ServiceRequests } from '../core/requests/service-requests';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';
import { asWritten } from '../core/records/spellings';
import { CartStorage } from './cart-storage';
import { CopyRound } from './copy-round';
import { goesIntoCart, hasPrice } from './goes-into-cart';
import { listsOf } from './sub-items/sub-items';
import { withLine } from './with-line';

export interface AddOptions {
  quantity?: number;
  uploaded_images?: readonly unknown[];
}

const startsAtMinimum: ShopTitle[] = ['Elstoven', 'Hestimor', 'Vindrakol', 'Harrowind', 'Yestrum', 'Dunmerrow'];

/**
 * The customer's cart: one line a product, kept in storage, which `AppService.cartProducts` follows.
 * The cart service gets a full copy after the changes; the cart here is the one that counts.
 */
@Injectable({ providedIn: 'root' })
export class CartService {
  private readonly services = inject(ServiceRequests);
  private readonly stored = inject(CartStorage);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly alerts = inject(AlertService);
  private readonly home = inject(HomeService);

  /** All re-pricing of lines that is under way. */
  readonly repricing = new Running();
  private readonly copies = new CopyRound(this.repricing, () => this.send());

  /** Not used by the app. */
  readonly url = signal('');

  /** Stores the URL in `url`, despite its name. The header calls it at every navigation, but nobody reads `url`. */
  getURL(url: string): void {
    this.url.set(url);
  }

  /** `CartLines.add` without limit, approval and promotion. Not used by the app. */
  addToCart(product: ProductRecord, options?: AddOptions): void {
    if (!goesIntoCart(product, this.store)) return;
    const lines = this.lines();
    const known = lines.some(({ product_id }) => product_id === product.id);
    this.stored.write(known ? lines : [...lines, this.newLine(product, options)]);
    this.updateCartDetails();
  }

  /** A new line for a product; not in the cart yet. */
  newLine(product: ProductRecord, options?: AddOptions): CartItem {
    const personalised = this.store.is('Yarrowin') ? options : undefined;
    const quantity = personalised ? (personalised.quantity ?? 1) : this.firstQuantity(product);
    const goods = this.beforeDiscount(product);
    const line: CartItem = {
      ...lineOf(goods, quantity),
      product_subname: product.subname,
      subquantity: product.quantity,
      size: product.size,
      product: { ...goods },
      uploaded_images: personalised?.uploaded_images,
    };
    if (!this.store.has('subItems') || line.subcart) return line;
    // Trelmont's pages show sub-items only, so a product bought without a choice becomes its own sub-item.
    return { ...line, ...listsOf([{ name: product.name ?? '', count: quantity, price: Number(line.cost) }]) };
  }

  /** The line at the price of these goods; the same line where it has that price already. */
  atPriceOf(line: CartItem, goods: Pick<ProductRecord, 'pricing'>): CartItem {
    const { price, full_price, msrp, cost, discount_amount } = this.beforeDiscount(goods).pricing?.raw ?? {};
    const { product } = line;
    const raw = product?.pricing?.raw;
    // Moribel's promotions have taken the cost of a line below the price of its dish
    const known = this.store.is('Moribel') ? raw?.price : line.cost;
    const isSame = Number(price) === Number(known) && (discount_amount ?? 0) === (raw?.discount_amount ?? 0);
    if (isSame || !hasPrice(goods)) return line;
    const prices = { price, full_price, msrp, cost, discount_amount };
    const pricing = { ...product?.pricing, raw: { ...raw, ...prices } };
    return { ...line, cost: Number(price), product: product && { ...product, pricing } };
  }

  /** Adds a product with chosen sub-items, or replaces the sub-items of its line. */
  addToCartSub(product: ProductRecord): void {
    if (!goesIntoCart(product, this.store)) return;
    const { subcart, price, subquantity } = product;
    const count = (subquantity ?? []).reduce<number>((sum, quantity) => sum + (Number(quantity) || 0), 0);
    const lines = this.lines();
    const known = lines.find(({ product_id }) => product_id === product.id);
    const line = known ?? { ...lineOf(product, count), options: product.size };
    this.stored.write(withLine(lines, { ...line, subcart, price, subquantity }));
    this.updateCartDetails();
  }

  /** Read from storage at every call, because another tab may just have changed the cart. */
  lines(): readonly CartItem[] {
    return this.store.has('packageCart') ? [] : (this.stored.read(cartItemShape) ?? []);
  }

  updateCartItem(lines: readonly CartItem[]): void {
    // the same key holds the packages there
    if (this.store.has('packageCart')) return;
    this.stored.write(lines);
    this.home.updateAdminFormEvent('cartUpdate');
    this.updateCartDetails();
  }

  clearCart(): void {
    this.storage.remove('cart');
  }

  updateCartDetails(): void {
    void this.copies.changed();
  }

  /** Sends a copy to the cart service at once; an empty cart is not sent. */
  async sendCopy(): Promise<void> {
    await this.send();
  }

  /** Resolves with whether the service has replied, or needs nothing. */
  private async send(): Promise<boolean> {
    const lines = this.lines();
    const cart_creation = this.stored.copyOf(lines, piecesIn(lines), subTotalOf(lines));
    if (!cart_creation || !lines.length) return true;
    const answer = await this.services.ask(
      'CART_KAFKA_UPSERT',
      { payload: { cart_creation } },
      { accept: 'confirmed', onFailure: 'quiet' },
    );
    this.tellRefusal(answer);
    return answer.ok || !!answer.failure.refusal;
  }

  /** Only a refusal is told. After a failed request the next change sends a new copy. */
  private tellRefusal(answer: Answer<undefined>): void {
    if (answer.ok || !answer.failure.refusal) return;
    const { message, failure } = answer;
    if (failure.refusal?.success !== 0)
      this.alerts.error((failure.status !== 200 && message) || unknownReason, briefly);
    else if (message) this.alerts.error(message, briefly);
  }

  private firstQuantity(product: ProductRecord): number {
    if (!this.store.is(...startsAtMinimum)) return 1;
    return Number(product.pricing?.raw?.minimumorderquantity) || 1;
  }

  /** Vospery's checkout deducts the discount, so its cart holds the price before it. */
  private beforeDiscount<Goods extends Pick<ProductRecord, 'pricing'>>(goods: Goods): Goods {
    const { full_price: price, discount_amount = 0 } = goods.pricing?.raw ?? {};
    if (!this.store.is('Vospery') || discount_amount <= 0) return goods;
    return { ...goods, pricing: { ...goods.pricing, raw: { ...goods.pricing?.raw, price } } };
  }
}

function lineOf(product: ProductRecord, quantity: number): CartItem {
  const cost = Number(product.pricing?.raw?.price) || 0;
  const category = product.categories?.[0];
  return {
    product_id: product.id,
    product_name: product.name,
    sku: product.sku,
    brand: asWritten(product.brand?.name),
    quantity,
    cost,
    sub_total: quantity * cost,
    // related goods are looked for by it, after a reload too
    category: asWritten(category ? category.categories : product.parentcategories?.[0]?.name),
    category_id: category ? category.id : '',
    subcart: product.subcart,
    price: product.price,
    image_source: product.assets?.[0]?.image_source,
  };
}
