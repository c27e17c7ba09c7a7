import { Injectable, computed, inject } from '@angular/core';
import { pointIn } from '../../core/maps/point';
import { somethingBad } from '../../core/requests/failure.service';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { OrderObstacle } from '../state/order-obstacle';
import { OrderParts } from '../state/order-parts';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { CheckoutSettingsService, PricingSettings } from '../settings/checkout-settings.service';
import { ShippingSettings } from '../settings/shipping-settings';
import { excludesTax } from '../totals/order-sums';
import { FreeDelivery, chargedFor, flatRateMethod, isDeliveryFree } from '../totals/delivery-row';
import { contentsOf } from '../totals/priced-cart';
import { CarrierWord } from './carriers';
import { getTotalproductsWeight } from './cart-weight';
import { Carriage, CarriageSources, carriageBy, chargeFor } from './charge-rule';
import { CheckoutShippingApiService, Destination, Tariff } from './checkout-shipping-api.service';
import { SelectedOutlet, isSameOutlet } from './checkout-shipping.service';
import { ShipmentRateService } from './shipment-rate.service';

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

/** One destination, with what is known about its price. */
interface Decision {
  readonly destination: Destination;
  readonly shipping: ShippingSettings;
  readonly freeDelivery: FreeDelivery;
  tariff?: Tariff;
  /** The newest price request, the only one whose reply counts. It has no load while delivery is free. */
  asked: { readonly load?: string };
  /** Why the newest price could not be had. */
  failure?: string;
}

/** A destination with its price, for the cart as it was when it was asked. */
export interface DeliveryPrice extends Carriage {
  readonly decision: Decision;
}

const noLogistics: LogisticsPrice = { logisticName: '', logisticCharge: 0 };

