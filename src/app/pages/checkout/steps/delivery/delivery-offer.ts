import { Injectable, computed, inject, signal } from '@angular/core';
import { TimeWindow } from '../../../../cart/hours/time-windows';
import { OutletRecord } from '../../../../catalogue/outlet-loader';
import { Store } from '../../../../core/shop/store';
import { CheckoutDeliveryService, DeliveryModeOptions } from '../../../../order/delivery/checkout-delivery.service';
import {
  CheckoutFlowEntry,
  CheckoutInitialdataService,
  stepsOf,
} from '../../../../order/settings/checkout-initialdata.service';
import { Timetable, dateOf, latestDateOf } from './delivery-times';

/** A value from the services. `refresh` requests it, and `ensure` only if it is missing; one request runs at a time. */
function loadable<T>(ask: () => Promise<T | undefined>) {
  const value = signal<T | undefined>(undefined);
  let running: Promise<boolean> | undefined;
  const run = async () => {
    const read = await ask();
    running = undefined;
    if (read !== undefined) value.set(read);
    return value() !== undefined;
  };
  const refresh = () => (running ??= run());
  return { value: value.asReadonly(), refresh, ensure: async () => value() !== undefined || refresh() };
}

/** What the customer can choose from: ways, outlets and times. Each is shown as soon as it is loaded. */
@Injectable()
export class DeliveryOffer {
  private readonly delivery = inject(CheckoutDeliveryService);
  private readonly initial = inject(CheckoutInitialdataService);
  private readonly store = inject(Store);

  private readonly flows = loadable<readonly CheckoutFlowEntry[]>(() => this.initial.getCheckoutFlows());
  private readonly hours = loadable<readonly TimeWindow[]>(() => this.delivery.getAcceptanceTimings());
  private readonly places = loadable<readonly OutletRecord[]>(() => this.delivery.getOutletData());
  private readonly ways = loadable<DeliveryModeOptions>(() => this.delivery.getHandlingFeeInfo());

  /** Business customers get the individual customers' times too. */
  private readonly steps = computed(() => stepsOf(this.flows.value() ?? [], 'INDIVIDUAL CUSTOMER'));
  private readonly details = computed(() => {
    const details = this.steps()?.find(({ step_name }) => step_name?.toUpperCase() === 'DELIVERY')?.delivery_details;
    return details && Object.keys(details).length ? details : undefined;
  });

  /** These shops send parcels. Their orders are always for now, so there is no time to choose. */
  readonly withoutTime = this.store.is('Yarrowin', 'Wendalis');
  readonly loadFailed = signal(false);
  /** The time from which dates and slots are offered. It is renewed only when the date changes or a slot has passed. */
  readonly referenceTime = signal(new Date());
  readonly earliestDate = computed(() => dateOf(this.referenceTime()));
  readonly options = this.ways.value;
  readonly outlets = computed(() => (this.places.value() ?? []).filter(({ id }) => id !== undefined));

  readonly preferredTimes = computed((): readonly string[] => {
    const details = this.details();
    if (details) return details.delivery_preferred_time ?? [];
    return this.steps() ? ['Now', 'Later'] : [];
  });

  /** How many days can be chosen; `undefined` if the shop sets no limit. */
  readonly expiry = computed(() => this.details() && (this.details()?.expiry_day_for_pre_order ?? 0));

  readonly timetable = computed((): Timetable => {
    const [details, expiry] = [this.details(), this.expiry()];
    return {
      windows: this.hours.value() ?? [],
      latestDate: expiry === undefined ? undefined : latestDateOf(expiry, this.referenceTime()),
      fixedTimes: this.store.identity.NAME === 'Quirrel' ? details?.delivery_time : undefined,
      priorTime: details?.prior_time,
    };
  });

  /**
   * Loads the ways and their fees again, and whatever else is missing. True if everything is there that a choice needs.
   */
  async load(): Promise<boolean> {
    const loads = [this.ways.refresh(), this.places.ensure(), this.hours.ensure()];
    if (!this.withoutTime) loads.push(this.flows.ensure());
    const loaded = (await Promise.all(loads)).every(Boolean);
    this.loadFailed.set(!loaded);
    return loaded;
  }
}
