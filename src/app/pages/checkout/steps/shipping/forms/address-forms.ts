import { Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MapsService } from '../../../../../core/maps/maps.service';
import { Point, pointIn } from '../../../../../core/maps/point';
import { Answer } from '../../../../../core/requests/service-requests';
import { Store } from '../../../../../core/shop/store';
import { CustomerLoginStorageService } from '../../../../../core/storage/customer-login-storage.service';
import { LocalService } from '../../../../../core/storage/local.service';
import { CopyPrefix, copyValues } from '../../../../../customer/addresses/address-copy';
import { CustomerAddressRecord, SavedAddress } from '../../../../../customer/addresses/customer-address';
import { CustomerAddressesService } from '../../../../../customer/addresses/customer-addresses.service';
import { Carriers } from '../../../../../order/delivery/carriers';
import { OrderSummaryService } from '../../../../../order/summary/order-summary.service';
import { notSavedYet, typingOn } from '../../../../../ui/form/typed-on';
import { AddressChoice } from '../address-choice';
import { Deliverability } from '../deliverability';
import { ShippingReports } from '../shipping-reports';
import { DeliveryAddressForm } from './delivery-address-form';
import { CopyForm } from './copy-form';
import { clearMarks } from './field-rules';
import { gstCopyIn, numberedGstCopyIn } from './shipping-record';

/** "first": the form for a new address, opened by itself because none is saved. */
type FormName = 'first' | 'new' | 'edit' | CopyPrefix;

interface Opening {
  readonly name: FormName;
  /** What the form has saved without closing, because the customer typed on. */
  savedSince?: SavedAddress;
}

