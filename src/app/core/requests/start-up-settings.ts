/*
 * Asks the services for cart, price, tax and carrier settings, reduces each reply to its first
 * record by a shape, and writes the values to storage as text. The three loads do not depend on
 * each other, but the tax and carrier loads each make two requests in turn, the second only if the
 * first gave something to go on. A failed store load is remembered in `guessed`, so that
 * `replaceGuesses` can repeat it before the limits are applied.
 */
import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../messages/alert.service';
import { AppService } from './app.service';
import { ServiceRequests } from './service-requests';
import { Read, dictionaryOf, fields, firstOf, flag, listOf, number, numberOrText, text } from '../records/shapes';
import { LocalService } from '../storage/local.service';

const cartSettingsShape = fields({
  show_subtotal: flag,
  cart_icon_option: text,
  max_cart_qty: numberOrText,
  min_order_quantity: numberOrText,
  min_order_amount: numberOrText,
});

const storeSettingsShape = fields({
  others: fields({
    cart_settings: cartSettingsShape,
    price_settings: dictionaryOf((value) => text(value) ?? flag(value)),
  }),
});

/**
 * Pairs of the storage key and the field of `price_settings` that fills it.
 */
const priceKeys = [
  ['price_strikeout_in_detail_screen', 'is_enable_price_strikeout_in_detail_screen_enabled'],
  ['price_strikeout_in_home_screen', 'is_enable_price_strikeout_in_home_screen_enabled'],
  ['price_strikeout_in_list_screen', 'is_enable_price_strikeout_in_list_screen_enabled'],
  ['show_price_key', 'show_price_key'],
  ['strike_out_price_key', 'strike_out_price_key'],
] as const;

const taxSettingsShape = fields({
  class: fields({ tax_class_product: text, tax_class_handling_fee: text, tax_class_shipping: text }),
});

export const taxRateShape = fields({
  tax_class_name: text,
  tax_class_rate_percent: number,
  tax_class_id: numberOrText,
});

export const taxZoneShape = fields({
  id: numberOrText,
  tax_rates: listOf(fields({ tax_class_rates: listOf(taxRateShape) })),
});

const carrierShape = fields({ trackable_integrator_reference_id: number, trackable_integrator_reference_name: text });