/** Decides the delivery charge of the confirmed address, and keeps it right while the cart changes. */
@Injectable({ providedIn: 'root' })
export class DeliveryChargeService {
  private readonly api = inject(CheckoutShippingApiService);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly parts = inject(OrderParts);
  private readonly rates = inject(ShipmentRateService);
  private readonly settings = inject(CheckoutSettingsService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  private readonly decision = this.parts.hold<Decision | undefined>(undefined);
  private readonly logistics = this.parts.hold<LogisticsPrice | undefined>(undefined);
  private readonly carrier = this.parts.hold<CarrierWord | ''>('');

  readonly weight = computed(() => getTotalproductsWeight(this.holder.cart()));
  /** The part of the cart that a price depends on. */
  readonly load = computed(() =>
    this.store.is('Ostrevy') ? contentsOf(this.holder.cart().lines) : String(this.weight()),
  );
  readonly enableFixedShipping = computed(() => !!this.logistics());
  readonly selectedShippingMethod = computed(() => this.logistics() ?? noLogistics);
  /** The carrier, where the list of fixed prices is on and lacks the distance. */
  readonly selectedLogistics = this.carrier.asReadonly();

  /** Asks what a delivery costs, or gives the reason why it cannot be priced. Nothing changes until it is accepted. */
  async quote(destination: Destination): Promise<DeliveryPrice | string> {
    const shipping = await this.settings.getShippingSettings();
    if (!shipping) return somethingBad;
    const { free_shipping } = shipping.shippingMethods;
    const minimumOrderAmount = free_shipping?.min_order_amount ?? 0;
    const freeDelivery = free_shipping?.is_enabled ? { minimumOrderAmount } : 'byProducts';
    const free = isDeliveryFree(this.holder.cart(), { ...this.holder.terms(), freeDelivery });
    const decision: Decision = { destination, shipping, freeDelivery, asked: {} };
    if (free) return { decision };
    decision.asked = { load: this.load() };
    const carriage = await this.price(decision);
    return carriage.failed && !carriage.charge ? carriage.failed.reason || somethingBad : { decision, ...carriage };
  }

  /** Puts a price in force, and nothing of the destination before stays. */
  accept({ decision, charge, costs }: DeliveryPrice): void {
    const { destination, freeDelivery } = decision;
    this.decision.set(decision);
    this.logistics.set(undefined);
    this.storage.set('dunmerrowzip11', destination.address.zipcode ?? '');
    this.holder.change({ charge: undefined, freeDelivery, shipment: undefined });
    this.apply(decision, { charge, costs });
    // the cart may have changed while the price was on its way
    this.follow();
  }

  /** Asks again if the load has changed, or if a delivery that was free no longer is. */
  follow(): void {
    if (this.store.is('Vindrakol')) this.storage.set('VindrakolTotalWt', String(this.weight()));
    const decision = this.decision();
    if (!decision || this.holder.freeShipping()) return;
    const { load } = decision.asked;
    const goesByWay = load !== undefined && ['PICKDROP', 'DUNZO'].includes(decision.tariff?.carrier ?? '');
    if (load !== this.load() && !goesByWay) void this.askAgain(decision);
  }

  retry(): void {
    const decision = this.decision();
    if (decision?.failure) void this.askAgain(decision);
  }

  /** An address without any price. After a change of quantities the old charge stays until there is a new one. */
  obstacle(): OrderObstacle | undefined {
    const why = this.decision()?.failure;
    return why && !this.holder.terms().charge && !this.holder.freeShipping() ? { at: 'shipping', why } : undefined;
  }

  /** Nothing is delivered, so nothing is charged or asked until the next address is accepted. */
  end(): void {
    this.decision.set(undefined);
    this.logistics.set(undefined);
    this.carrier.set('');
    this.holder.change({ charge: undefined, freeDelivery: undefined, shipment: undefined });
  }

  /** Whether the delivery in force was priced from this outlet. */
  startsFrom(outlet: SelectedOutlet): boolean {
    const decision = this.decision();
    return !!decision && isSameOutlet(decision.destination.outlet, outlet);
  }

  /** What a free delivery would have cost, which the order records. Nothing when that cannot be found out. */
  async getDeliveryCharges(settings: PricingSettings): Promise<DeliveryChargeResult | undefined> {
    const decision = this.decision();
    const tariff = decision && (decision.tariff ?? (await this.api.getTariff(decision.destination.distance)));
    if (!decision || !tariff) return undefined;
    const sources = this.sources(decision, settings);
    const { charge, failed } = await chargeFor(tariff, sources);
    if (!charge && failed) return undefined;
    if (tariff.fixedPrice !== undefined) await this.askLogistics(decision, tariff);
    const flat = !!charge && 'flatRate' in charge;
    const deliveryCharge = chargedFor(this.holder.cart(), charge);
    const taxed = flat && excludesTax(settings.taxCalculationSettings.shipping_prices);
    const deliveryTax = taxed ? (deliveryCharge * settings.shippingTax.rate) / 100 : 0;
    return { deliveryCharge, deliveryTax, deliverType: flat ? flatRateMethod : tariff.carrier };
  }

  private askAgain(decision: Decision): Promise<void> {
    const asked = (decision.asked = { load: this.load() });
    return this.holder.running.add(
      this.price(decision).then((carriage) => {
        if (this.decision() === decision && decision.asked === asked) this.renew(decision, carriage);
      }),
    );
  }

  private renew(decision: Decision, carriage: Carriage): void {
    const { charge, failed } = carriage;
    decision.failure = failed && (this.holder.terms().charge || !charge) ? failed.reason || somethingBad : undefined;
    if (!decision.failure) this.apply(decision, carriage);
  }

  private apply(decision: Decision, { charge, costs }: Carriage): void {
    const { destination, tariff } = decision;
    if (charge) this.holder.change({ charge });
    if (destination.shipment) {
      this.holder.change({ shipment: { ...destination.shipment, ...costs } });
      this.rates.keep(destination.shipment, costs);
    }
    this.carrier.set(tariff?.fixedPrices && tariff.fixedPrice === undefined ? tariff.carrier : '');
    if (tariff?.fixedPrice !== undefined) void this.askLogistics(decision, tariff);
  }

  private async price(decision: Decision): Promise<Carriage> {
    const { destination, shipping, freeDelivery } = decision;
    const byProducts = freeDelivery === 'byProducts';
    if (byProducts && shipping.shippingMethods.delivery_details?.display_name === 'No Delivery')
      return { charge: { amount: 0 } };
    decision.tariff ??= await this.api.getTariff(destination.distance);
    if (!decision.tariff) return { failed: {} };
    if (decision.tariff.fixedPrices && !pointIn(destination.address)) return { failed: { reason: this.api.noPoint } };
    const ownCourier = this.api.ownCourier(!byProducts);
    return chargeFor(decision.tariff, { ...this.sources(decision, shipping), ownCourier });
  }

  /** What the carrier itself asks for an order at a fixed price. It is recorded, not charged. */
  private askLogistics(decision: Decision, { carrier }: Tariff): Promise<void> {
    const { asked } = decision;
    return this.holder.running.add(
      carriageBy(carrier, this.sources(decision, decision.shipping)).then(({ charge }) => {
        if (this.decision() !== decision || decision.asked !== asked) return;
        const logisticName = charge && !('flatRate' in charge) ? carrier : flatRateMethod;
        this.logistics.set({ logisticName, logisticCharge: chargedFor(this.holder.cart(), charge) });
      }),
    );
  }

  private sources({ destination }: Decision, { flatRate }: Pick<ShippingSettings, 'flatRate'>): CarriageSources {
    return { flatRate, quote: (courier) => this.api.getQuote(courier, destination, this.weight()) };
  }
}
