import { Injectable, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { OrderSummaryInitialService } from '../../core/messages/event-buses';
import { LoaderService } from '../../core/messages/loader.service';
import { somethingBad } from '../../core/requests/failure.service';
import { Store } from '../../core/shop/store';
import { Destination } from '../delivery/checkout-shipping-api.service';
import { DeliveryChargeService } from '../delivery/delivery-charge.service';
import { ShipmentRateService } from '../delivery/shipment-rate.service';
import { OrderSummaryOrderService } from '../holders/order-summary-order.service';
import { CheckoutSettingsService } from '../settings/checkout-settings.service';
import { HandlingFee } from '../settings/shipping-settings';
import { DeliveryDiscount } from './discounts';
import { SummarySettings } from './summary-settings';

/**
 * What the steps of the checkout tell the summary. The amounts change at once; a recomputation then reads the
 * shop's settings afresh. Promotions and coupons need no message: they are read from the stored lines.
 */
@Injectable({ providedIn: 'root' })
export class OrderSummaryService {
  private readonly alerts = inject(AlertService);
  private readonly charges = inject(DeliveryChargeService);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly loader = inject(LoaderService);
  private readonly notices = inject(OrderSummaryInitialService);
  private readonly rates = inject(ShipmentRateService);
  private readonly repricing = inject(RepricingService).running;
  private readonly settings = inject(CheckoutSettingsService);
  private readonly store = inject(Store);
  private readonly summarySettings = inject(SummarySettings);

  private recomputing = false;
  private changedMeanwhile = false;
  private failed = false;

  /** An amount may still change. */
  readonly busy = computed(() => this.holder.running.busy() || this.repricing.busy());

  /** Opens a checkout with nothing chosen. It follows the cart for as long as the component lives that calls this. */
  start(): void {
    this.endDelivery();
    this.holder.empty();
    this.failed = false;
    this.updateProducts();
    this.notices.currentData.pipe(skip(1), takeUntilDestroyed()).subscribe(() => this.updateProducts());
    effect(() => {
      this.charges.weight();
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

  /** Decides the charge for a confirmed address. It tells its own failure, and lowers the loader however it ends. */
  async deliveryCharges(destination: Destination): Promise<void> {
    await this.charges.decide(destination);
    this.lowerLoader();
    this.updateProducts();
  }

  /** The customer picks the order up. */
  removeShipping(): void {
    this.endDelivery();
    this.rates.forgetCosts();
    this.updateProducts();
  }

  /** Recomputes, one run at a time, and once more if it is asked for meanwhile. */
  updateProducts(): void {
    this.changedMeanwhile = true;
    if (!this.recomputing) void this.holder.running.add(this.updateAmounts());
  }

  /** Makes payment wait for a step's own work that ends in a changed amount, such as a coupon or a discount request. */
  waitFor<T>(work: Promise<T>): Promise<T> {
    return this.holder.running.add(work);
  }

  /**
   * Waits for every re-pricing, charge decision and recomputation, and tries once more what has failed.
   * False when the amounts must not be charged: the settings cannot be read, or a delivery has no price at all.
   */
  async settled(): Promise<boolean> {
    await this.quiet();
    if (this.failed || !this.holder.totals() || this.lacksPromotion()) this.updateProducts();
    this.charges.retry();
    this.rates.retry();
    await this.quiet();
    const unpriced = !this.holder.terms().charge && !this.holder.freeShipping();
    return !this.failed && !(unpriced && (this.charges.failed() || this.rates.failed()));
  }

  private async quiet(): Promise<void> {
    for (this.charges.follow(); this.busy(); this.charges.follow()) {
      await Promise.all([this.holder.running.ended(), this.repricing.ended()]);
    }
  }

  private async updateAmounts(): Promise<void> {
    this.recomputing = true;
    while (this.changedMeanwhile) {
      this.changedMeanwhile = false;
      const read = await this.readSettings();
      // without any settings there is no total, and the customer should hear why, once
      if (!read && !this.failed && !this.holder.totals()) this.alerts.error(somethingBad, briefly);
      this.failed = !read;
      this.lowerLoader();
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
    this.charges.end();
    this.rates.end();
  }

  /** A payment keeps its own until it has ended. */
  private lowerLoader(): void {
    if (this.loader.textMsg() !== 'Payment') this.loader.emitComplete();
  }
}
