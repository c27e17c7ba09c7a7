/*
 * Asks the shop's services for cart, price, tax and carrier settings and writes the answers to
 * storage as strings. Each public method stands alone and sends its requests through one private
 * helper. Failed requests are caught within the method, so a caller gets no rejection from them;
 * what storage then holds differs from method to method.
 */
import { Injectable, inject } from '@angular/core';
import { AlertService } from '../messages/alert.service';
import { AppService } from '../requests/app.service';
import { EndpointKey } from '../requests/endpoint-table';
import { reasonOf } from '../requests/failure.service';
import { LocalService } from '../storage/local.service';
import { ResponseEnvelope } from '../requests/records';
import { RequestFailure, failureBody } from '../requests/request-failure';
import { Store } from './store';

interface StoreSettings {
  cart_settings?: {
    show_subtotal?: boolean;
    cart_icon_option?: string;
    max_cart_qty?: number | string;
    min_order_quantity?: number | string;
    min_order_amount?: number | string;
  };
  price_settings?: Record<string, unknown>;
}

/**
 * Storage keys on the left, the fields of `price_settings` they are filled from on the right.
 */
const priceKeys = {
  price_strikeout_in_detail_screen: 'is_enable_price_strikeout_in_detail_screen_enabled',
  price_strikeout_in_home_screen: 'is_enable_price_strikeout_in_home_screen_enabled',
  price_strikeout_in_list_screen: 'is_enable_price_strikeout_in_list_screen_enabled',
  show_price_key: 'show_price_key',
  strike_out_price_key: 'strike_out_price_key',
};

interface TaxSettings {
  class?: { tax_class_product?: string; tax_class_handling_fee?: string; tax_class_shipping?: string };
}

interface TaxZone {
  id: number;
  tax_rates?: {
    tax_class_rates?: { tax_class_name?: string; tax_class_rate_percent?: number | string; tax_class_id?: number }[];
  }[];
}

interface CarrierRecord {
  trackable_integrator_reference_id?: number | string;
  trackable_integrator_reference_name?: string;
}

