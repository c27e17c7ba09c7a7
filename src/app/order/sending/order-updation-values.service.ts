import { Injectable, inject } from '@angular/core';
import { OutletLoader } from '../../catalogue/outlet-loader';
import { AppService } from '../../core/requests/app.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, listOf, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { Carriers, orderCarrierOf } from '../delivery/carriers';
import { DeliveryChargeResult, DeliveryChargeService } from '../delivery/delivery-charge.service';
import { CheckoutDeliveryOrderService } from '../delivery/checkout-delivery-order.service';
import { CheckoutOrderdetailsOrderService } from '../state/checkout-orderdetails-order.service';
import { CheckoutShippingOrderService } from '../delivery/checkout-shipping-order.service';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { PricingSettings } from '../settings/checkout-settings.service';
import { sumOf } from '../totals/order-sums';
import { flatRateMethod } from '../totals/delivery-row';
import { Totals } from '../totals/totals';
import { emptyDelivery } from '../record/empty-order';
import { Id } from '../record/id';
import { momentOf } from '../record/order-moment';
import { OrderLookUps, OrderStatuses } from './order-look-ups';
import { OrderDelivery, OrderRecord, OrderShipping } from '../record/order-record';
import { orderReviewOf } from './order-review';
import { OrderValues } from './order-values';

/** What an order records of the way that it is paid. */
export interface RecordedMethod {
  readonly title: string;
  readonly flowId: Id;
  /** The id of the shop's record of methods. */
  readonly methodId: Id;
}

/** An order that awaits payment, with the shop's words for the statuses that it may leave and take. */
export interface CompletedOrder {
  readonly order: OrderRecord;
  readonly statuses: OrderStatuses;
}

const bannerShape = fields({ eligible_banner_message: text });

/** Fills the record of an update from what the steps have left in the holders. */
@Injectable({ providedIn: 'root' })
export class OrderUpdationValuesService {
  private readonly addresses = inject(CheckoutShippingOrderService);
  private readonly app = inject(AppService);
  private readonly carriers = inject(Carriers);
  private readonly charges = inject(DeliveryChargeService);
  private readonly choice = inject(CheckoutDeliveryOrderService);
  private readonly lookUps = inject(OrderLookUps);
  private readonly notes = inject(CheckoutOrderdetailsOrderService);
  private readonly outlets = inject(OutletLoader);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryOrderService);
  private readonly values = inject(OrderValues);

  /** Lines, amounts and choices are read at one instant, after the last reply. Nothing when a look-up fails. */
  async getOrderUpdationObj(method: RecordedMethod): Promise<CompletedOrder | undefined> {
    const settings = this.summary.settings();
    if (!settings) return undefined;
    const [shop, delivery, status_flow, carrier, quote] = await Promise.all([
      this.values.lookUp(),
      this.getDelivery(method, settings),
      this.lookUps.statusFlow(method.flowId),
      // these two are only recorded: an order is sent without them too
      this.carriers.getShippingCarrier(),
      this.summary.freeShipping() ? this.charges.getDeliveryCharges(settings) : undefined,
    ]);
    const totals = this.summary.totals();
    if (!shop || !Object.keys(shop.statuses).length || !delivery || !status_flow || !totals) return undefined;

    const waived = totals.delivery.free ? quote : undefined;
    const base = this.values.orderOf('update', this.summary.cart(), settings, shop);
    const order: OrderRecord = {
      ...base,
      delivery,
      shipping: {
        ...base.shipping,
        ...this.getShippingDetails(totals, waived),
        shipping_carrier: orderCarrierOf(carrier ?? {}),
      },
      order_review: orderReviewOf(totals, settings, this.lookUps.taxRateId() ?? 0, waived),
      payment: { ...base.payment, status_flow, payment_method: method.title, payment_method_id: method.methodId },
      distributor_details: this.addresses.distributorDetails(),
    };
    return { order, statuses: shop.statuses };
  }

  /** The messages of the shop's promotions. Not used by the app. */
  async getPromotionBanner(): Promise<(string | undefined)[]> {
    const answer = await this.services.ask(
      'PROMOTIONS_BANNER',
      {},
      { read: listOf(bannerShape), accept: 'confirmed', onFailure: 'quiet' },
    );
    const messages = answer.ok ? answer.data.map((banner) => banner.eligible_banner_message) : [];
    return this.store.is('Salvinth', 'Yarrowin') ? messages : messages.slice(0, 1);
  }

  /** Where no step offers a choice, the current outlet delivers at once; "Pay in Store" means a pick-up. */
  private async getDelivery(
    { title }: RecordedMethod,
    { deliveryType }: PricingSettings,
  ): Promise<OrderDelivery | undefined> {
    const chosen = this.choice.deliveryObj();
    // Ostrevy asks for road or air with the address, after the delivery step has been saved
    const shipped = this.store.is('Ostrevy') && chosen.delivery_type !== 'PickUp In Store';
    const delivery_mode = this.summary.terms().shipment?.shipment_by ?? null;
    const mode = shipped && { delivery_mode };
    // "Now" is when the customer pays, not when they chose it
    const moment = !this.choice.selectedDateTime() && momentOf();
    if (chosen.delivery_type) return { ...emptyDelivery, ...chosen, ...mode, ...moment };
    const outlet = (await this.outlets.load({ id: Number(this.app.outletId()) || 1 }).catch(() => [])).at(0);
    return (
      outlet && {
        ...emptyDelivery,
        outlet_id: outlet.id ?? '',
        outlet_name: outlet.name ?? '',
        delivery_preferred_time: 'Now',
        delivery_type: title.toUpperCase() === 'PAY IN STORE' ? deliveryType.pickupin_store : deliveryType.delivery,
        delivery_mode,
      }
    );
  }

  private getShippingDetails({ delivery }: Totals, waived?: DeliveryChargeResult): Partial<OrderShipping> {
    const delivery_charge = waived?.deliveryCharge ?? delivery.amount;
    const fixed = this.charges.enableFixedShipping();
    const total_shipping_price = this.charges.selectedShippingMethod().logisticCharge;
    const pay_to_logistics = fixed ? sumOf(total_shipping_price, -delivery_charge) : 0;
    const name = waived?.deliverType === flatRateMethod ? flatRateMethod : delivery.method;
    return {
      shipping_address_count: 1,
      fixed_shippping_price: fixed,
      pay_to_logistics,
      free_shipping: delivery.free,
      shipping_addresses: [this.addresses.shippingAddress()],
      billing_address: this.addresses.billingAddress(),
      delivery_instructions: this.notes.deliveryInstructions(),
      shipping_method: { name, delivery_charge, pay_to_logistics, total_shipping_price },
      customer_comment: this.notes.deliveryNotes(),
    };
  }
}
