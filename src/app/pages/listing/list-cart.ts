import { Injectable, inject, signal } from '@angular/core';
import { CartLines, QuantityIntent } from '../../cart/cart-lines.service';
import { isSoldOut } from '../../cart/goes-into-cart';
import { listingQuantities } from '../../cart/quantities/listing-quantities';
import { CardKind, QuantityRule, ruleFor } from '../../cart/quantities/quantity-rules';
import { AppService } from '../../core/requests/app.service';
import { CartItem, OptionRecord, ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { windowUpTo } from '../../ui/window-width';

/** What the cards do with the cart, by the rules that the shop has for its listing. */
@Injectable()
export class ListCart {
  private readonly app = inject(AppService);
  private readonly guests = inject(GuestGateService);
  private readonly lines = inject(CartLines);
  private readonly narrow = windowUpTo(768);
  private readonly store = inject(Store);
  private readonly adding = signal<readonly number[]>([]);

  linesOf(id: number | undefined): CartItem[] {
    return this.app.cartProducts.results().filter(({ product_id }) => product_id === id);
  }

  /** The cards say so in place of their buttons. Some shops' cards sell the goods all the same. */
  isSoldOut(product: ProductRecord): boolean {
    return isSoldOut(product, this.store) && !this.rule(false).ignoresStock;
  }

  /** The add of this product or variant still waits for an answer. */
  isAdding(id: number | undefined): boolean {
    return this.adding().some((waiting) => waiting === id);
  }

  /** Resolves with whether the product is now in the cart. */
  addToCart(product: ProductRecord): Promise<boolean> {
    return this.once(product.id, () => this.lines.add(product, this.rule(false)));
  }

  /** Adds an option, or a colour or type of one, by its own id. Resolves with whether it is now in the cart. */
  async addVariant(id: number, variant: OptionRecord): Promise<boolean> {
    if (!this.guests.mayPass({ shops: ['Dunmerrow'], queryParams: { forLogin: '' }, notice: false })) return false;
    return this.once(id, () => this.lines.addVariant(id, { ...this.rule(true), beside: variant }));
  }

  /**
   * `goods` are those whose price the card tells, if it tells one. Some shops have other rules for the lines of a card
   * that sells `options`.
   */
  change(
    line: CartItem,
    intent: QuantityIntent,
    { goods, options = false }: { goods?: ProductRecord | OptionRecord; options?: boolean } = {},
  ): void {
    // Salvinth's cards tell the price of the line
    const beside = this.store.is('Salvinth') ? undefined : goods;
    void this.lines.changeQuantity(line, intent, { ...this.rule(options), beside });
  }

  private rule(options: boolean): QuantityRule {
    const kinds: CardKind[] = options ? ['options'] : [];
    if (this.narrow()) kinds.push('narrow');
    return ruleFor(listingQuantities, this.store.title, ...kinds);
  }

  /** A second press on the same goods does nothing while the first runs; other cards stay usable. */
  private async once(id: number, add: () => Promise<unknown>): Promise<boolean> {
    if (this.isAdding(id)) return false;
    this.adding.update((ids) => [...ids, id]);
    try {
      return !!(await add());
    } finally {
      this.adding.update((ids) => ids.filter((waiting) => waiting !== id));
    }
  }
}
