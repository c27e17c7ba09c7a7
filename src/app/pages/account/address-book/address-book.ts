import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { pointIn } from '../../../core/maps/point';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { FailureService, reasonOf } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { Failed } from '../../../core/requests/service-requests';
import {
  CustomerAddressRecord,
  SavedAddress,
  addressRecord,
  addressValues,
} from '../../../customer/addresses/customer-address';
import { CustomerAddressesService } from '../../../customer/addresses/customer-addresses.service';
import { ShippingAddressService } from './shipping-address.service';

/** "remove": the chosen address is being deleted. "pass" and "back" follow a host's own calls. */
export type AddressBookEvent = { readonly Type: 'Address'; readonly value: SavedAddress } | 'remove' | 'pass' | 'back';

/** Of a new address the service may not have told the id. */
export type KnownAddress = CustomerAddressRecord & { readonly id?: number };

const firstPage = { pagination: true, paginationDetails: { limit: 0, pageSize: 10 } };

/** The signed-in customer's saved addresses and the chosen one. Nothing is sent once that customer has gone. */
@Injectable()
export class AddressBook {
  private readonly addresses = inject(CustomerAddressesService);
  private readonly alerts = inject(AlertService);
  private readonly failures = inject(FailureService);
  private readonly stored = inject(ShippingAddressService);
  private readonly loads = new Latest();
  private readonly customerId = this.stored.getCustomerData();

  readonly events = new Subject<AddressBookEvent>();
  /** Nothing until the list has arrived. */
  readonly availableSavedAddress = signal<readonly SavedAddress[] | undefined>(undefined);
  readonly loadFailed = signal(false);
  /** The ids of the addresses whose deletion is pending. */
  readonly deleting = signal<readonly number[]>([]);
  readonly selectedAddress = signal<SavedAddress | undefined>(undefined);
  /** The id of the chosen address, not a position. */
  readonly checkedAddressIndex = computed(() => this.selectedAddress()?.id);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.loads.void());
  }

  /** Starts with the choice that `passShippingData` has stored, if any. */
  start(): void {
    const confirmed = this.stored.getSelectedAddress();
    if (confirmed) this.setSelectedAddress(confirmed);
  }

  /** The list, if it has arrived. */
  async getCustomerAddresses(): Promise<readonly SavedAddress[] | undefined> {
    const answer = this.signedIn && (await this.loads.of(this.addresses.list(this.customerId, firstPage)));
    if (!answer) return undefined;
    this.loadFailed.set(!answer.ok);
    if (!answer.ok) return this.tell(answer).then(() => undefined);
    const list = answer.data;
    this.availableSavedAddress.set(list);
    this.selectedAddress.update((chosen) => list.find(({ id }) => id === chosen?.id));
    if (!this.selectedAddress()) list.filter(isDefault).forEach((address) => this.setSelectedAddress(address));
    return list;
  }

  setSelectedAddress(address: SavedAddress): void {
    this.selectedAddress.set(address);
    this.events.next({ Type: 'Address', value: address });
  }

  /** Creates the address, or changes the `saved` one. Resolves with what has been saved, if the service has accepted it. */
  async save(address: CustomerAddressRecord, saved: KnownAddress = {}): Promise<KnownAddress | undefined> {
    const { id } = saved;
    const answer = await (id === undefined
      ? this.addresses.create(address)
      : this.addresses.update(id, address, saved));
    if (!this.signedIn) return undefined;
    if (!answer.ok) return this.tell(answer).then(() => undefined);
    const stillDefault = id === undefined && isDefault(address) ? await this.clearDefaults(answer.data) : undefined;
    this.alerts.success(id === undefined ? 'Address Added Successfully' : 'Address Updated Successfully', briefly);
    await this.getCustomerAddresses();
    if (stillDefault) await this.tell(stillDefault);
    return { ...address, id: id ?? answer.data };
  }

  /** Resolves with whether it has been deleted. */
  async deleteAddress(id: number): Promise<boolean> {
    if (!this.signedIn || this.deleting().includes(id)) return false;
    this.deleting.update((ids) => [...ids, id]);
    if (id === this.checkedAddressIndex()) {
      this.selectedAddress.set(undefined);
      this.events.next('remove');
    }
    const answer = await this.addresses.delete(id);
    this.deleting.update((ids) => ids.filter((other) => other !== id));
    if (answer.ok) this.availableSavedAddress.update((list) => list?.filter((address) => address.id !== id));
    else await this.failures.show(answer.failure);
    return answer.ok;
  }

  private get signedIn(): boolean {
    return !!this.customerId && this.stored.getCustomerData() === this.customerId;
  }

  /** Answers with the first update that failed. */
  private async clearDefaults(newId?: number): Promise<Failed | undefined> {
    const others = (this.availableSavedAddress() ?? []).filter((other) => isDefault(other) && other.id !== newId);
    const answers = await Promise.all(
      others.map((other) => this.addresses.update(other.id, this.unmarked(other), other)),
    );
    return answers.find((answer) => !answer.ok);
  }

  private unmarked(address: SavedAddress): CustomerAddressRecord {
    const values = { ...addressValues(address), default_shipping: false };
    return addressRecord(this.customerId, values, pointIn(address), address);
  }

  private async tell({ failure }: Failed): Promise<void> {
    if (!(await this.failures.sessionEnded(failure))) this.alerts.error(reasonOf(failure), briefly);
  }
}

function isDefault(address: CustomerAddressRecord): boolean {
  return address.is_preferred_address === true;
}
