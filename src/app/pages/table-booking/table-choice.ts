import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { OutletLoader, OutletRecord } from '../../catalogue/outlet-loader';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { Latest } from '../../core/requests/latest';
import { Answer, ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, filledText, firstOf, listOf, number, text } from '../../core/records/shapes';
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

const today = () => new Date().toLocaleDateString('sv');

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
  private slotsWanted: Record<string, unknown> = { add_outlet: firstOutlet, date: today() };

  /** Undefined while they are loading. */
  readonly settings = signal<TableBookingSettings | undefined>(undefined);
  readonly outletList = signal<readonly OutletRecord[]>([]);
  readonly outletsMissing = signal(false);
  readonly tableBookingSlot = signal<readonly string[]>([]);
  readonly slotsMissing = signal(false);
  readonly slotTime = signal<string | undefined>(undefined);
  /** The seats that are left, as far as that is known. */
  readonly noOfPerson = signal<number | undefined>(undefined);
  /** Whether the chosen outlet takes bookings. */
  readonly addOutlet = signal(true);
  /** The first day is a local date, the last one a UTC date. */
  readonly mindeliveryDate = signal(today());
  readonly maxDate = computed(() => {
    // counted from now, it moves on with the first day
    this.mindeliveryDate();
    const last = new Date(Date.now() + (this.settings()?.days_allowed_to_book ?? NaN) * dayLength);
    return Number.isNaN(last.getTime()) ? '' : last.toISOString().slice(0, 10);
  });
  /** Whether the fields show what is wrong. */
  readonly validateForm = signal(false);

  readonly tableBookingForm = bookingForm(this.addOutlet, (day) => this.isBookable(day));
  private readonly controls = this.tableBookingForm.controls;

  constructor() {
    this.controls.add_outlet.valueChanges.pipe(takeUntilDestroyed()).subscribe((name) => this.handleOutlet(name));
    this.controls.date.valueChanges.pipe(takeUntilDestroyed()).subscribe((day) => this.handleDate(day));
    void this.getOutletData();
    void this.getTableBookingSettings();
    this.loadSlotsAgain();
  }

  /** The page may have been open since yesterday. */
  renewDay(): void {
    if (this.mindeliveryDate() === today()) return;
    this.mindeliveryDate.set(today());
    this.judgeDate();
  }

  async getOutletData(): Promise<void> {
    try {
      this.outletList.set((await this.outlets.load()).filter(({ name }) => name));
      this.outletsMissing.set(false);
    } catch (failure) {
      this.outletsMissing.set(true);
      this.tell(failure);
    }
  }

  loadSlotsAgain(): void {
    this.slotsLoaded = this.loadSlots(this.slotsWanted);
  }

  setSlot(slot: string): void {
    const { add_outlet, date } = this.chosen();
    if (!add_outlet || !date) return this.validateForm.set(true);
    this.holdSlot(slot);
    this.seatsLoaded = this.loadSeats();
  }

  /** Ends when slot and seats are those of the present choice. What could not be loaded is asked for once more. */
  async settled(): Promise<void> {
    if (this.outletsMissing()) await this.getOutletData();
    if (this.slotsMissing()) this.loadSlotsAgain();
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
  }

  private chosen() {
    const { add_outlet, date } = this.controls;
    return { add_outlet: add_outlet.value, date: date.value && date.invalid ? '' : date.value };
  }

  private isBookable(day: string): boolean {
    return /^\d{4}-/.test(day) && day >= this.mindeliveryDate() && (!this.maxDate() || day <= this.maxDate());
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

  private async getTableBookingSettings(): Promise<void> {
    const answer = await this.load('GETALL_TABLEBOOKINGSETTINGS', {}, firstOf(settingsShape));
    this.settings.set((answer?.ok && answer.data) || {});
    this.judgeDate();
  }

  private judgeDate(): void {
    this.controls.date.updateValueAndValidity(quietly);
    this.tableBookingForm.updateValueAndValidity();
  }

  private async loadSlots(find: Record<string, unknown>): Promise<void> {
    this.slotsWanted = find;
    const answer = await this.load('GETALL_TABLEBOOKINGTIMESLOT', find, listOf(filledText), this.slotLoads);
    if (!answer) return;
    // the slots of the day before may not be those of this one
    const slots = answer.ok ? answer.data : [];
    this.slotsMissing.set(!answer.ok);
    this.tableBookingSlot.set(slots);
    const slot = this.slotTime();
    if (slot && slots.includes(slot)) this.seatsLoaded = this.loadSeats();
    else if (slot) this.holdSlot(undefined);
  }

  private async loadSeats(): Promise<void> {
    this.forgetSeats();
    const { date, add_outlet } = this.chosen();
    const find = { date, time: this.controls.time.value, add_outlet };
    const answer = await this.load('GETALL_TABLEBOOKINGAVAILABLESEAT', find, number, this.seatLoads);
    if (answer?.ok) this.noOfPerson.set(answer.data);
  }

  private async load<T>(
    endpoint: EndpointKey,
    find: Record<string, unknown>,
    read: (data: unknown) => T,
    latest = new Latest(),
  ): Promise<Answer<T> | undefined> {
    const answer = await this.services.ask(endpoint, { find }, { read, onFailure: 'quiet', latest });
    if (answer?.ok === false) this.tell(answer.failure);
    return answer;
  }

  private tell(failure: unknown): void {
    if (!this.visit.destroyed) this.outlets.tell(failure);
  }
}
