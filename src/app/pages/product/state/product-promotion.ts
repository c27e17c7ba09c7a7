import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CartLines } from '../../../cart/cart-lines.service';
import { PromotionReply } from '../../../cart/promotions/promotions';
import { Pricing, RepricingService } from '../../../cart/promotions/repricing.service';
import { ProductDetailsService } from '../../../core/messages/event-buses';
import { AppService } from '../../../core/requests/app.service';
import { CartItem } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { ProductChoice } from './product-choice';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';

/** A promotion, and the line as it stood when it was given. */
export interface GivenPromotion {
  readonly asked: CartItem;
  readonly reply: PromotionReply;
}

/** Keeps the promotion of the product's cart line current, and remembers what the service has said of it. */
@Injectable()
export class ProductPromotion {
  private readonly app = inject(AppService);
  private readonly cart = inject(CartLines);
  private readonly choice = inject(ProductChoice);
  private readonly facts = inject(ProductFacts);
  private readonly page = inject(ProductDetailsPage);
  private readonly repricing = inject(RepricingService);

  /** One for each line; it goes with its line. */
  private readonly given = linkedSignal<readonly number[], readonly GivenPromotion[]>({
    source: this.app.productIdinCart,
    computation: (ids, old) => old?.value.filter(({ asked }) => ids.includes(asked.product_id)) ?? [],
  });
  private readonly line = computed(() =>
    this.cart.lineOf(this.facts.showSize() ? this.choice.flagged()?.id : this.page.newId()),
  );

  /** The kinds of promotion that this product has been given; none is ever taken back. */
  readonly promotionTypes = linkedSignal<number | undefined, readonly string[]>({
    source: this.page.newId,
    computation: () => [],
  });
  /** The promotion of the shown line. It stays while the next one is loading, so that the page does not jump. */
  readonly shown = computed(() => {
    const line = this.line();
    const given = this.given().find(({ asked }) => asked.product_id === line?.product_id);
    if (!line || !given) return undefined;
    const current = Number(given.asked.quantity) === Number(line.quantity);
    return current || this.repricing.isPending(line.product_id) ? given : undefined;
  });

  constructor() {
    this.repricing.answered.pipe(takeUntilDestroyed()).subscribe((pricing) => this.remember(pricing));
    if (inject(Store).is('Salvinth'))
      this.page.bothLoaded.pipe(takeUntilDestroyed()).subscribe(() => this.refresh(this.line()));
    const bus = inject(ProductDetailsService);
    bus.clearEvent();
    bus.currentData.pipe(takeUntilDestroyed()).subscribe((notice) => {
      if (!notice || notice.name !== 'removeCart' || !this.page.newProductDetails()) return;
      const chosen = this.facts.showSize() ? this.choice.chosen()?.option?.id : this.page.newId();
      this.refresh(this.cart.lineOf(chosen));
    });
  }

  private refresh(line: CartItem | undefined): void {
    if (line) void this.repricing.refresh(line, { service: 'QUANTITY_PROMOTION' });
  }

  private remember({ asked, reply }: Pricing): void {
    const others = this.given().filter((given) => given.asked.product_id !== asked.product_id);
    this.given.set(reply ? [...others, { asked, reply }] : others);
    const own = [this.page.newId(), ...this.facts.variants().map(({ id }) => id)].includes(asked.product_id);
    if (own) this.promotionTypes.update((types) => [...new Set([...types, ...(reply?.promotion_type ?? [])])]);
  }
}
