/*
 * Keeps three entries for an order through LocalService, each under a fixed key of its own: the
 * two addresses and the mark that they are the same. Writers turn their value into JSON text, and
 * readers pass the entry through a shape. No entry affects another, so clearing an order takes all
 * three removals.
 */
import { Injectable, inject } from '@angular/core';
import { flag } from '../../core/records/shapes';
import { LocalService } from '../../core/storage/local.service';
import { SavedAddress, savedAddressShape } from '../../customer/addresses/customer-address';

/** Stores an order's addresses, which `CheckoutShippingOrderService` holds in memory instead. Not used by the app. */
@Injectable({ providedIn: 'root' })
export class CheckoutShippingStorageService {
  private readonly storage = inject(LocalService);

  readonly setShippingAddress = (address: SavedAddress) =>
    this.storage.set('Shipping Address', JSON.stringify(address));
  readonly getShippingAddress = () => this.storage.record('Shipping Address', savedAddressShape);
  readonly removeShippingAddress = () => this.storage.remove('Shipping Address');

  /**
   * The mark false is written as text like true, so it does not remove the entry.
   */
  readonly setSameasBillingAddress = (same: boolean) => this.storage.set('SameAShipping', JSON.stringify(same));
  readonly getSameasBillingAddress = () => this.storage.record('SameAShipping', flag);
  readonly removeSameasBillingAddress = () => this.storage.remove('SameAShipping');

  readonly setBillingAddress = (address: SavedAddress) => this.storage.set('Billing Address', JSON.stringify(address));
  readonly getBillingAddress = () => this.storage.record('Billing Address', savedAddressShape);
  readonly removeBillingAddress = () => this.storage.remove('Billing Address');
}
