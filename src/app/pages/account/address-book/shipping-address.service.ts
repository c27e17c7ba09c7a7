import { Injectable, inject } from '@angular/core';
import { EventBus } from '../../../core/messages/event-bus';
import { Read, fields, flag, number, text } from '../../../core/records/shapes';
import { LocalService } from '../../../core/storage/local.service';
import { AccountHolder } from '../../../customer/account-holder';
import { SavedAddress, savedAddressShape } from '../../../customer/addresses/customer-address';

const outletShape = fields({
  name: text,
  longitude: number,
  latitude: number,
  enable_distance_radius: flag,
  distance_radius: number,
});

export type OutletLocation = Read<typeof outletShape>;

/** What the address book has in storage. It is also a bus, on which nothing in the app publishes. */
@Injectable({ providedIn: 'root' })
export class ShippingAddressService extends EventBus<string> {
  private readonly holder = inject(AccountHolder);
  private readonly storage = inject(LocalService);

  getOutLetData(): OutletLocation {
    return this.storage.record('SlectedRestaurent', outletShape) ?? {};
  }

  /** The customer's id; 0 when nobody is signed in. */
  getCustomerData(): number {
    return this.holder.id() ?? 0;
  }

  /** Stores the choice that a host has confirmed. */
  setSelectedAddress1(address: SavedAddress): void {
    this.storage.set('addressTab', JSON.stringify(address));
  }

  /** Never that of another customer. */
  getSelectedAddress(): SavedAddress | undefined {
    const address = this.storage.record('addressTab', savedAddressShape);
    return address?.customer_id === this.getCustomerData() ? address : undefined;
  }
}
