/*
 * Gathers a shop's tax and shipping settings from three service calls and merges them into one
 * record for pricing. The two tax calls run one after the other, since the class labels from the
 * first pick the classes out of the second, while shipping is asked for beside them. One missing
 * part leaves the whole undefined, so no order is priced from half the settings.
 */
import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { firstOf } from '../../core/records/shapes';
import { taxZoneShape } from '../../core/requests/start-up-settings';
import { ShippingSettings, shippingMethodsShape, shippingSettingsOf } from './shipping-settings';
import { TaxRates, TaxSettings, taxRatesOf, taxSettingsOf, taxSettingsShape } from './tax-settings';

/** All that a shop has set up for pricing an order. */
export type PricingSettings = TaxSettings & TaxRates & ShippingSettings;

/** Asks the services at every call. What cannot be read gives nothing; the caller tells the customer. */
@Injectable({ providedIn: 'root' })
export class CheckoutSettingsService {
  private readonly services = inject(ServiceRequests);

  /** Call it once for each pricing, and pass the result on. */
  async getPricingSettings(): Promise<PricingSettings | undefined> {
    const [taxes, shipping] = await Promise.all([this.getTaxes(), this.getShippingSettings()]);
    return taxes && shipping && { ...taxes, ...shipping };
  }

  async getTaxes(): Promise<(TaxSettings & TaxRates) | undefined> {
    const settings = await this.getTaxSettings();
    // Without settings the zones are not asked for at all. A zone that lacks the handling fee's
    // class gives no rates, and so no taxes either.
    const rates = settings && (await this.getTaxRates(settings));
    return rates && { ...settings, ...rates };
  }

  async getShippingSettings(): Promise<ShippingSettings | undefined> {
    const read = firstOf(shippingMethodsShape);
    const answer = await this.services.ask('GET_SHIPMENTMETHODS', {}, { read, onFailure: 'log' });
    return answer.ok && answer.data ? shippingSettingsOf(answer.data) : undefined;
  }

  private async getTaxSettings(): Promise<TaxSettings | undefined> {
    const answer = await this.services.ask('TAXSETTINGS', {}, { read: firstOf(taxSettingsShape), onFailure: 'log' });
    // Unlike shipping, an answer without a record still gives settings here, with empty labels.
    // `taxRatesOf` then finds no class for the handling fee and gives nothing.
    return answer.ok ? taxSettingsOf(answer.data) : undefined;
  }

  private async getTaxRates(settings: TaxSettings): Promise<TaxRates | undefined> {
    const answer = await this.services.ask('GET_TAXZONES', {}, { read: firstOf(taxZoneShape), onFailure: 'log' });
    return answer.ok ? taxRatesOf(answer.data, settings) : undefined;
  }
}
