import { DestroyRef, Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { Subject } from 'rxjs';
import { isOpen } from '../../../../cart/hours/time-windows';
import { OutletRecord } from '../../../../catalogue/outlet-loader';
import { FailureService, somethingBad } from '../../../../core/requests/failure.service';
import { Latest } from '../../../../core/requests/latest';
import { CheckoutDeliveryStorageService } from '../../../../core/storage/checkout-delivery-storage.service';
import { LocalService } from '../../../../core/storage/local.service';
import { CheckoutDeliveryService, DeliveryModeOptions } from '../../../../order/delivery/checkout-delivery.service';
import { CheckoutDeliveryOrderService } from '../../../../order/delivery/checkout-delivery-order.service';
import { OrderObstacle } from '../../../../order/state/order-obstacle';
import { momentOf } from '../../../../order/record/order-moment';
import { OrderDelivery } from '../../../../order/record/order-record';
import { OrderSummaryService } from '../../../../order/summary/order-summary.service';
import { CheckoutDeliveryEventsService, CheckoutStepEvent, onCommands } from '../../flow/step-events';
import { DeliveryOffer } from './delivery-offer';
import { dateOf, findSlots, hoursAhead, isScheduled, noTime, notNow } from './delivery-times';

export type DeliveryType = 'Delivery' | 'PickUp In Store';

/** Keeps the customer's choice as long as the shop offers it. */
function typeAmong(options: DeliveryModeOptions | undefined, chosen?: DeliveryType): DeliveryType | undefined {
  if (!options || (chosen === 'PickUp In Store' && options.enablePickinStore)) return chosen;
  return options.enableDelivery ? 'Delivery' : 'PickUp In Store';
}

/** How, from where and when the order reaches the customer. */
@Injectable()
export class DeliveryStep {
  private readonly delivery = inject(CheckoutDeliveryService);
  private readonly failures = inject(FailureService);
  private readonly holder = inject(CheckoutDeliveryOrderService);
  private readonly life = inject(DestroyRef);
  private readonly offer = inject(DeliveryOffer);
  private readonly records = inject(CheckoutDeliveryStorageService);
  private readonly storage = inject(LocalService);
  private readonly summary = inject(OrderSummaryService);

  private readonly discounts = new Latest();
  /** Asks again for the discount of the saved time, if that request has failed. */
  private unanswered?: () => void;
  private readonly saves = new Latest();

  readonly events = new Subject<CheckoutStepEvent>();
  /** It has no validators, because a save must also run while a list is missing: it loads the list again. */
  readonly deliveryForm = inject(NonNullableFormBuilder).group({
    outlet: '',
    preferredTime: '',
    deliverDate: '',
    deliverTime: '',
  });
  private readonly fields = this.deliveryForm.controls;
  private readonly preferredTimings = toSignal(this.fields.preferredTime.valueChanges, { initialValue: '' });
  private readonly slotDate = toSignal(this.fields.deliverDate.valueChanges, { initialValue: '' });

  readonly deliverType = linkedSignal<DeliveryModeOptions | undefined, DeliveryType | undefined>({
    source: this.offer.options,
    computation: (options, before) => typeAmong(options, before?.value),
  });
  readonly scheduled = computed(() => isScheduled(this.preferredTimings()));
  readonly slotRange = computed(() => findSlots(this.slotDate(), this.offer.timetable(), this.offer.referenceTime()));
  /** Why a save was refused, for shops that do not show the field to which the message belongs. */
  readonly refusal = signal<'outlet' | 'closed' | undefined>(undefined);
  readonly showsOutlets = computed(() => !this.offer.withoutTime || this.offer.outlets().length > 1);
  /** What was saved last, whatever the form holds by now. */
  readonly deliveryInformation = signal<OrderDelivery | undefined>(undefined);
  readonly deliveryDataExisits = signal(false);

  constructor() {
    onCommands(inject(CheckoutDeliveryEventsService), {
      editDelivery: () => this.editDeliveryInfo(),
      resetDelivery: () => this.resetDelivery(),
    });
    this.fields.preferredTime.valueChanges.subscribe((entry) => this.getPreferredTimings(entry));
    this.fields.deliverDate.valueChanges.subscribe(() => this.dateChanged());
    toObservable(this.offer.outlets)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.chooseOnlyOutlet());
    this.life.onDestroy(() => [this.discounts, this.saves].forEach((requests) => requests.void()));
    this.summary.require({ obstacle: () => this.lateSlot(), retry: () => this.unanswered?.() });
    void this.offer.load();
  }

  readonly saveDeliveryInfo = async (): Promise<void> => {
    const chosen = this.deliverType();
    const loaded = await this.saves.of(this.offer.load());
    if (loaded === undefined) return;
    const [type, options] = [this.deliverType(), this.offer.options()];
    if (!loaded || !type || !options) return this.failures.tell(somethingBad);
    // the shop does not offer the chosen way after all; the customer sees the other one before it is saved
    if (chosen && chosen !== type) return;
    const outlet = this.checkedOutlet();
    if (!outlet) return;

    const { deliverDate, deliverTime } = this.deliveryForm.getRawValue();
    const hours = hoursAhead(deliverDate, deliverTime, new Date());
    if (deliverDate) void this.summary.waitFor(this.getDiscounts(deliverDate, deliverTime, hours));
    this.keep(type, outlet);
    this.summary.handlingFee(type === 'Delivery' ? options.handlingFee.delivery : options.handlingFee.pickinstore);
    this.deliveryDataExisits.set(true);
    this.events.next({ step: 'next', type });
  };

  editDeliveryInfo(): void {
    this.deliveryDataExisits.set(false);
    this.dropLateSlot();
    this.events.next({ name: 'closeRemaining' });
  }

  /** The chosen time may have passed, or the kitchen closed, while the checkout was open. */
  private lateSlot(): OrderObstacle | undefined {
    const saved = this.deliveryInformation();
    if (!saved) return undefined;
    const { delivery_preferred_time, delivery_date, delivery_time } = saved;
    const late = isScheduled(delivery_preferred_time)
      ? !this.stillOffered(delivery_date, delivery_time)
      : this.closedNow();
    return late ? { at: 'delivery', why: notNow } : undefined;
  }

  /** Some kitchens need notice, so a time can be over before it has come. */
  private stillOffered(date: string, time: string): boolean {
    return findSlots(date, this.offer.timetable(), new Date()).includes(time);
  }

  private closedNow(): boolean {
    return !isOpen(this.offer.timetable().windows);
  }

  private resetDelivery(): void {
    this.saves.void();
    this.deliveryDataExisits.set(!!this.deliveryInformation());
  }

  private chooseOnlyOutlet(): void {
    const outlets = this.offer.outlets();
    if (outlets.length === 1) this.fields.outlet.setValue(String(outlets[0].id));
  }

  /** Resets date and time to suit the time that was just chosen, despite its name. */
  private getPreferredTimings(entry: string): void {
    this.fields.deliverDate.setValue(dateOf(new Date()), { emitEvent: isScheduled(entry) });
    if (!isScheduled(entry)) this.fields.deliverTime.setValue(noTime);
  }

  private dateChanged(): void {
    this.fields.deliverTime.setValue('');
    this.offer.referenceTime.set(new Date());
  }

  /** A form that was left open would go on offering what has passed since. */
  private dropLateSlot(): void {
    const { deliverDate, deliverTime } = this.fields;
    if (!this.scheduled() || this.stillOffered(deliverDate.value, deliverTime.value)) return;
    const today = dateOf(new Date());
    if (deliverDate.value && deliverDate.value < today) return deliverDate.setValue(today);
    this.offer.referenceTime.set(new Date());
    deliverTime.setValue('');
  }

  /** The chosen outlet if everything can be saved. Otherwise the wrong fields show an error until they change. */
  private checkedOutlet(): OutletRecord | undefined {
    this.chooseOnlyOutlet();
    const { outlet: id, preferredTime, deliverDate, deliverTime } = this.fields;
    const outlet = this.offer.outlets().find((one) => String(one.id) === id.value);
    const closed = !this.scheduled() && this.closedNow();
    if (!outlet && this.showsOutlets()) id.setErrors({ required: true });
    if (this.offer.withoutTime) {
      this.refusal.set(closed ? 'closed' : outlet || this.showsOutlets() ? undefined : 'outlet');
    } else if (this.scheduled()) {
      this.dropLateSlot();
      for (const field of [deliverDate, deliverTime]) if (!field.value) field.setErrors({ incorrect: true });
    } else if (!preferredTime.value) preferredTime.setErrors({ required: true });
    else if (closed) preferredTime.setErrors({ incorrect: true });
    return this.deliveryForm.valid && !closed ? outlet : undefined;
  }

  private keep(delivery_type: DeliveryType, outlet: OutletRecord): void {
    const { preferredTime, deliverDate, deliverTime } = this.deliveryForm.getRawValue();
    const when = {
      delivery_preferred_time: this.offer.withoutTime ? 'Now' : preferredTime,
      ...(this.scheduled() ? { delivery_date: deliverDate, delivery_time: deliverTime } : momentOf()),
    };
    const from = {
      outlet_id: outlet.id ?? 0,
      outlet_name: outlet.name ?? '',
      outlet_latitude: outlet.latitude ?? '',
      outlet_longitude: outlet.longitude ?? '',
    };
    const reach = { enabled: outlet.enable_distance_radius, distance: outlet.distance_radius, pincode: outlet.zipcode };
    const delivery_mode = delivery_type === 'Delivery' ? this.storage.get('shipment_by') : null;
    const delivery = { ...from, ...when, delivery_type, delivery_mode };
    const info = { delivery_type, ...when, ...from, ...reach, delivery_mode };
    this.records.setDeliveryInfo(info);
    this.holder.info.set(info);
    this.holder.setDeliveryObject(delivery);
    this.holder.selectedDateTime.set(this.scheduled() ? `${deliverDate} ${deliverTime}` : '');
    this.deliveryInformation.set(delivery);
  }

  /** Before a payment, a failed request is repeated as it was: the discount is for the moment of the choice. */
  private async getDiscounts(...time: Parameters<CheckoutDeliveryService['getDiscountData']>): Promise<void> {
    this.unanswered = undefined;
    const asked = this.delivery.getDiscountData(...time);
    const reply = await this.discounts.of(asked.then((answer) => ({ answer })));
    if (!reply) return;
    const { answer } = reply;
    if (!answer) this.unanswered = () => void this.summary.waitFor(this.getDiscounts(...time));
    if (answer?.discount) this.summary.discount(answer.discount);
    else this.summary.removeDiscount();
  }
}
