import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  OnInit,
  afterNextRender,
  inject,
} from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { NavbarService } from '../../../core/messages/event-buses';
import { focusSuccessor } from '../../../core/navigation/focus-successor';
import { SavedAddress } from '../../../customer/addresses/customer-address';
import { AddressBook } from './address-book';
import { AddressForm } from './address-form';
import { AddressFormComponent } from './address-form.component';
import { AddressListComponent } from './address-list.component';
import { ShippingAddressService } from './shipping-address.service';

/** The address book: the list of saved addresses, or in its place the form for one of them. */
@Component({
  selector: 'app-customer-address',
  imports: [AddressFormComponent, AddressListComponent],
  providers: [AddressBook, AddressForm],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" class="btn btn-outline-primary w-100 mb-3" (click)="addNewAddress()">
      + Add New Address
    </button>
    @if (addAddressFlag()) {
      <app-address-form (saved)="saved()" (cancelled)="cancelSave()" />
    } @else {
      <app-address-list (edit)="editAddress($event)" (delete)="deleteAddress($event)" (retry)="retry()" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class CustomerAddressComponent implements OnInit {
  private readonly alerts = inject(AlertService);
  private readonly book = inject(AddressBook);
  private readonly destroyed = inject(DestroyRef);
  private readonly form = inject(AddressForm);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly stored = inject(ShippingAddressService);

  /** What happens to the chosen address, for a host. Not used by the app. */
  readonly notify = outputFromObservable(this.book.events);
  /** A host sets it to false to bring back the list. */
  readonly addAddressFlag = this.form.addAddressFlag;

  constructor() {
    inject(NavbarService).updateAdminFormEvent('clearSearchTerm');
    // "getData" loads an empty list again. Not used by the app.
    this.stored.clearEvent();
    this.stored.currentData.pipe(takeUntilDestroyed()).subscribe((notice) => {
      if (notice === 'getData' && !this.book.availableSavedAddress()?.length) void this.load();
    });
  }

  ngOnInit(): void {
    this.book.start();
    void this.load();
  }

  /** Confirms the choice for a host. Not used by the app. */
  passShippingData(): void {
    const address = this.book.selectedAddress();
    if (!address) return this.alerts.warn('Add/Select Shippping Address to Proceed', briefly);
    this.stored.setSelectedAddress1(address);
    this.book.events.next('pass');
  }

  /** Tells a host to go back. Not used by the app. */
  backbutton(): void {
    this.book.events.next('back');
  }

  protected addNewAddress(): void {
    this.form.addNewAddress();
    this.moveOnTo('form input');
  }

  protected editAddress(address: SavedAddress): void {
    this.form.editAddress(address);
    this.moveOnTo('form input');
  }

  protected async deleteAddress({ id }: SavedAddress): Promise<void> {
    if (await this.book.deleteAddress(id)) this.moveOnTo('h2', { scrolls: false });
  }

  protected retry(): void {
    this.moveOnTo('h2');
    void this.load();
  }

  protected cancelSave(): void {
    this.addAddressFlag.set(false);
    this.moveOnTo('h2');
  }

  protected saved(): void {
    this.moveOnTo('h2');
    window.scrollTo(0, 0);
  }

  private async load(): Promise<void> {
    const list = await this.book.getCustomerAddresses();
    // the form makes the browser ask for the position, which nobody would understand on another tab
    const inView = this.host.getClientRects().length > 0;
    if (list?.length === 0 && inView && !this.addAddressFlag()) this.form.addNewAddress();
  }

  /** What was pressed has gone. */
  private moveOnTo(selector: string, { scrolls = true } = {}): void {
    if (this.destroyed.destroyed) return;
    afterNextRender(
      () => {
        const successor = this.host.querySelector<HTMLElement>(selector);
        // a field with its heading, where there is room for both
        for (const part of scrolls ? [this.host.querySelector('h2'), successor] : [])
          part?.scrollIntoView({ block: 'nearest' });
        focusSuccessor(successor, { preventScroll: true });
      },
      { injector: this.injector },
    );
  }
}
