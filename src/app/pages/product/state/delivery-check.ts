/*
 * Asks the server whether a courier reaches the typed PIN code and turns the reply into one of
 * three states: waiting, a verdict, or nothing to show. `checkServiceAvailablity` first tests the
 * code against `faults`, then asks, and ends through `end`, which sets the three flags together.
 * The results are `perProduct` signals, so they reset when the page's `newId` changes. `checks`
 * lets a newer or voided check discard the reply of an earlier one.
 */
import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { FailureService } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { Read, fields, flag, listOf, number, text } from '../../../core/records/shapes';
import { usualPickupPostcode } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { meantBy } from '../../../core/typing/meant-by';
import { perProduct } from './per-product';
import { ProductDetailsPage } from './product-details-page';

/**
 * Both courier ids are read as text, so they compare equal whether the server sends 2 or "2".
 * `blocked` is tried as a number before it becomes a flag.
 */
const serviceabilityShape = fields({
  status: number,
  data: fields({
    recommended_courier_company_id: text,
    available_courier_companies: listOf(
      fields(
        { courier_company_id: text, blocked: (value) => flag(number(value) ?? value), etd: text },
        'courier_company_id',
      ),
    ),
  }),
});

/**
 * Gives the recommended courier if it is listed and explicitly not blocked; a missing flag is not
 * enough. With no data the default `{}` has no status, so the result is undefined, as for a status
 * other than 200.
 */
function usableCourier({ status, data }: Read<typeof serviceabilityShape> = {}) {
  if (status !== 200) return undefined;
  return data?.available_courier_companies?.find(
    (courier) => courier.courier_company_id === data.recommended_courier_company_id && courier.blocked === false,
  );
}

/** By the rule that a PIN code breaks. */
const isWrong = {
  // A code can break two rules at once: "5600a" is too short and has a letter, so `faults` lists
  // `minlength` and `pattern`.
  minlength: (code: string) => code.length > 0 && code.length < 6,
  pattern: (code: string) => /\D/.test(code),
  maxlength: (code: string) => code.length > 6,
};

/** Whether a courier goes to the PIN code that the customer types, and when. */
@Injectable()
export class DeliveryCheck {
  private readonly failures = inject(FailureService);
  private readonly page = inject(ProductDetailsPage);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);
  /**
   * Shared by all checks of this instance, so that starting or voiding one affects those still
   * under way.
   */
  private readonly checks = new Latest();

  /** One field is not worth the library for forms, which every product page would wait for. */
  readonly detailForm = { zipcode: signal('') };
  /**
   * The rules and the request both read this form of the code, so what is tested is also what is
   * sent.
   */
  private readonly zipcode = computed(() => meantBy.postcode(this.detailForm.zipcode()));
  /** The rules that the PIN code breaks; an empty one breaks none. */
  readonly faults = computed(() =>
    Object.entries(isWrong).flatMap(([rule, breaks]) => (breaks(this.zipcode()) ? rule : [])),
  );
  readonly showSpinner = perProduct(false);
  readonly availableLocation = perProduct(false);
  readonly notAvailableLocation = perProduct(false);
  readonly estdDelivery = perProduct('');

  constructor() {
    // A reply that comes after the page has gone must not set state or show a failure.
    inject(DestroyRef).onDestroy(() => this.checks.void());
  }

  async checkServiceAvailablity(): Promise<void> {
    if (this.faults().length) {
      // A check still under way was for an earlier code; without this its reply would appear
      // beside the faulty one.
      this.checks.void();
      return this.end();
    }
    // Kept from before the wait, to compare with the product that is open afterwards.
    const product = this.page.newId();
    this.showSpinner.set(true);
    const courier_serviceability = {
      pickup_postcode: this.store.environment.pickupPostcode ?? usualPickupPostcode,
      delivery_postcode: this.zipcode(),
      cod: 0,
      weight: 1,
    };
    const answer = await this.services.ask(
      'DELIVERY_AVAILABILITY',
      { payload: { courier_serviceability } },
      { read: serviceabilityShape, onFailure: 'quiet', latest: this.checks },
    );
    // The spinner can stay as it is here: it belongs to the newer check, was cleared when this one
    // was voided, or was reset with the product.
    if (!answer || product !== this.page.newId()) return;
    // A refusal from the server counts as "no delivery" further down. Other failures say nothing
    // about the PIN code, so they end without a verdict and are shown as failures.
    if (!answer.ok && !answer.failure.refusal) {
      this.end();
      return this.failures.show(answer.failure);
    }
    const courier = answer.ok ? usableCourier(answer.data) : undefined;
    // A courier without a date still counts as delivering, with an empty estimate.
    this.estdDelivery.set(courier?.etd ?? '');
    this.end(!!courier);
  }

  /** Without a verdict the earlier one goes too: it was about another PIN code. */
  private end(delivers?: boolean): void {
    this.showSpinner.set(false);
    this.availableLocation.set(delivers === true);
    this.notAvailableLocation.set(delivers === false);
  }
}
