import { Injectable, computed, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { somethingBad } from '../../core/requests/failure.service';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { OrderParts } from '../holders/order-parts';
import { OrderSummaryOrderService } from '../holders/order-summary-order.service';
import { CheckoutSettingsService, PricingSettings } from '../settings/checkout-settings.service';
import { ShippingSettings } from '../settings/shipping-settings';
import { excludesTax } from '../sums/order-sums';
import { chargedFor, flatRateMethod } from '../totals/delivery-row';
import { CarrierWord } from './carriers';
import { getTotalproductsWeight } from './cart-weight';
import { Carriage, CarriageSources, carriageBy, chargeFor } from './charge-rule';
import { CheckoutShippingApiService, Destination, Tariff } from './checkout-shipping-api.service';

export interface DeliveryChargeResult {
  readonly deliveryCharge: number;
  readonly deliveryTax: number;
  /** "Flat Rate", else the carrier's word. */
  readonly deliverType: string;
}

/** What the carrier itself asks for an order whose customer pays a fixed price. */
export interface LogisticsPrice {
  readonly logisticName: string;
  readonly logisticCharge: number;
}

/** The pricing of one destination, with what has been learnt about it so far. */
interface Decision {
  readonly destination: Destination;
  shipping?: ShippingSettings;
  tariff?: Tariff;
  /** Counts the attempts; only the newest one may change anything. */
  attempt: number;
  /** The weight of the newest attempt; none when delivery was free then. */
  weight?: number;
  /** The charge in force was made for this destination. */
  charged?: boolean;
  failed?: boolean;
  /** The customer has pressed for it and has not seen an outcome yet. */
  pressed: boolean;
}

const noLogistics: LogisticsPrice = { logisticName: '', logisticCharge: 0 };

/** Decides the delivery charge of the confirmed address, and keeps it right while the cart changes. */
@Injectable({ providedIn: 'root' })
export class DeliveryChargeService {
  private readonly alerts = inject(AlertService);
  private readonly api = inject(CheckoutShippingApiService);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly parts = inject(OrderParts);
  private readonly settings = inject(CheckoutSettingsService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  private readonly decision = this.parts.hold<Decision | undefined>(undefined);
  private readonly logistics = this.parts.hold<LogisticsPrice | undefined>(undefined);
  private readonly carrier = this.parts.hold<CarrierWord | ''>('');

  readonly weight = computed(() => getTotalproductsWeight(this.holder.cart()));
  readonly enableFixedShipping = computed(() => !!this.logistics());
  readonly selectedShippingMethod = computed(() => this.logistics() ?? noLogistics);
  /** The carrier, where the list of fixed prices is on and lacks the distance. */
  readonly selectedLogistics = this.carrier.asReadonly();

  /** What was asked for a former destination is dropped. A failure is told, and leaves the charge in force. */
  decide(destination: Destination): Promise<void> {
    const decision = { destination, attempt: 0, pressed: true };
    this.decision.set(decision);
    this.logistics.set(undefined);
    return this.attempt(decision);
  }

  /** Asks again if the weight has changed, or if a delivery that was free no longer is. */
  follow(): void {
    if (this.store.is('Vindrakol')) this.storage.set('VindrakolTotalWt', String(this.weight()));
    const decision = this.decision();
    if (decision && !this.holder.freeShipping() && decision.weight !== this.weight()) void this.attempt(decision);
  }

  failed(): boolean {
    return !!this.decision()?.failed;
  }

  retry(): void {
    const decision = this.decision();
    if (decision?.failed) void this.attempt(decision);
  }

  /** Nothing is delivered, so nothing is charged or asked until the next decision. */
  end(): void {
    this.decision.set(undefined);
    this.logistics.set(undefined);
    this.carrier.set('');
    this.holder.change({ charge: undefined, freeDelivery: undefined });
  }

  /** What a free delivery would have cost, for the order's books. Nothing when that cannot be found out. */
  async getDeliveryCharges(settings: PricingSettings): Promise<DeliveryChargeResult | undefined> {
    const decision = this.decision();
    const tariff = decision && (decision.tariff ?? (await this.api.getTariff(decision.destination.distance)));
    if (!decision || !tariff) return undefined;
    const sources = this.sources(decision.destination, settings);
    const { charge, quoteFailed } = await chargeFor(tariff, sources);
    if (!charge && quoteFailed) return undefined;
    if (tariff.fixedPrice !== undefined) await this.askLogistics(tariff, sources, () => this.decision() === decision);
    const flat = !!charge && 'flatRate' in charge;
    const deliveryCharge = chargedFor(this.holder.cart(), charge);
    const taxed = flat && excludesTax(settings.taxCalculationSettings.shipping_prices);
    const deliveryTax = taxed ? (deliveryCharge * settings.shippingTax.rate) / 100 : 0;
    return { deliveryCharge, deliveryTax, deliverType: flat ? flatRateMethod : tariff.carrier };
  }

  private attempt(decision: Decision): Promise<void> {
    const mine = ++decision.attempt;
    const counts = () => this.decision() === decision && decision.attempt === mine;
    decision.weight = this.weight();
    const ended = (priced: boolean) => {
      if (!counts()) return;
      if (!priced && decision.pressed) this.alerts.error(somethingBad, briefly);
      decision.failed = !priced;
      decision.pressed = false;
    };
    return this.holder.running.add(this.price(decision, counts).then(ended));
  }

  /** Whether all could be read that the charge depends on. */
  private async price(decision: Decision, counts: () => boolean): Promise<boolean> {
    const shipping = decision.shipping ?? (await this.settings.getShippingSettings());
    if (!shipping || !counts()) return false;
    const { free_shipping, delivery_details } = shipping.shippingMethods;
    const byAmount = free_shipping?.is_enabled && { minimumOrderAmount: free_shipping.min_order_amount ?? 0 };
    if (!decision.shipping) this.holder.change({ freeDelivery: byAmount || 'byProducts' });
    decision.shipping = shipping;
    if (this.holder.freeShipping()) {
      decision.weight = undefined;
      return true;
    }
    if (!byAmount && delivery_details?.display_name === 'No Delivery') {
      this.holder.change({ charge: { amount: 0 } });
      return true;
    }

    const tariff = decision.tariff ?? (await this.api.getTariff(decision.destination.distance));
    if (!tariff || !counts()) return false;
    if (!decision.tariff && !byAmount) this.note(tariff, decision.destination);
    decision.tariff = tariff;
    // these two go by the way alone
    if (decision.charged && !decision.failed && ['PICKDROP', 'DUNZO'].includes(tariff.carrier)) return true;

    decision.weight = this.weight();
    const sources = this.sources(decision.destination, shipping);
    const carriage = await chargeFor(tariff, { ...sources, ownCourier: byAmount ? undefined : this.api.ownCourier() });
    if (!counts() || !this.apply(carriage, decision)) return false;
    if (tariff.fixedPrice !== undefined) await this.askLogistics(tariff, sources, counts);
    return true;
  }

  private apply({ charge, quoteFailed }: Carriage, decision: Decision): boolean {
    if (!charge) return !quoteFailed;
    const cart = this.holder.cart();
    // Ostrevy's own rates stand where others charge the flat rate
    if ('flatRate' in charge && this.store.is('Ostrevy')) return true;
    const lowers = chargedFor(cart, charge) < chargedFor(cart, this.holder.terms().charge);
    if (quoteFailed && (decision.charged || lowers)) return false;
    this.holder.change({ charge });
    decision.charged = true;
    return true;
  }

  private async askLogistics({ carrier }: Tariff, sources: CarriageSources, counts: () => boolean): Promise<void> {
    const { charge } = await carriageBy(carrier, sources);
    const logisticName = charge && !('flatRate' in charge) ? carrier : flatRateMethod;
    if (counts()) this.logistics.set({ logisticName, logisticCharge: chargedFor(this.holder.cart(), charge) });
  }

  private sources(destination: Destination, { flatRate }: ShippingSettings): CarriageSources {
    return { flatRate, quote: (courier) => this.api.getQuote(courier, destination, this.weight()) };
  }

  private note({ carrier, fixedPrices, fixedPrice }: Tariff, { address }: Destination): void {
    if (!fixedPrices) this.storage.set('dunmerrowzip11', address.zipcode ?? '');
    else if (fixedPrice === undefined) this.carrier.set(carrier);
  }
}
