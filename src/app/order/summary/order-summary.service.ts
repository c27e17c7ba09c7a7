import { DestroyRef, Injectable, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { OrderSummaryInitialService } from '../../core/messages/event-buses';
import { FailureService, somethingBad } from '../../core/requests/failure.service';
import { Store } from '../../core/shop/store';
import { Destination } from '../delivery/checkout-shipping-api.service';
import { DeliveryChargeService } from '../delivery/delivery-charge.service';
import { ShipmentRateService } from '../delivery/shipment-rate.service';
import { CheckoutDeliveryOrderService } from '../delivery/checkout-delivery-order.service';
import { CheckoutShippingOrderService } from '../delivery/checkout-shipping-order.service';
import { OrderCondition, OrderObstacle } from '../state/order-obstacle';
import { OrderParts } from '../state/order-parts';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { CheckoutSettingsService } from '../settings/checkout-settings.service';
import { HandlingFee } from '../settings/shipping-settings';
import { DeliveryDiscount } from '../totals/discounts';
import { SummarySettings } from '../settings/summary-settings';

/**
 * Takes what the customer chooses in the checkout's steps. The amounts change at once; a recomputation then reads the
 * shop's settings again. Promotions and coupons need no call: they are read from the stored lines.
 */
@Injectable({ providedIn: 'root' })
export class OrderSummaryService {
  private readonly addresses = inject(CheckoutShippingOrderService);
  private readonly charges = inject(DeliveryChargeService);
  private readonly delivery = inject(CheckoutDeliveryOrderService);
  private readonly failures = inject(FailureService);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly notices = inject(OrderSummaryInitialService);
  private readonly rates = inject(ShipmentRateService);
  private readonly repricing = inject(RepricingService);
  private readonly settings = inject(CheckoutSettingsService);
  private readonly store = inject(Store);
  private readonly summarySettings = inject(SummarySettings);

  /** The latest destination that was to be priced. Prices for older ones are ignored. */
  private readonly newest = inject(OrderParts).hold<Destination | undefined>(undefined);
  private conditions: readonly OrderCondition[] = [this.charges, { retry: () => this.repricing.askOwed() }];
  private recomputing = false;
  private changedMeanwhile = false;
  private failed = false;

  /** An amount may still change. */
  readonly busy = computed(() => this.holder.running.busy() || this.repricing.running.busy());

  /** Opens a checkout with nothing chosen. It follows the cart until the calling component is destroyed. */
  start(): void {
    this.endDelivery();
    this.delivery.empty();
    this.holder.empty();
    this.failed = false;
    this.repricing.askOwed();
    this.updateProducts();
    this.notices.currentData.pipe(skip(1), takeUntilDestroyed()).subscribe(() => this.updateProducts());
    effect(() => {
      this.charges.load();
      this.holder.freeShipping();
      untracked(() => this.charges.follow());
    });
  }

  handlingFee(handlingFee: HandlingFee): void {
    this.holder.change({ handlingFee });
    this.updateProducts();
  }

  discount(discount: DeliveryDiscount): void {
    this.holder.change({ discount });
    this.updateProducts();
  }

  /** Ends the delivery-time discount alone. */
  removeDiscount(): void {
    this.holder.change({ discount: undefined });
    this.updateProducts();
  }

  /**
   * Prices a delivery, and puts it in force if that has succeeded and it still `stands`; until then the one before does.
   * True when it is in force; the reason when it cannot be priced; nothing when a newer choice has followed.
   */
  deliveryCharges(destination: Destination, stands: () => boolean): Promise<true | string | undefined> {
    this.newest.set(destination);
    return this.waitFor(
      this.charges.quote(destination).then((offer) => {
        if (this.newest() !== destination || !stands()) return undefined;
        if (typeof offer === 'string') return offer;
        this.charges.accept(offer);
        return true;
      }),
    );
  }

  /** The customer picks the order up: its address goes, and all that depended on it. */
  removeShipping(): void {
    this.endDelivery();
    this.rates.keep();
    this.updateProducts();
  }

  /** Recomputes, one run at a time, and once more if it is asked for meanwhile. */
  updateProducts(): void {
    this.changedMeanwhile = true;
    if (!this.recomputing) void this.holder.running.add(this.updateAmounts());
  }

  /** Makes payment wait for a step's own request that may change an amount, such as one for a coupon or a discount. */
  waitFor<T>(work: Promise<T>): Promise<T> {
    return this.holder.running.add(work);
  }

  /** Makes payment check this condition too, until the calling component is destroyed. */
  require(condition: OrderCondition): void {
    this.conditions = [condition, ...this.conditions];
    inject(DestroyRef).onDestroy(() => (this.conditions = this.conditions.filter((one) => one !== condition)));
  }

  /**
   * Waits for every re-pricing, charge decision and recomputation, and tries once more what has failed.
   * False when the amounts must not be charged: the settings cannot be read, or there is an `obstacle`.
   */
  async settled({ paying = false } = {}): Promise<boolean> {
    await this.quiet();
    if (this.failed || !this.holder.totals() || this.lacksPromotion()) this.updateProducts();
    for (const condition of this.conditions) condition.retry?.(paying);
    await this.quiet();
    return !this.failed && !this.obstacle();
  }

  /** What the customer has to do before the order can be paid. */
  obstacle(): OrderObstacle | undefined {
    for (const condition of this.conditions) {
      const obstacle = condition.obstacle?.();
      if (obstacle) return obstacle;
    }
    return undefined;
  }

  private async quiet(): Promise<void> {
    for (this.charges.follow(); this.busy(); this.charges.follow()) {
      await Promise.all([this.holder.running.ended(), this.repricing.running.ended()]);
    }
  }

  private async updateAmounts(): Promise<void> {
    this.recomputing = true;
    while (this.changedMeanwhile) {
      this.changedMeanwhile = false;
      const read = await this.readSettings();
      // without any settings there is no total, and the customer is told why, once
      if (!read && !this.failed && !this.holder.totals()) void this.failures.tell(somethingBad);
      this.failed = !read;
    }
    this.recomputing = false;
  }

  /** After a failure the amounts go on following the settings that were read last. */
  private async readSettings(): Promise<boolean> {
    const known = this.holder.settings();
    const [taxes, shipping = known, productlevelhandlingfee, discountValue] = await Promise.all([
      this.settings.getTaxes(),
      this.settings.getShippingSettings(),
      known ? known.productlevelhandlingfee : this.summarySettings.chargesPackageCost(),
      this.lacksPromotion() ? this.summarySettings.cartPromotion() : undefined,
    ]);
    if (discountValue !== undefined) this.holder.discountValue.set(discountValue);
    if (!taxes || !shipping || productlevelhandlingfee === undefined) return false;
    this.holder.settings.set({ ...shipping, ...taxes, productlevelhandlingfee });
    return true;
  }

  private lacksPromotion(): boolean {
    return this.store.is('Vindrakol') && this.holder.discountValue() === undefined;
  }

  private endDelivery(): void {
    this.newest.set(undefined);
    this.charges.end();
    this.addresses.empty();
  }
}
