import { Injectable, inject } from '@angular/core';
import { Point } from '../../core/maps/point';
import { Latest } from '../../core/requests/latest';
import { CustomerData } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, text } from '../../core/records/shapes';
import { CustomerAddressRecord } from '../../customer/addresses/customer-address';
import { CustomerAddressesService } from '../../customer/addresses/customer-addresses.service';
import { OrderStatusValue } from '../record/order-record';
import { RegistrationOfferApiService } from './registration-offer-api.service';
import { RegistrationOfferInitiationService } from './registration-offer-initiation.service';
import { RegistrationOfferOrderService } from './registration-offer-order.service';
import { SampleOrder } from './sample-order';

/** The customer who has just registered. */
export type SampleCustomer = Pick<CustomerData, 'userid' | 'userName' | 'type' | 'mobileNo'>;

/** Prepares and sends the order for an offer. It raises no alert: its callers tell the customer. */
@Injectable({ providedIn: 'root' })
export class RegistrationOfferInitiationApiService {
  private readonly addresses = inject(CustomerAddressesService);
  private readonly initiation = inject(RegistrationOfferInitiationService);
  private readonly offer = inject(RegistrationOfferApiService);
  private readonly orders = inject(RegistrationOfferOrderService);
  private readonly services = inject(ServiceRequests);

  private readonly preparations = new Latest();

  /** Whether the point lies within the outlet's radius, if it keeps to one; nothing when that cannot be told. */
  async isDeliverable(point?: Point): Promise<boolean | undefined> {
    const outlet = await this.offer.getOutletDetails();
    if (!outlet) return undefined;
    const radius = outlet.distance_radius ?? 0;
    if (!outlet.enable_distance_radius || radius <= 0) return true;
    const distance = this.orders.distance(outlet, point ?? {});
    return distance === undefined ? undefined : distance <= radius;
  }

  /**
   * Prepares the order, and keeps the address only if that succeeds. Resolves with false after a failure, and with
   * nothing when `dropPreparation` was called meanwhile.
   */
  async setOrderDetails(address: CustomerAddressRecord): Promise<boolean | undefined> {
    const prepared = await this.preparations.of(this.prepare(address).then((order) => ({ order })));
    if (!prepared?.order) return prepared && false;
    this.initiation.orderObj.set(prepared.order);
    this.offer.selectedAddress.set(address);
    return true;
  }

  dropPreparation(): void {
    this.preparations.void();
  }

  /** Sends the prepared order as plain JSON and gives its number. After a failure, which gives "", it is still there. */
  async initiateSampleOrder(customer: SampleCustomer): Promise<string> {
    const prepared = this.initiation.orderObj();
    if (!prepared) return '';
    const new_value: OrderStatusValue = { status: prepared.status, system_label: prepared.system_label };
    const old_value: OrderStatusValue = { status: '', system_label: '' };
    const answer = await this.services.ask(
      'ORDER_UPDATION',
      { payload: { order: setCustomerDetails(prepared, customer), new_value, old_value }, find: { id: '' } },
      { read: firstOf(fields({ order_number: text })), onFailure: 'log' },
    );
    if (!answer.ok) return '';
    this.offer.clearFreeSample();
    return answer.data?.order_number ?? '';
  }

  /** Puts the sample's address into the new customer's address book. A failure is not reported. */
  addAddress(customer_id: number): void {
    const address = this.offer.selectedAddress();
    if (address) void this.addresses.create({ ...address, customer_id });
  }

  private async prepare(address: CustomerAddressRecord): Promise<SampleOrder | undefined> {
    const [products, outlet] = await Promise.all([this.offer.productDetails(), this.offer.getOutletDetails()]);
    if (!products.length || !outlet) return undefined;
    return this.orders.orderFor({
      products,
      items: this.offer.registrationOffer().product_ids.length,
      outlet,
      address,
    });
  }
}

function setCustomerDetails(
  order: SampleOrder,
  { userid, userName = '', type, mobileNo = '' }: SampleCustomer,
): SampleOrder {
  return {
    ...order,
    customer_id: userid,
    customer: {
      customer_id: userid,
      customer_name: userName,
      customer_type: type,
      phone_number: mobileNo,
      is_email_opt_in: false,
    },
  };
}
