import { Injectable, computed, inject, signal } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { Running } from '../../core/requests/running';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { isDeliveryFree } from './delivery-row';
import { PricedCart, calculateSubTotal, itemCountOf } from './priced-cart';
import { SummaryNotes, Terms, TotalsSettings, totalsOf } from './totals';
import { OrderParts } from '../state/order-parts';

/**
 * Holds what the amounts are computed from, and computes them. They follow the stored cart by themselves.
 * The checkout's steps only read here; they make changes through `OrderSummaryService`.
 */
@Injectable({ providedIn: 'root' })
export class OrderSummaryOrderService {
  private readonly app = inject(AppService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  private readonly chosen = inject(OrderParts).hold<Terms>({});
  private readonly couponCode = this.storage.watch('couponCode');
  private readonly notes = computed<SummaryNotes>(() => {
    const { shipment_cost_with_insurance = 0, insurance_cost = 0, is_insured = null } = this.chosen().shipment ?? {};
    return { coupon_code: this.couponCode() ?? null, shipment_cost_with_insurance, insurance_cost, is_insured };
  });

  /** As last read; the order is filled with the same ones. */
  readonly settings = signal<TotalsSettings | undefined>(undefined);
  /** Vindrakol's promotion in percent, once it has been read. */
  readonly discountValue = signal<number | undefined>(undefined);
  /** Pending work that may still change an amount. */
  readonly running = new Running();

  readonly terms = computed<Terms>(() => ({ ...this.chosen(), discountValue: this.discountValue() }));
  readonly cart = computed<PricedCart>(() => ({
    shop: this.store.title,
    lines: this.app.cartProducts.results(),
    packages: this.app.cartPackages(),
  }));
  readonly subTotal = computed(() => calculateSubTotal(this.cart()));
  readonly itemCount = computed(() => itemCountOf(this.cart()));
  readonly freeShipping = computed(() => isDeliveryFree(this.cart(), this.terms()));

  /** This and the three below are missing until the settings have been read. */
  readonly totals = computed(() => {
    const settings = this.settings();
    return settings && totalsOf(this.cart(), this.terms(), settings, this.notes());
  });
  readonly orderObj = computed(() => this.totals()?.orderObj);
  readonly orderSummary = computed(() => this.totals()?.orderSummary);
  readonly orderTotal = computed(() => this.orderSummary()?.order_total_amount);

  /** A term that is given as `undefined` ends. */
  change(terms: Omit<Terms, 'discountValue'>): void {
    this.chosen.update((before) => ({ ...before, ...terms }));
  }

  empty(): void {
    this.chosen.set({});
    this.settings.set(undefined);
    this.discountValue.set(undefined);
  }
}