/** Which form of the shipping step is open, whether an address is typed or located, and the saving of each form. */
@Injectable()
export class AddressForms {
  private readonly addresses = inject(CustomerAddressesService);
  private readonly carriers = inject(Carriers);
  private readonly choice = inject(AddressChoice);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly deliverability = inject(Deliverability);
  private readonly reports = inject(ShippingReports);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryService);

  /** Without maps every address is typed. */
  readonly locates = inject(MapsService).available;
  private readonly usuallyByPosition = this.locates && !this.store.is('Marvolt Cosmetics');
  /** A new object at each opening, by which a save can tell at its end whether its form is still open. */
  private readonly opening = signal<Opening | undefined>(undefined);
  private modeSettled = false;

  readonly open = computed(() => this.opening()?.name);
  readonly addingAddress = computed(() => this.open() === 'new' || this.open() === 'first');
  readonly editAddressId = computed(() => (this.open() === 'edit' ? this.address.edited()?.id : undefined));
  /** The form has opened because the zipcode has to be typed. */
  readonly zipcodeAsked = signal(false);
  readonly enableGPSLocation = signal(this.usuallyByPosition);
  readonly manual = computed(() => !this.enableGPSLocation());
  private readonly shopOutlet = signal<Point | undefined>(undefined);
  /** The centre of a map while the address has no point. */
  readonly outlet = computed(() => pointIn(this.choice.selectedAddress()) ?? this.shopOutlet());
  readonly address = new DeliveryAddressForm(this.manual);
  readonly copies = { gst_: new CopyForm('gst_', this.manual), billing_: new CopyForm('billing_', this.manual) };
  readonly offersCopies = !this.store.is(
    'Harrowind',
    'Vindrakol',
    'Yarrowin',
    'Hestimor',
    'Marvolt Cosmetics',
    'Pelvandy',
    'Vospery',
    'Wendalis',
    'SorrelbyStore',
  );

  constructor() {
    this.choice.changes.pipe(takeUntilDestroyed()).subscribe((change) => {
      if (change === 'otherCustomer') this.show(undefined);
      else if (!this.addingAddress()) this.startNew('first');
    });
    if (this.store.is('Vindrakol', 'Wendalis')) void this.takeCarriersMode();
  }

  openAddressForm(): void {
    this.closeAddressForm();
    this.startNew('new');
  }

  editCustomerAddress(address: SavedAddress): void {
    this.setMode(this.usuallyByPosition);
    this.startEdit(address);
  }

  /** An order needs it, so that one which was saved wrong is judged like one that is typed. */
  askForZipcode(address: SavedAddress): void {
    this.editCustomerAddress(address);
    this.enterManually();
    this.address.entry.judgeZipcode();
    this.zipcodeAsked.set(true);
  }

  /** A form that is opened again for the same address still holds what was typed. */
  openCopyForm(prefix: CopyPrefix): void {
    const address = this.choice.selectedAddress();
    if (!address) return;
    const form = this.copies[prefix];
    this.show(prefix);
    this.findOutlet();
    if (form.address() === address) return clearMarks(form.group);
    const byHand = this.choice.pickedByHand();
    const gst = byHand ? numberedGstCopyIn(address) : gstCopyIn(address);
    const number = address.gst_number || (byHand || gst.same_address ? '' : this.customerGstNo());
    form.start(address, prefix === 'gst_' ? gst : copyValues(prefix, address.billing_address), number);
  }

  setSelectedAddress(address: SavedAddress): void {
    this.choice.setSelectedAddress(address);
    if (this.open() !== 'edit') return this.followSelection();
    this.startEdit(address);
  }

  /** A GST or billing form does not show its address, so it always belongs to the selected one. */
  followSelection(): void {
    const open = this.open();
    if (open === 'gst_' || open === 'billing_') this.openCopyForm(open);
  }

  getCurrentLocation(): void {
    this.address.searchTyped();
    this.setMode(true);
    void this.address.entry.getCurrentLocation();
  }

  enterManually(): void {
    this.setMode(false);
  }

  cancelSave(): void {
    this.show(undefined);
    this.setMode(true);
  }

  closeAddressForm(): void {
    if (this.addingAddress() || this.open() === 'edit') this.cancelSave();
  }

  saveAddress(): Promise<void> {
    return this.summary.waitFor(this.save(this.address, this.address.edited()));
  }

  saveCopy(form: CopyForm): Promise<void> {
    return this.summary.waitFor(this.save(form, form.address()));
  }

  /** A Vospery business cannot change the GST number that it has registered with. */
  fixesGstNumber(): boolean {
    return this.store.is('Vospery') && this.customers.getCustomerData()?.type.toUpperCase() === 'BUSINESS CUSTOMER';
  }

  /** Payment waits until it ends, so that no order is sent with the address as it was before. */
  private async save(form: DeliveryAddressForm | CopyForm, edited: SavedAddress | undefined): Promise<void> {
    const [opening, customerId] = [this.opening(), this.choice.customerId()];
    const record = customerId ? await form.checked(customerId) : undefined;
    if (!record || this.opening() !== opening) return;
    const typedOn = typingOn(form instanceof CopyForm ? form.group : form.shippingForm);
    const before = opening?.savedSince ?? edited;
    const answer = await this.send(record, before);
    if (this.choice.customerId() !== customerId) return;
    if (!answer.ok) return this.reports.failed(answer);
    const id = before?.id;
    const savedId = id ?? answer.data;
    if (savedId !== undefined) this.choice.saved(savedId, record);
    const stillOpen = this.opening() === opening;
    const goesOn = stillOpen && typedOn();
    if (goesOn) this.reports.warning(notSavedYet);
    else this.reports.success(answer.message);
    if (goesOn && opening && savedId !== undefined) opening.savedSince = { ...record, id: savedId };
    if (stillOpen && !goesOn) {
      this.show(undefined);
      this.setMode(this.usuallyByPosition);
    }
    if (id !== undefined) void this.choice.getAddressesById(id);
    void this.choice.getAddresses({ keepSelection: id !== undefined || !stillOpen });
  }

  private send(record: CustomerAddressRecord, before?: SavedAddress): Promise<Answer<number | undefined>> {
    return before ? this.addresses.update(before.id, record, before) : this.addresses.create(record);
  }

  private startNew(name: 'first' | 'new'): void {
    const { mobileNo, email, userName } = this.customers.getCustomerData() ?? {};
    const gst_number = name === 'new' || this.store.is('Vospery') ? this.customerGstNo() : '';
    this.choice.is_exist_deliverable.set(false);
    this.show(name);
    this.address.startNew({ phone_number: mobileNo, email, first_name: userName, gst_number });
    this.findOutlet();
  }

  private startEdit(address: SavedAddress): void {
    this.show('edit');
    this.address.startEdit(address);
    this.findOutlet();
  }

  private findOutlet(): void {
    if (pointIn(this.choice.selectedAddress())) return;
    void this.deliverability.outletPoint().then((point) => this.shopOutlet.set(point));
  }

  private show(name: FormName | undefined): void {
    for (const { entry } of [this.address, ...Object.values(this.copies)]) entry.dropAnswers();
    this.opening.set(name && { name });
    this.zipcodeAsked.set(false);
  }

  private setMode(byPosition: boolean): void {
    this.modeSettled = true;
    this.enableGPSLocation.set(byPosition && this.locates);
    this.address.modeChanged();
  }

  private async takeCarriersMode(): Promise<void> {
    const carrier = await this.carriers.getShippingCarrier();
    if (carrier && !this.modeSettled && this.address.shippingForm.pristine) this.setMode(!!carrier.gps_location);
  }

  private customerGstNo(): string {
    const stored = this.storage.text('GSTNumber');
    return stored && stored !== 'null' ? stored : '';
  }
}
