import { Injectable, inject } from '@angular/core';
import { CartLines, QuantityIntent } from '../../cart/cart-lines.service';
import { listingQuantities } from '../../cart/quantities/listing-quantities';
import { CardKind, QuantityRule, ruleFor } from '../../cart/quantities/quantity-rules';
import { AppService } from '../../core/requests/app.service';
import { CartItem, ProductRecord } from '../../core/requests/records';
import { Store } from '../../core/shop/store';
import { windowUpTo } from '../../ui/window-width';

/** What the cards do with the cart, by the rules that the shop has for its listing. */
@Injectable()
export class ListCart {
  private readonly app = inject(AppService);
  private readonly lines = inject(CartLines);
  private readonly narrow = windowUpTo(768);
  private readonly store = inject(Store);

  private get rule(): QuantityRule {
    const kinds: CardKind[] = this.narrow() ? ['narrow'] : [];
    return ruleFor(listingQuantities, this.store.title, ...kinds);
  }

  linesOf(id: number): CartItem[] {
    return this.app.cartProducts.results().filter(({ product_id }) => product_id === id);
  }

  addToCart(product: ProductRecord): void {
    void this.lines.add(product, this.rule);
  }

  change(line: CartItem, intent: QuantityIntent): void {
    void this.lines.changeQuantity(line, intent, this.rule);
  }
}
