/*
 * Runs the loads of `StartUpSettings` against faked services and checks what ends up in
 * `localStorage`. A test first queues an answer or a failure for an endpoint, then awaits the
 * load, then reads the stored keys. Expected values are strings or null, because storage holds
 * text and gives null for a key that was not written.
 */
import { TestBed } from '@angular/core/testing';
import { AppService } from './app.service';
import { StartUpSettings } from './start-up-settings';
import { FakeServices, openShop } from '../testing/shop-under-test';

/**
 * Wraps records in the reply that `ask` accepts; called with none, it gives a success with an
 * empty list.
 */
const data = (...records: object[]) => ({ success: 1, status_code: 200, result: { data: records } });
const stored = (...keys: string[]) => keys.map((key) => localStorage.getItem(key));
/**
 * The order must match that of `defaults` and of the values expected in the table below.
 */
const cartKeys = ['show_subtotal', 'cart_icon_option', 'max_cart_qty', 'min_order_qty', 'min_order_amt'];
const defaults = ['false', 'Show Item Count', '10', '0', '1000'];

describe('the settings that a start loads', () => {
  let services: FakeServices;
  let settings: StartUpSettings;

  beforeEach(() => {
    services = openShop('Kestrune');
    settings = TestBed.inject(StartUpSettings);
  });

  // Zero and empty text count as not set: a `max_cart_qty` of 0 is stored as "10", and a
  // `min_order_amount` of 0 as "1000".
  it.each<[string, object, (string | null)[]]>([
    [
      'set',
      {
        cart_settings: {
          show_subtotal: true,
          cart_icon_option: 'Show Total Quantity',
          max_cart_qty: 25,
          min_order_quantity: '2',
          min_order_amount: 300,
        },
      },
      ['true', 'Show Total Quantity', '25', '2', '300'],
    ],
    [
      '0 or empty',
      {
        cart_settings: {
          show_subtotal: false,
          cart_icon_option: '',
          max_cart_qty: 0,
          min_order_quantity: '',
          min_order_amount: 0,
        },
      },
      defaults,
    ],
    ['missing', {}, defaults],
    ['null', { cart_settings: null, price_settings: null }, defaults],
  ])('stores cart settings that are %s', async (_, others, values) => {
    services.answer('STORE_SETTING_GET_ALL', data({ others }));
    await settings.getStoreSetting();
    expect(stored(...cartKeys)).toEqual(values);
  });

  it('keeps what an earlier start stored when there is no record, and takes the defaults after a failure', async () => {
    localStorage.setItem('max_cart_qty', '7');
    localStorage.setItem('show_price_key', 'Sale Price');
    services.answer('STORE_SETTING_GET_ALL', data());
    await settings.getStoreSetting();
    // The null shows that the load returned before writing anything, not even defaults.
    expect(stored('max_cart_qty', 'min_order_amt')).toEqual(['7', null]);

    TestBed.inject(AppService).showSubTotal.set(true);
    services.fail('STORE_SETTING_GET_ALL');
    await settings.getStoreSetting();
    // A failure writes the cart defaults over the 7, but leaves the price keys alone.
    expect(stored(...cartKeys, 'show_price_key')).toEqual([...defaults, 'Sale Price']);
    // The default "false" goes to storage only; the signal keeps its value.
    expect(TestBed.inject(AppService).showSubTotal()).toBe(true);
  });

  // "Goods" serves products and shipping, so both get 18. The rate named "fee" differs in case
  // from the class "Fee", so handling keeps the 0 that was stored before the zones were asked for.
  it('finds the rate of each tax class, one rate for several classes included', async () => {
    services.answer(
      'TAXSETTINGS',
      data({ class: { tax_class_product: 'Goods', tax_class_handling_fee: 'Fee', tax_class_shipping: 'Goods' } }),
    );
    services.answer(
      'GET_TAXZONES',
      data({
        id: 4,
        tax_rates: [
          {
            tax_class_rates: [
              { tax_class_name: 'Goods', tax_class_rate_percent: '18', tax_class_id: 1 },
              { tax_class_name: 'fee', tax_class_rate_percent: 5, tax_class_id: 2 },
            ],
          },
        ],
      }),
    );
    await settings.getTaxRatesandSettings();
    expect(stored('NormalTax', 'HandlingTax', 'ShippingTax')).toEqual(['18', '0', '18']);
    // Compared as text, so the order of the keys counts too.
    expect(localStorage.getItem('TAXIDS')).toBe('{"rateId":4,"productTaxId":1,"handlingTaxId":0,"shippingTaxId":1}');
    expect(JSON.parse(localStorage.getItem('ORDERTAXLABELS') ?? '')).toMatchObject({
      productTaxClass: 'Goods',
      handlingTaxClass: '',
    });
  });

  // Both names have to be "PickDrop"; one alone leaves the key unset.
  it.each([
    ['PickDrop', 'PickDrop', 'true'],
    ['PickDrop', 'Other', null],
    ['Other', 'PickDrop', null],
  ])('marks pick-and-drop for a carrier of %s with the settings of %s', async (carrier, integration, marked) => {
    services.answer(
      'GETSHIPPINGCARRIERS',
      data({ id: 1, trackable_integrator_reference_id: '31', trackable_integrator_reference_name: carrier }),
    );
    services.answer('GET_PAYMENTSETTINGS', data({ name: integration }));
    await settings.getShippingCarriers();
    expect(localStorage.getItem('PickDropCall')).toBe(marked);
    // The reply gives the id as the text "31", and the request sends it as a number.
    expect(services.sentTo('GET_PAYMENTSETTINGS')[0].extras?.find).toEqual({ id: 31 });
  });
});
