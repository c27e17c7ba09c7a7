import { Injectable, inject } from '@angular/core';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { HomeService } from '../core/messages/event-buses';
import { unknownReason } from '../core/requests/failure.service';
import { LocalService } from '../core/storage/local.service';
import { CartItem, ProductRecord, ResponseEnvelope } from '../core/requests/records';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';
import { CartStorage } from './cart-storage';
import { listsOf } from './sub-items/sub-items';

export interface AddOptions {
  quantity?: number;
  uploaded_images?: unknown[];
}

const startsAtMinimum: ShopTitle[] = ['Elstoven', 'Hestimor', 'Vindrakol', 'Harrowind', 'Yestrum', 'Dunmerrow'];

/**
 * The customer's cart: one line a product, kept in storage and mirrored in `AppService.cartProducts`.
 * The cart service gets a full copy after every change; the copy here is the one that counts.
 */
@Injectable({ providedIn: 'root' })
export class CartService {
  private readonly app = inject(AppService);
  private readonly stored = inject(CartStorage);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly alerts = inject(AlertService);
  private readonly home = inject(HomeService);

  url = '';

  getURL(address: string): void {
    this.url = address;
  }

  addToCart(product: ProductRecord, options?: AddOptions): void {
    const lines = this.stored.read<CartItem>() ?? [];
    const known = lines.some(({ product_id }) => product_id === product.id);
    this.stored.write(known ? lines : [...lines, this.newLine(product, options)]);
    this.refresh();
  }

  /** The line that `addToCart` makes of a product; not in the cart yet. */
  newLine(product: ProductRecord, options?: AddOptions): CartItem {
    const personalised = this.store.is('Yarrowin') ? options : undefined;
    const quantity = personalised ? (personalised.quantity ?? 1) : this.firstQuantity(product);
    const line: CartItem = {
      ...lineOf(product, quantity),
      product_subname: product.subname,
      subquantity: product.quantity,
      size: product.size,
      product: { ...product },
      uploaded_images: personalised?.uploaded_images,
    };
    if (!this.store.is('Trelmont') || line.subcart) return line;
    // Its pages show sub-items only: a product bought without a choice is its own only one.
    return { ...line, ...listsOf([{ name: product.name ?? '', count: quantity, price: Number(line.cost) }]) };
  }

  /** Adds a product with chosen sub-items, or replaces the sub-items of its line. */
  addToCartSub(product: ProductRecord): void {
    const { subcart, price, subquantity } = product;
    const count = (subquantity ?? []).reduce<number>((sum, quantity) => sum + (Number(quantity) || 0), 0);
    const lines = this.stored.read<CartItem>() ?? [];
    const known = lines.find(({ product_id }) => product_id === product.id);
    if (known) Object.assign(known, { subcart, price, subquantity });
    else lines.push({ ...lineOf(product, count), subquantity, options: product.size });
    this.stored.write(lines);
    this.refresh();
  }

  /** The cart as it is stored, now also the copy in memory: another window may have changed it since. */
  lines(): CartItem[] {
    return (this.app.cartProducts.results = this.stored.read<CartItem>() ?? []);
  }

  updateCartItem(lines: CartItem[]): void {
    this.stored.write(lines);
    this.app.cartProducts.results = lines;
    this.home.updateAdminFormEvent('cartUpdate');
    this.recount();
  }

  /** The number on the cart badge. */
  totalCartItems(): number {
    const stored = this.stored.read<CartItem>();
    if (!stored) return 0;
    const option = this.storage.get('cart_icon_option');
    const lines = this.app.cartProducts.results;
    if (option === 'Show Total Quantity') return sum(stored, ({ quantity }) => Number(quantity));
    if (this.store.is('Trelmont')) return sum(lines, ({ subcart }) => subcart?.length ?? 0);
    return lines.length;
  }

  clearCart(): void {
    this.storage.remove('cart');
    this.app.totalCartItems = 0;
    this.calculateSubTotal();
  }

  calculateSubTotal(): void {
    this.app.cartSubTotal = subTotal(this.stored.read<CartItem>() ?? []);
  }

  /** Shows the stored cart as it is, without sending it. */
  showStored(): void {
    this.lines();
    this.app.totalCartItems = this.totalCartItems();
    this.calculateSubTotal();
    this.markLines();
  }

  /** Marks what is in the cart and sends a copy to the cart service; an empty cart is not sent. */
  updateCartDetails(): void {
    const lines = this.stored.read<CartItem>();
    const cart_creation =
      lines &&
      this.stored.copyOf(
        lines,
        sum(lines, ({ quantity }) => Number(quantity)),
        subTotal(lines),
      );
    if (!cart_creation) return;
    this.markLines();
    if (!this.app.cartProducts.results.length) return;
    this.app
      .sendCartDetails(this.app.envelope({ payload: { cart_creation } }))
      .then((reply) => this.tellRefusal(reply))
      .catch(() => undefined);
  }

  private markLines(): void {
    const lines = this.app.cartProducts.results;
    this.app.productIdinCart = lines.map(({ product_id }) => product_id);
    if (this.store.is('Trelmont')) {
      this.app.subProductinCart = [...new Set(lines.flatMap(({ subcart }) => subcart ?? []))];
    }
  }

  private tellRefusal({ success, status_code, message }: ResponseEnvelope): void {
    if (success === 1 && status_code === 200) return;
    if (success === 0) {
      if (message) this.alerts.error(message);
    } else {
      this.alerts.error((status_code !== 200 && message) || unknownReason);
    }
  }

  private firstQuantity(product: ProductRecord): number {
    if (!this.store.is(...startsAtMinimum)) return 1;
    return Number(product.pricing?.raw?.minimumorderquantity) || 1;
  }

  private refresh(): void {
    this.lines();
    this.recount();
  }

  private recount(): void {
    this.app.totalCartItems = this.totalCartItems();
    this.calculateSubTotal();
    this.updateCartDetails();
  }
}

function lineOf(product: ProductRecord, quantity: number): CartItem {
  const cost = Number(product.pricing?.raw?.price) || 0;
  const category = product.categories?.[0];
  return {
    product_id: product.id,
    product_name: product.name,
    sku: product.sku,
    brand: product.brand?.name,
    quantity,
    cost,
    sub_total: quantity * cost,
    category: category ? category.categories : product.parentcategories?.[0]?.name,
    category_id: category ? category.id : '',
    subcart: product.subcart,
    price: product.price,
    image_source: product.assets?.[0]?.image_source,
  };
}

function sum<T>(items: readonly T[], amount: (item: T) => number): number {
  return items.reduce((total, item) => total + (amount(item) || 0), 0);
}

function subTotal(lines: readonly CartItem[]): number {
  return sum(lines, ({ cost, quantity }) => Number(cost) * Number(quantity));
}
