import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { Subject } from 'rxjs';
import { Latest } from '../../../../core/requests/latest';
import { CustomerLoginStorageService } from '../../../../core/storage/customer-login-storage.service';
import { LocalService } from '../../../../core/storage/local.service';
import { CustomerAddressRecord, SavedAddress } from '../../../../customer/addresses/customer-address';
import { CustomerAddressesService } from '../../../../customer/addresses/customer-addresses.service';
import { ShippingReports } from './shipping-reports';

/** The addresses for delivery and bill. */
export interface Chosen {
  readonly address: SavedAddress;
  readonly sameAsShipping: boolean;
  readonly billing?: SavedAddress;
}

/** The customer's saved addresses, and which of them are selected for delivery and bill. */
@Injectable()
export class AddressChoice {
  private readonly addresses = inject(CustomerAddressesService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly reports = inject(ShippingReports);
  private readonly loads = new Latest();

  private readonly selectedAddressId = signal<number | undefined>(undefined);
  /** The address that the customer selected last. A preselected one is not noted here. */
  private readonly previousselectedAddressId = signal<number | undefined>(undefined);
  private readonly selectedBillingAddressId = signal<number | undefined>(undefined);

  /** The customer whose addresses these are. */
  readonly customerId = signal<number | undefined>(undefined);
  readonly customerAddresses = signal<readonly SavedAddress[]>([]);
  /** True once the customer's addresses have been loaded. */
  readonly initialLoad = signal(false);
  readonly loadFailed = signal(false);
  readonly sameAsShipping = signal(true);
  /** True when the selected address has been refused, in spite of the name. */
  readonly is_exist_deliverable = signal(false);
  readonly changes = new Subject<'otherCustomer' | 'noneSaved'>();
  /** The id of an address that has just been saved, even if only its GST or billing copy has changed. */
  readonly edited = new Subject<number>();

  readonly selectedAddress = computed(() => this.customerAddresses().find(({ id }) => id === this.selectedAddressId()));
  /** The customer has selected it; it was not preselected. */
  readonly pickedByHand = computed(() => this.selectedAddressId() === this.previousselectedAddressId());
  readonly otherAddresses = computed(() => this.customerAddresses().filter((one) => one !== this.selectedAddress()));
  readonly selectedBillingAddress = computed(() =>
    this.otherAddresses().find(({ id }) => id === this.selectedBillingAddressId()),
  );

  constructor() {
    // neither a sign-out nor a sign-in in another tab publishes "getAddress"
    const stored = inject(LocalService).watch('CustomerObject');
    effect(() => {
      stored();
      untracked(() => this.storedCustomer() !== this.customerId() && void this.getAddresses());
    });
  }

  async getAddresses({ keepSelection = false } = {}): Promise<void> {
    const customerId = this.storedCustomer();
    if (customerId !== this.customerId()) this.startOver(customerId);
    if (!customerId) return;
    this.loadFailed.set(false);
    const selectedBefore = this.selectedAddressId();
    const answer = await this.loads.of(this.addresses.list(customerId, { pagination: false }));
    if (!answer) return;
    if (!answer.ok) {
      if (this.initialLoad()) return;
      this.loadFailed.set(true);
      return this.reports.failed(answer);
    }
    this.customerAddresses.set(answer.data);
    this.initialLoad.set(true);
    if (!answer.data.length) {
      this.deselect();
      return this.changes.next('noneSaved');
    }
    const keeps = keepSelection || this.selectedAddressId() !== selectedBefore;
    if (!keeps || !this.selectedAddress()) this.checkDefaultAddress();
  }

  async getAddressesById(id: number): Promise<void> {
    const customerId = this.customerId();
    const shown = this.customerAddresses().find((one) => one.id === id);
    const answer = customerId ? await this.addresses.list(customerId, { pagination: false }, id) : undefined;
    const read = answer?.ok && answer.data.find((one) => one.id === id);
    // a record that has replaced it meanwhile is at least as new
    if (read) this.customerAddresses.update((all) => all.map((one) => (one === shown ? read : one)));
  }

  /** Shows an address as it was just saved, so that the old one cannot be confirmed if the reload fails. */
  saved(id: number, record: CustomerAddressRecord): void {
    this.customerAddresses.update((all) =>
      all.some((one) => one.id === id)
        ? all.map((one) => (one.id === id ? { ...one, ...record } : one))
        : [...all, { ...record, id }],
    );
    this.is_exist_deliverable.set(false);
    this.edited.next(id);
  }

  setSelectedAddress({ id }: SavedAddress): void {
    this.previousselectedAddressId.set(id);
    this.select(id);
  }

  setSelectedBillingAddress({ id }: SavedAddress): void {
    this.selectedBillingAddressId.set(id);
    this.sameAsShipping.set(false);
  }

  showBillingAddress(sameAsShipping: boolean): void {
    this.sameAsShipping.set(sameAsShipping);
    this.selectedBillingAddressId.set(undefined);
  }

  chosen(): Chosen | undefined {
    const address = this.selectedAddress();
    return address && { address, sameAsShipping: this.sameAsShipping(), billing: this.selectedBillingAddress() };
  }

  returnTo({ address, sameAsShipping, billing }: Chosen): void {
    this.select(address.id);
    this.sameAsShipping.set(sameAsShipping);
    this.selectedBillingAddressId.set(billing?.id);
  }

  /** If several addresses are preferred, the last one counts. */
  private checkDefaultAddress(): void {
    const preferred = this.customerAddresses().filter(({ is_preferred_address }) => is_preferred_address);
    const id = preferred.at(-1)?.id;
    if (id !== undefined && id !== this.selectedAddressId()) this.select(id);
  }

  private select(id: number | undefined): void {
    this.selectedAddressId.set(id);
    this.is_exist_deliverable.set(false);
    this.showBillingAddress(true);
  }

  private deselect(): void {
    this.previousselectedAddressId.set(undefined);
    this.select(undefined);
  }

  private startOver(customerId: number | undefined): void {
    this.loads.void();
    this.customerId.set(customerId);
    this.customerAddresses.set([]);
    this.initialLoad.set(false);
    this.loadFailed.set(false);
    this.deselect();
    this.changes.next('otherCustomer');
  }

  private storedCustomer(): number | undefined {
    return this.customers.getCustomer()?.customer_id;
  }
}
