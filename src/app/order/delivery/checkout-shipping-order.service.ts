import { Injectable, computed, inject } from '@angular/core';
import { CustomerAddressRecord } from '../../customer/addresses/customer-address';
import { emptyAddress } from '../record/empty-order';
import { OrderAddress, OrderRecord } from '../record/order-record';
import { OrderParts } from '../state/order-parts';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';

/** An empty address, or a saved one whole, as the address service gave it. */
export type HeldAddress = OrderAddress | CustomerAddressRecord;

const copyFields =
  'location flat_no landmark city state country zipcode mobile email full_name latitude longitude same_address';

const emptyCopy = (prefix: string) => Object.fromEntries(copyFields.split(' ').map((field) => [prefix + field, '']));

const noShippingAddress = { ...emptyAddress, gst_details: emptyCopy('gst_'), billing_address: emptyCopy('billing_') };

const noDistributors: OrderRecord['distributor_details'] = { distributors: null, district: null };

/** Holds the addresses that the customer has confirmed, and what follows from them. */
@Injectable({ providedIn: 'root' })
export class CheckoutShippingOrderService {
  private readonly parts = inject(OrderParts);
  private readonly summary = inject(OrderSummaryOrderService);
  private readonly shipping = this.parts.hold<HeldAddress>(noShippingAddress);
  private readonly billing = this.parts.hold<HeldAddress>(emptyAddress);

  /** Dristafel's distributors for the district of the address. */
  readonly distributorDetails = this.parts.hold(noDistributors);
  readonly shippingAddress = this.shipping.asReadonly();
  readonly billingAddress = this.billing.asReadonly();
  /** The name and amount of the current delivery charge. Not used by the app. */
  readonly shippingMethodObj = computed(() => {
    const totals = this.summary.orderObj();
    return { name: totals?.shippingMethodName ?? '', delivery_charge: totals?.shippingCharges ?? 0 };
  });

  setShippingandBillingAddress(address: CustomerAddressRecord, sameAsShipping: boolean, billingEnabled: boolean): void {
    this.shipping.set(address);
    this.billing.set(sameAsShipping && billingEnabled ? address : emptyAddress);
  }

  empty(): void {
    this.shipping.set(noShippingAddress);
    this.billing.set(emptyAddress);
    this.distributorDetails.set(noDistributors);
  }

  /** Without an address the order has no billing address. */
  setBillingAddress(address?: CustomerAddressRecord): void {
    this.billing.set(address ?? emptyAddress);
  }
}
