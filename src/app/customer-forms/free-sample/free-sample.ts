import { DestroyRef, Injectable, Injector, inject, signal } from '@angular/core';
import { FailureService } from '../../core/requests/failure.service';
import { RegistrationOfferApiService } from '../../order/free-sample/registration-offer-api.service';
import type {
  RegistrationOfferInitiationApiService,
  SampleCustomer,
} from '../../order/free-sample/registration-offer-initiation-api.service';
import { RegistrationOfferInitiationService } from '../../order/free-sample/registration-offer-initiation.service';
import { Dialogs } from '../../ui/dialogs';

type Late = typeof import('./taken-sample');

/**
 * A new customer's free sample, from the tick to the order number. Dialogs, map and pricing are loaded at the tick.
 * A page that must not share its sample with the checkout has `freeSampleProviders`.
 */
@Injectable({ providedIn: 'root' })
export class FreeSample {
  private readonly destroyed = inject(DestroyRef);
  private readonly dialogs = inject(Dialogs);
  private readonly failures = inject(FailureService);
  private readonly injector = inject(Injector);
  private readonly offer = inject(RegistrationOfferApiService);

  private loaded?: { readonly late: Late; readonly orders: RegistrationOfferInitiationApiService };
  private asking = false;

  /** The box is ticked. The offer counts only with a saved address. */
  readonly offerAvailed = signal(false);
  readonly selectedAddress = this.offer.selectedAddress.asReadonly();

  /** For when a number turns out to be new. Nothing waits for it. */
  read(): void {
    void this.offer.getRegistrationOffer();
  }

  offeredTo(type: 'individual' | 'business'): boolean {
    const { available, inidividual, business } = this.offer.registrationOffer();
    return available && (type === 'business' ? business : inidividual);
  }

  async availOffer(ticked: boolean): Promise<void> {
    if (!ticked) return this.clearFreeSample();
    this.offerAvailed.set(true);
    await this.editCustomerAddress();
  }

  /** Opens the address dialog. Any end but SAVE gives the sample up. */
  async editCustomerAddress(): Promise<void> {
    if (this.asking) return;
    this.asking = true;
    try {
      const { late, orders } = (this.loaded ??= await this.load());
      // the customer may have changed their mind while the code was on its way
      if (!this.offerAvailed() || this.destroyed.destroyed) return;
      const inputs = { orders, offer: this.offer };
      if (await this.dialogs.show(late.SampleAddressDialogComponent, inputs)) return;
    } catch (failure) {
      await this.failures.show(failure);
    } finally {
      this.asking = false;
    }
    this.clearFreeSample();
  }

  /** The tick, the address and the prepared order go together. */
  clearFreeSample(): void {
    this.offerAvailed.set(false);
    this.loaded?.orders.dropPreparation();
    this.offer.clearFreeSample();
  }

  /** Forgets the offer too. */
  clearOnChange(): void {
    this.clearFreeSample();
    this.offer.clearOnChange();
  }

  /**
   * Orders the sample for a customer who has just registered; nothing, at once, if they took none.
   * The promise gives the order number, or "" when the order failed, whatever is cleared meanwhile.
   */
  order(customer: SampleCustomer, intoAddressBook: boolean): Promise<string> | undefined {
    const orders = this.selectedAddress() && this.loaded?.orders;
    if (intoAddressBook) orders?.addAddress(customer.userid);
    const offerOrderId = orders?.initiateSampleOrder(customer);
    this.clearFreeSample();
    return offerOrderId;
  }

  /** True at its OK; false when the customer has gone to another page instead. */
  async congratulate(offerOrderId: string): Promise<boolean> {
    if (!this.loaded || this.destroyed.destroyed) return false;
    return (await this.dialogs.show(this.loaded.late.CongratulationsDialogComponent, { offerOrderId })) ?? false;
  }

  private async load() {
    const late = await import('./taken-sample');
    // beside this one's own offer, not the app's
    const own = Injector.create({ providers: [late.RegistrationOfferInitiationApiService], parent: this.injector });
    return { late, orders: own.get(late.RegistrationOfferInitiationApiService) };
  }
}

export const freeSampleProviders = [FreeSample, RegistrationOfferApiService, RegistrationOfferInitiationService];
