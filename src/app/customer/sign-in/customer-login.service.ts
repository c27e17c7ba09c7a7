/*
 * Fetches two settings of the shop and keeps each in a signal, from which the public values are
 * computed. Both start as undefined, which means "not told yet" and reads as no business customers
 * and no duty to register. Callers start the two requests themselves, in either order, and wait
 * for `known` before they rely on the values.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { CheckoutApiService } from '../../core/requests/checkout-api.service';
import { fields, firstOf, flag, listOf, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { SignOutService } from '../sign-out.service';

const storeSettings = firstOf(
  fields({ others: fields({ customer_settings: fields({ is_business_customer_enabled: flag }) }) }),
);
const checkoutSettings = firstOf(
  fields({ is_registration_mandatory: flag, registration_for: text, customer_type: listOf(text) }),
);

/**
 * Whether a new customer has to register, and who is meant by that.
 */
export interface RegistrationSettings {
  readonly mandatory: boolean;
  /** The customer types for which it is; "ALL" stands for every type. */
  readonly customers: readonly string[];
}

/** The shop's settings for registering. After a failed request the last known ones count. */
@Injectable({ providedIn: 'root' })
export class CustomerLoginService {
  private readonly api = inject(CheckoutApiService);
  private readonly signOut = inject(SignOutService);
  private readonly store = inject(Store);

  /**
   * Undefined until a request succeeds; `known` needs that apart from a plain false.
   */
  private readonly businessUsers = signal<boolean | undefined>(undefined);
  private readonly registration = signal<RegistrationSettings | undefined>(undefined);

  readonly enableBusinessUser = computed(() => !!this.businessUsers());
  readonly registrationSettings = computed(() => this.registration() ?? { mandatory: false, customers: [] });
  /** Whether the services have told both. Until then nobody knows what a new customer has to give. */
  readonly known = computed(() => this.businessUsers() !== undefined && this.registration() !== undefined);

  async getBusinessUserSettings(): Promise<boolean> {
    const { success, data } = await this.api.checkoutAPICall(this.store.endpoints.STORE_SETTING_GET_ALL);
    // A successful answer without readable settings becomes `{}` and counts as "not enabled". A
    // failed one gives undefined and leaves the signal as it was.
    const settings = success ? (storeSettings(data) ?? {}) : undefined;
    if (settings) this.businessUsers.set(!!settings.others?.customer_settings?.is_business_customer_enabled);
    return this.enableBusinessUser();
  }

  async checkoutSettings(): Promise<RegistrationSettings> {
    const { success, data } = await this.api.checkoutAPICall(this.store.endpoints.CHECKOUT_SETTINGS);
    const settings = success ? (checkoutSettings(data) ?? {}) : undefined;
    if (settings) {
      const { is_registration_mandatory: mandatory = false, registration_for, customer_type = [] } = settings;
      // With "specific" and `['business']` the list is `['business']`; with any other value, or
      // none, it is `['ALL']`.
      const named = registration_for?.toUpperCase() === 'SPECIFIC' ? customer_type : ['ALL'];
      // Where registering is not mandatory the answer's list is passed over and the earlier one
      // stays, which is empty at first.
      this.registration.set({ mandatory, customers: mandatory ? named : this.registrationSettings().customers });
    }
    return this.registrationSettings();
  }

  checkoutLogout(): Promise<void> {
    return this.signOut.signOut('checkout');
  }
}
