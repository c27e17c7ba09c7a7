import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { OutletLoader, OutletRecord } from '../../catalogue/outlet-loader';
import { EndpointKey } from '../../core/requests/endpoint-table';
import { Latest } from '../../core/requests/latest';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, filledText, firstOf, listOf, number, text } from '../../core/requests/shapes';
import { bookingForm } from './booking-form';

const settingsShape = fields({
  description: text,
  image: text,
  rules: text,
  terms_and_condition: text,
  days_allowed_to_book: number,
});

type TableBookingSettings = Read<typeof settingsShape>;

/** Its slots show until the customer has chosen an outlet. */
const firstOutlet = 'Moribel Tazzolo Ferrowick';
const dayLength = 86_400_000;
/** A change of outlet or date that the page makes itself asks the services nothing. */
const quietly = { emitEvent: false };

/** The booking form, and what the shop offers for the outlet, day and slot that are chosen in it now. */
@Injectable()
export class TableChoice {
  private readonly outlets = inject(OutletLoader);
  private readonly services = inject(ServiceRequests);
  private readonly visit = inject(DestroyRef);
  private readonly slotLoads = new Latest();
  private readonly seatLoads = new Latest();
  private slotsLoaded?: Promise<void>;
  private seatsLoaded?: Promise<void>;

  /** Undefined while they are loading. */
  readonly settings = signal<TableBookingSettings | undefined>(undefined);
  readonly outletList = signal<readonly OutletRecord[]>([]);
  readonly tableBookingSlot = signal<readonly string[]>([]);
  readonly slotTime = signal<string | undefined>(undefined);
  /** The seats that are left, as far as that is known. */
  readonly noOfPerson = signal<number | undefined>(undefined);
  /** Whether the chosen outlet takes bookings. */
  readonly addOutlet = signal(true);
  /** The first day is a local date, the last one a UTC date. */
  readonly mindeliveryDate = new Date().toLocaleDateString('sv');
  readonly maxDate = signal('');
  /** Whether the fields show what is wrong. */
  readonly validateForm = signal(false);

  readonly tableBookingForm = bookingForm(this.addOutlet, (day) => this.isBookable(day));
  private readonly controls = this.tableBookingForm.controls;

  constructor() {
    this.controls.add_outlet.valueChanges.pipe(takeUntilDestroyed()).subscribe((name) => this.handleOutlet(name));
    this.controls.date.valueChanges.pipe(takeUntilDestroyed()).subscribe((day) => this.handleDate(day));
    void this.getOutletData();
    void this.getTableBookingSettings();
    this.slotsLoaded = this.loadSlots({ add_outlet: firstOutlet, date: this.mindeliveryDate });
  }

  setSlot(slot: string): void {
    const { add_outlet, date } = this.chosen();
    if (!add_outlet || !date) return this.validateForm.set(true);
    this.holdSlot(slot);
    this.seatsLoaded = this.loadSeats();
  }

  /** Ends when slot and seats are those of the present choice. */
  async settled(): Promise<void> {
    await this.slotsLoaded;
    await this.seatsLoaded;
  }

  reset(): void {
    // without a value the drop-down would show no entry at all
    this.tableBookingForm.reset({ add_outlet: '' }, quietly);
    this.slotTime.set(undefined);
    this.forgetSeats(0);
  }

  private handleOutlet(name: string | null): void {
    if (!name) this.addOutlet.set(true);
    for (const { name: other, allow_table_booking: allowed } of this.outletList())
      if (other === name && (allowed === 'Yes' || allowed === 'No')) this.addOutlet.set(allowed === 'Yes');
    this.controls.add_outlet.updateValueAndValidity(quietly);
    this.slotsLoaded = this.loadSlots(this.chosen());
    this.seatsLoaded = this.loadSeats();
  }

  private handleDate(day: string | null): void {
    this.forgetSeats();
    // a year that is being typed passes through 0002, 0020 and 0202
    if (day?.startsWith('0')) return;
    const { add_outlet, date } = this.chosen();
    if (!add_outlet || !date) this.validateForm.set(true);
    if (add_outlet || !date) this.slotsLoaded = this.loadSlots({ add_outlet, date });
    else this.reset();
  }

  private chosen() {
    const { add_outlet, date } = this.controls;
    return { add_outlet: add_outlet.value, date: date.value && date.invalid ? '' : date.value };
  }

  private isBookable(day: string): boolean {
    return /^\d{4}-/.test(day) && day >= this.mindeliveryDate && (!this.maxDate() || day <= this.maxDate());
  }

  private holdSlot(slot: string | undefined): void {
    this.slotTime.set(slot);
    this.controls.time.setValue(slot ?? '');
    this.forgetSeats();
  }

  /** With the count goes the complaint that there are too many persons for it. */
  private forgetSeats(count?: number): void {
    this.seatLoads.void();
    this.noOfPerson.set(count);
    this.controls.no_of_persons.updateValueAndValidity();
  }

  private async getOutletData(): Promise<void> {
    try {
      this.outletList.set((await this.outlets.load()).filter(({ name }) => name));
    } catch (failure) {
      this.tell(failure);
    }
  }

  private async getTableBookingSettings(): Promise<void> {
    const settings = (await this.load('GETALL_TABLEBOOKINGSETTINGS', {}, firstOf(settingsShape))) ?? {};
    this.settings.set(settings);
    const last = new Date(Date.now() + (settings.days_allowed_to_book ?? NaN) * dayLength);
    if (!Number.isNaN(last.getTime())) this.maxDate.set(last.toISOString().slice(0, 10));
    this.controls.date.updateValueAndValidity(quietly);
    this.tableBookingForm.updateValueAndValidity();
  }

  private async loadSlots(find: Record<string, unknown>): Promise<void> {
    const slots = await this.load('GETALL_TABLEBOOKINGTIMESLOT', find, listOf(filledText), this.slotLoads);
    if (!slots) return;
    this.tableBookingSlot.set(slots);
    const slot = this.slotTime();
    if (slot && slots.includes(slot)) this.seatsLoaded = this.loadSeats();
    else if (slot) this.holdSlot(undefined);
  }

  private async loadSeats(): Promise<void> {
    this.forgetSeats();
    const { date, add_outlet } = this.chosen();
    const find = { date, time: this.controls.time.value, add_outlet };
    const seats = await this.load('GETALL_TABLEBOOKINGAVAILABLESEAT', find, number, this.seatLoads);
    if (seats !== undefined) this.noOfPerson.set(seats);
  }

  private async load<T>(
    endpoint: EndpointKey,
    find: Record<string, unknown>,
    read: (data: unknown) => T,
    latest = new Latest(),
  ): Promise<T | undefined> {
    const answer = await this.services.ask(endpoint, { find }, { read, onFailure: 'quiet', latest });
    if (answer && !answer.ok) this.tell(answer.failure);
    return answer?.ok ? answer.data : undefined;
  }

  private tell(failure: unknown): void {
    if (!this.visit.destroyed) this.outlets.tell(failure);
  }
}