/** Loads the shop's run-time settings into storage, where the pages read them. */
@Injectable({ providedIn: 'root' })
export class StartUpSettings {
  private readonly app = inject(AppService);
  private readonly alerts = inject(AlertService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /**
   * A failed request stores the cart defaults, while an answer without records leaves storage as
   * it is. Otherwise only the first record counts.
   */
  async getStoreSetting(): Promise<void> {
    let records: { others?: StoreSettings }[] | undefined;
    try {
      records = (await this.ask<{ others?: StoreSettings }[]>('STORE_SETTING_GET_ALL')).result?.data;
    } catch {
      return this.storeCartSettings({});
    }
    if (!records?.length) return;
    const { cart_settings = {}, price_settings } = records[0].others ?? {};
    this.storeCartSettings(cart_settings);
    if (cart_settings.show_subtotal) this.app.showSubTotal = true;
    if (!price_settings) return;
    // Only null and undefined become an empty string; a false is kept as the text "false".
    for (const [key, field] of Object.entries(priceKeys)) this.storage.set(key, String(price_settings[field] ?? ''));
  }

  /**
   * The settings name a tax class for each kind of charge, and the zones hold the rates of those
   * classes, so both answers are needed before a rate can be stored.
   */
  async getTaxRatesandSettings(): Promise<void> {
    try {
      const settings = await this.ask<TaxSettings[]>('TAXSETTINGS');
      if (settings.success !== 1 || !settings.result?.data?.length) {
        return console.warn('No tax Settings', settings.message);
      }
      // Zeros go in before the second request, so that rates of an earlier visit do not outlive a
      // failure or an answer without zones.
      for (const key of ['HandlingTax', 'NormalTax', 'ShippingTax']) this.storage.set(key, '0');
      const zones = await this.ask<TaxZone[]>('GET_TAXZONES');
      // Thrown so that a refusal inside a successful response reaches the catch below and its
      // message is shown like that of a failed request.
      if (zones.success !== 1)
        throw new RequestFailure(zones.status_code ?? 200, { error: { message: zones.message } });
      if (zones.result?.data?.length) this.storeTaxes(settings.result.data[0], zones.result.data[0]);
    } catch (failure) {
      const message = failureBody(failure)?.error?.message;
      if (message) this.alerts.error(message);
      else console.warn(reasonOf(failure), failure);
    }
  }

  /**
   * Takes two steps: the first carrier gives the id of an integration, and the second request
   * looks that integration up.
   */
  async getShippingCarriers(): Promise<void> {
    try {
      const carriers = await this.ask<CarrierRecord[]>('GETSHIPPINGCARRIERS');
      const carrier = carriers.success === 1 ? carriers.result?.data?.[0] : undefined;
      if (!carrier?.trackable_integrator_reference_id) return;
      const id = Number(carrier.trackable_integrator_reference_id);
      const integrations = await this.ask<{ name?: string }[]>('GET_PAYMENTSETTINGS', { id });
      if (integrations.success !== 1) return console.warn(integrations.message);
      const names = [carrier.trackable_integrator_reference_name, integrations.result?.data?.[0]?.name];
      // Both the carrier record and the integration have to bear this name; if either lacks it,
      // nothing is stored.
      if (names.every((name) => name === 'PickDrop')) this.storage.set('PickDropCall', 'true');
    } catch (failure) {
      console.warn(reasonOf(failure), failure);
    }
  }

  /**
   * Without `find` the filter goes out empty. Callers have to check `success` themselves, since an
   * answer can arrive and still report a refusal.
   */
  private ask<T>(endpoint: EndpointKey, find: Record<string, unknown> = {}): Promise<ResponseEnvelope<T>> {
    return this.app.postApiCall(this.app.envelope({ extras: { find } }), this.store.endpoints[endpoint]);
  }

  /**
   * Because of `||`, a 0 or an empty string counts as not set: a `max_cart_qty` of 0 is stored as
   * "10". Called with an empty object, it stores every default.
   */
  private storeCartSettings(settings: NonNullable<StoreSettings['cart_settings']>): void {
    this.storage.set('show_subtotal', String(settings.show_subtotal || false));
    this.storage.set('cart_icon_option', settings.cart_icon_option || 'Show Item Count');
    this.storage.set('max_cart_qty', String(settings.max_cart_qty || 10));
    this.storage.set('min_order_qty', String(settings.min_order_quantity || 0));
    this.storage.set('min_order_amt', String(settings.min_order_amount || 1000));
  }

  /**
   * Matches rates to charges by class name, within the zone's first entry of `tax_rates`. Charges
   * without a match keep id 0 and an empty class.
   */
  private storeTaxes(settings: TaxSettings, zone: TaxZone): void {
    const ids = { rateId: zone.id, productTaxId: 0, handlingTaxId: 0, shippingTaxId: 0 };
    const classes = { productTaxClass: '', handlingTaxClass: '', shippingTaxClass: '' };
    // The second item is the stem of the keys in `ids` and `classes`: "productTax" leads to
    // `productTaxId` and `productTaxClass`. `as const` keeps the stems literal, so the compiler
    // can check those keys.
    const kinds = [
      ['NormalTax', 'productTax', settings.class?.tax_class_product],
      ['HandlingTax', 'handlingTax', settings.class?.tax_class_handling_fee],
      ['ShippingTax', 'shippingTax', settings.class?.tax_class_shipping],
    ] as const;
    for (const rate of zone.tax_rates?.[0]?.tax_class_rates ?? []) {
      for (const [key, kind, name] of kinds) {
        // One rate may serve several charges: if product and shipping share a class of 18 per
        // cent, both `NormalTax` and `ShippingTax` become "18". If a class name occurs twice, the
        // later rate wins.
        if (!name || rate.tax_class_name !== name) continue;
        this.storage.set(key, String(Number(rate.tax_class_rate_percent) || 0));
        ids[`${kind}Id`] = rate.tax_class_id ?? 0;
        classes[`${kind}Class`] = name;
      }
    }
    this.storage.set('TAXIDS', JSON.stringify(ids));
    this.storage.set('ORDERTAXLABELS', JSON.stringify({ ...ids, ...classes }));
  }
}