/** Loads the shop's run-time settings into storage, where the pages read them. */
@Injectable({ providedIn: 'root' })
export class StartUpSettings {
  private readonly app = inject(AppService);
  private readonly alerts = inject(AlertService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  /** The store's settings did not come, so the limits in storage are the defaults and not the shop's own. */
  private guessed = false;

  /** For whoever is about to hold a customer to the limits. */
  async replaceGuesses(): Promise<void> {
    // Asks again only after a failure; once a load gets a reply, this does nothing.
    if (this.guessed) await this.getStoreSetting();
  }

  async getStoreSetting(): Promise<void> {
    const read = firstOf(storeSettingsShape);
    const answer = await this.services.ask(
      'STORE_SETTING_GET_ALL',
      {},
      { read, accept: 'lenient', onFailure: 'quiet' },
    );
    // A refusal is a reply, so it does not count as a guess and storage stays as it was. Any later
    // load that gets a reply clears the mark.
    this.guessed = !answer.ok && !answer.failure.refusal;
    // a reply without a record leaves what an earlier start has stored
    if (!answer.ok) return this.guessed ? this.storeCartSettings({}) : undefined;
    if (!answer.data) return;
    const { cart_settings = {}, price_settings } = answer.data.others ?? {};
    this.storeCartSettings(cart_settings);
    // Only ever switches the signal on; a false setting reaches storage but not the signal.
    if (cart_settings.show_subtotal) this.app.showSubTotal.set(true);
    if (!price_settings) return;
    // A field that the record lacks is stored as empty text, replacing an earlier value.
    for (const [key, field] of priceKeys) this.storage.set(key, String(price_settings[field] ?? ''));
  }

  async getTaxRatesandSettings(): Promise<void> {
    const settings = await this.services.ask('TAXSETTINGS', {}, { read: firstOf(taxSettingsShape), onFailure: 'log' });
    if (!settings.ok) return this.tell(settings.failure.body?.error?.message);
    if (!settings.data) return console.warn('No tax Settings', settings.message);
    // Zeroed before the zones are asked for, so that a class without a matching rate, or a failed
    // second request, leaves 0 and not the rate of an earlier start.
    for (const key of ['HandlingTax', 'NormalTax', 'ShippingTax'] as const) this.storage.set(key, '0');
    const zone = await this.services.ask('GET_TAXZONES', {}, { read: firstOf(taxZoneShape), onFailure: 'log' });
    // A refusal carries its words in `message`; for other failures they are looked for in the
    // error body.
    if (!zone.ok) return this.tell(zone.failure.refusal ? zone.message : zone.failure.body?.error?.message);
    // Without a zone the rates stay 0, and `TAXIDS` and `ORDERTAXLABELS` are not rewritten.
    if (zone.data) this.storeTaxes(settings.data, zone.data);
  }

  /** Stores only `PickDropCall`, which the app never reads. */
  async getShippingCarriers(): Promise<void> {
    const carrier = await this.services.ask(
      'GETSHIPPINGCARRIERS',
      {},
      { read: firstOf(carrierShape), onFailure: 'log' },
    );
    // The id is what the second request searches by, so a missing id or 0 ends the load here.
    if (!carrier.ok || !carrier.data?.trackable_integrator_reference_id) return;
    const { trackable_integrator_reference_id: id, trackable_integrator_reference_name: name } = carrier.data;
    const read = firstOf(fields({ name: text }));
    const integration = await this.services.ask('GET_PAYMENTSETTINGS', { find: { id } }, { read, onFailure: 'log' });
    if (integration.ok && name === 'PickDrop' && integration.data?.name === name)
      this.storage.set('PickDropCall', 'true');
  }

  /**
   * Shows nothing when the service gave no words; the "log" policy has already written the failure
   * to the console.
   */
  private tell(message: string | undefined): void {
    if (message) this.alerts.error(message, briefly);
  }

  /**
   * Writes all five keys on each call, so `{}` stores the full set of defaults. `||` makes 0 and
   * empty text fall back as well: a minimum amount of 0 becomes "1000".
   */
  private storeCartSettings(settings: Read<typeof cartSettingsShape>): void {
    this.storage.set('show_subtotal', String(settings.show_subtotal || false));
    this.storage.set('cart_icon_option', settings.cart_icon_option || 'Show Item Count');
    this.storage.set('max_cart_qty', String(settings.max_cart_qty || 10));
    this.storage.set('min_order_qty', String(settings.min_order_quantity || 0));
    this.storage.set('min_order_amt', String(settings.min_order_amount || 1000));
  }

  private storeTaxes(settings: Read<typeof taxSettingsShape>, zone: Read<typeof taxZoneShape>): void {
    const ids: Record<string, number | string | undefined> = {
      rateId: zone.id,
      productTaxId: 0,
      handlingTaxId: 0,
      shippingTaxId: 0,
    };
    const classes = { productTaxClass: '', handlingTaxClass: '', shippingTaxClass: '' };
    // Each row holds the storage key for the rate, the stem of the names in `ids` and `classes`,
    // and the shop's class name. "productTax" thus fills `productTaxId` and `productTaxClass`.
    const kinds = [
      ['NormalTax', 'productTax', settings.class?.tax_class_product],
      ['HandlingTax', 'handlingTax', settings.class?.tax_class_handling_fee],
      ['ShippingTax', 'shippingTax', settings.class?.tax_class_shipping],
    ] as const;
    // Only the first entry of `tax_rates` is used.
    for (const rate of zone.tax_rates?.[0]?.tax_class_rates ?? []) {
      for (const [key, kind, name] of kinds) {
        // Names must match exactly, case included. The loop goes on after a match, so one rate can
        // serve several kinds, and of two rates with the same name the later one wins.
        if (!name || rate.tax_class_name !== name) continue;
        this.storage.set(key, String(rate.tax_class_rate_percent ?? 0));
        ids[`${kind}Id`] = rate.tax_class_id ?? 0;
        classes[`${kind}Class`] = name;
      }
    }
    this.storage.set('TAXIDS', JSON.stringify(ids));
    // The labels repeat the ids, so a reader of this key needs no second lookup.
    this.storage.set('ORDERTAXLABELS', JSON.stringify({ ...ids, ...classes }));
  }
}
