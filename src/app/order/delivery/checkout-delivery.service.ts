/*
 * Fetches what a customer can choose from in the delivery step, from outlets and fees to time
 * windows and slot discounts, and turns the replies into the form that step uses. The methods do
 * not depend on each other and keep no results here, so they can be called in any order. Undefined
 * stands for a load that gave nothing usable, while an empty list or an object without a discount
 * is a valid answer; callers have to keep the two apart.
 */
import { Injectable, inject } from '@angular/core';
import { TimeWindow, timeWindowShape } from '../../cart/hours/time-windows';
import { OutletLoader, OutletRecord } from '../../catalogue/outlet-loader';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, listOf, number, text } from '../../core/records/shapes';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { CheckoutSettingsService } from '../settings/checkout-settings.service';
import { HandlingFee, handlingFeeOf } from '../settings/shipping-settings';
import { DeliveryDiscount } from '../totals/discounts';

/** The ways in which an order can reach its customer, each with its fee. */
export interface DeliveryModeOptions {
  readonly enableDelivery: boolean;
  readonly deliveryDisplayName: string;
  readonly enablePickinStore: boolean;
  readonly pickinStoreDisplayName: string;
  readonly handlingFee: { readonly delivery: HandlingFee; readonly pickinstore: HandlingFee };
}

const timingsShape = fields({ delivery_acceptance_timing: listOf(timeWindowShape) });
const discountShape = fields({
  discount_percentage: number,
  discount_amount: number,
  congratulations_banner_message: text,
  promotion_type: text,
});

/** Loads what the delivery step offers. What cannot be read gives nothing; the caller tells the customer. */
@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryService {
  private readonly outlets = inject(OutletLoader);
  private readonly services = inject(ServiceRequests);
  private readonly settings = inject(CheckoutSettingsService);
  private readonly summary = inject(OrderSummaryOrderService);

  getOutletData(): Promise<OutletRecord[] | undefined> {
    // A rejected load ends here as undefined, so the caller needs no catch of its own.
    return this.outlets.load().catch(() => undefined);
  }

  async getHandlingFeeInfo(): Promise<DeliveryModeOptions | undefined> {
    // Settings that the order summary already holds spare a request; the settings service is asked
    // only when there are none.
    const settings = this.summary.settings() ?? (await this.settings.getShippingSettings());
    if (!settings) return undefined;
    const { delivery_details, flat_rate, pickup_in_store: pickUp } = settings.shippingMethods;
    // The defaults differ: without delivery details delivery stays on, while pickup needs an
    // explicit is_enabled and otherwise gets a blank name.
    return {
      enableDelivery: !delivery_details?.no_deliveries_only_pickup,
      deliveryDisplayName: delivery_details?.display_name ?? '',
      enablePickinStore: !!pickUp?.is_enabled,
      pickinStoreDisplayName: (pickUp?.is_enabled && pickUp.display_name) || '',
      handlingFee: {
        delivery: handlingFeeOf(flat_rate?.handling_fees),
        pickinstore: handlingFeeOf(pickUp?.handling_fees),
      },
    };
  }

  /** The windows in which the shop delivers; none means at any time. */
  async getAcceptanceTimings(): Promise<readonly TimeWindow[] | undefined> {
    const answer = await this.services.ask('ACCEPTANCE_TIMINGS', {}, { read: firstOf(timingsShape), onFailure: 'log' });
    // A good answer without a record becomes an empty list, which lifts every time limit, so a
    // failure must stay undefined and not fall back to that list.
    return answer.ok ? (answer.data?.delivery_acceptance_timing ?? []) : undefined;
  }

  /** `hours` is the time from now until the slot starts. Where no discount applies, the answer has none. */
  async getDiscountData(
    date: string,
    timeSlot: string,
    hours: number,
  ): Promise<{ readonly discount?: DeliveryDiscount } | undefined> {
    // "11:30 am - 12:00 pm" is sent as "11:30:AM-12:00:PM"
    const deliver_time = timeSlot.replace(
      / (am|pm)( - )?/g,
      (_, half: string, to?: string) => `:${half.toUpperCase()}${to ? '-' : ''}`,
    );
    // The pattern knows only lower-case halves; a slot with "AM" or "PM" would pass through
    // unchanged.
    const extras = { find: {}, details: { deliver_date: date, deliver_time, hours } };
    const answer = await this.services.ask('GET_DISCOUNTS', { extras }, { read: discountShape, onFailure: 'log' });
    if (!answer.ok) return undefined;
    const found = answer.data ?? {};
    const words = { displayMsg: found.congratulations_banner_message ?? '', displayName: found.promotion_type ?? '' };
    const { discount_percentage: percentage, discount_amount: amount } = found;
    // A percentage wins over an amount, and 0 counts as absent: 10 and 50 give 10 as PERCENTAGE, 0
    // and 50 give 50 as FIXED AMOUNT, 0 and 0 give an empty object.
    if (percentage) return { discount: { discount: percentage, type: 'PERCENTAGE', ...words } };
    return amount ? { discount: { discount: amount, type: 'FIXED AMOUNT', ...words } } : {};
  }
}
