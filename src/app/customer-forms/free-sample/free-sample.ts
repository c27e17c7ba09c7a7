import { DestroyRef, Injectable, InjectionToken, Injector, Provider, inject, signal } from '@angular/core';
import { FailureService } from '../../core/requests/failure.service';
import { CustomerProfile } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { CustomerType } from '../../customer/sign-in/registration-fields';
import { SignUpOffer } from '../../customer/sign-in/sign-up-offer';
import { RegistrationOfferApiService } from '../../order/free-sample/registration-offer-api.service';
import type { RegistrationOfferInitiationApiService } from '../../order/free-sample/registration-offer-initiation-api.service';
import { Dialogs } from '../../ui/dialog/dialogs';

type Late = typeof import('./taken-sample');

/** What differs between the places where a guest registers. */
export interface FreeSampleRules {
  /** In these shops only a business finds the sample's address in its address book afterwards. */
  readonly keepsBusinessAddressOnly: readonly ShopTitle[];
}

const freeSampleRules = new InjectionToken<FreeSampleRules>('FreeSampleRules');

/** To be provided beside `provideSignIn`, with `app-free-sample` inside the panels. */
export function provideFreeSample(rules: FreeSampleRules): Provider[] {
  return [FreeSample, { provide: SignUpOffer, useExisting: FreeSample }, { provide: freeSampleRules, useValue: rules }];
}

/** A new customer's free sample, from the tick to the order number. Dialogs, map and pricing are loaded at the tick. */
@Injectable()
export class FreeSample implements SignUpOffer {
  private readonly destroyed = inject(DestroyRef);
  private readonly dialogs = inject(Dialogs);
  private readonly failures = inject(FailureService);
  private readonly injector = inject(Injector);
  private readonly offer = inject(RegistrationOfferApiService);
  private readonly rules = inject(freeSampleRules);
  private readonly store = inject(Store);

  private loaded?: { readonly late: Late; readonly orders: RegistrationOfferInitiationApiService };
  private asking = false;

  /** The box is ticked. The offer counts only with a saved address. */
  readonly offerAvailed = signal(false);
  readonly selectedAddress = this.offer.selectedAddress.asReadonly();
  /** From the registration on: the order's number, or "" when the order failed. Nothing where no sample was taken. */
  readonly offerOrderId = signal<string | undefined>(undefined);

  constructor() {
    // the offer's services may outlive this component, and must keep no address for the next guest
    this.destroyed.onDestroy(() => this.clearRegisterOffers());
  }

  read(): void {
    void this.offer.getRegistrationOffer();
  }

  offeredTo(type: CustomerType): boolean {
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
      // the customer may have changed their mind while the code was loading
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

  drop(): void {
    this.clearFreeSample();
    this.offerOrderId.set(undefined);
  }

  async take({ id, name, customer_type = '', phone_number }: CustomerProfile, type: CustomerType): Promise<void> {
    const orders = this.offeredTo(type) && this.selectedAddress() ? this.loaded?.orders : undefined;
    if (type === 'business' || !this.store.is(...this.rules.keepsBusinessAddressOnly)) orders?.addAddress(id);
    const customer = { userid: id, userName: name, type: customer_type, mobileNo: phone_number };
    this.offerOrderId.set(await orders?.initiateSampleOrder(customer));
    this.clearRegisterOffers();
  }

  /** Shows the order's number, if there is one. False when the customer has gone to another page instead of pressing OK. */
  async congratulate(): Promise<boolean> {
    const offerOrderId = this.offerOrderId();
    if (!offerOrderId || !this.loaded) return true;
    return (await this.dialogs.show(this.loaded.late.CongratulationsDialogComponent, { offerOrderId })) ?? false;
  }

  /** The tick, the address and the prepared order go together. */
  private clearFreeSample(): void {
    this.offerAvailed.set(false);
    this.loaded?.orders.dropPreparation();
    this.offer.clearFreeSample();
  }

  private clearRegisterOffers(): void {
    this.clearFreeSample();
    this.offer.clearOnChange();
  }

  private async load() {
    const late = await import('./taken-sample');
    // with this component's instance of the offer, which need not be the app's
    const own = Injector.create({ providers: [late.RegistrationOfferInitiationApiService], parent: this.injector });
    return { late, orders: own.get(late.RegistrationOfferInitiationApiService) };
  }
}
