/*
 * Answers the app's requests for a shop's settings. A builder takes the shop of the call and
 * returns one record or several; `answer` wraps it, so that the records are filtered by what the
 * call looks for and sent as a list. Nothing is stored between calls: what depends on the shop is
 * built anew each time, while statuses, status flows and selection steps are built once at load
 * and are the same for all shops. Records refer to one another by id and by name, so the tables
 * that several builders read must keep both in step.
 */
import type { ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import { list, type Answers, type Call } from './answer.ts';
import { matches, type Data } from './records.ts';
import type { Shop } from './shops.ts';

/** The settings that a shop's owner makes once: the same for all shops, except where a table here names some. */

const foodShops = ['Moribel', 'Gorvella', 'Quirrel', 'Gremtoll', 'Belquist'] as const satisfies ShopTitle[];
/**
 * The one switch between food and goods figures: tax, minimum order, fees, opening hours, delivery
 * times and billing address all follow it. Adding a title to `foodShops` therefore changes all of
 * these at once.
 */
export const sellsFood = (shop: Shop) => shop.is(...foodShops);

/** Shops whose goods are ordered by the hundred. */
const bulkLimits: Partial<Record<ShopTitle, number>> = {
  Trelmont: 100_000,
  Salvinth: 1000,
  Vindrakol: 500,
  Elstoven: 5000,
  Dunmerrow: 1000,
  Dristafel: 1000,
  Harrowind: 500,
  Yestrum: 1000,
};

/**
 * Sets only the flag in the store settings. `checkoutFlows` sends the flow for business customers
 * to the other shops as well.
 */
const businessShops = [
  'Yarrowin',
  'Salvinth',
  'Vindrakol',
  'Vospery',
  'Dunmerrow',
  'Harrowind',
  'Trelmont',
] as const satisfies ShopTitle[];

/** Of the signs that are not codes themselves, as "CHF" is. */
const currencyCodes: Record<string, string> = { '₹': 'INR', SR: 'SAR' };

/**
 * A shop that is not in `bulkLimits` may have 25 in the cart: Elstoven gets 5000, Moribel 25. The
 * smallest order is 100 for food and 200 for other goods.
 */
function storeSettings(shop: Shop): Data {
  return {
    id: 1,
    others: {
      cart_settings: {
        show_subtotal: true,
        cart_icon_option: shop.is('Hestimor', 'Quirrel') ? 'Show Total Quantity' : 'Show Item Count',
        max_cart_qty: bulkLimits[shop.title] ?? 25,
        min_order_quantity: 1,
        min_order_amount: sellsFood(shop) ? 100 : 200,
      },
      price_settings: {
        is_enable_price_strikeout_in_detail_screen_enabled: true,
        is_enable_price_strikeout_in_home_screen_enabled: true,
        is_enable_price_strikeout_in_list_screen_enabled: true,
        show_price_key: 'Sale Price',
        strike_out_price_key: 'MSRP',
      },
      customer_settings: { is_business_customer_enabled: shop.is(...businessShops) },
      package_settings: { product_package_cost: shop.is('Brisolen') ? 1 : 0 },
    },
  };
}

/**
 * Read by both `taxSettings` and `taxZone`, so that a class has the same name in the two answers.
 */
const taxClasses = {
  tax_class_product: 'Goods',
  tax_class_handling_fee: 'Handling fee',
  tax_class_shipping: 'Delivery',
};

/**
 * Only the catalogue prices differ by shop. Delivery and discounts are reckoned without tax
 * everywhere.
 */
const taxSettings = (shop: Shop) => ({
  id: 1,
  class: taxClasses,
  calculation: {
    catalog_prices: shop.is('Yarrowin', 'Wendalis', 'Hestimor', 'Marvolt Cosmetics', 'Pelvandy', 'Vospery')
      ? 'including tax'
      : 'excluding tax',
    shipping_prices: 'excluding tax',
    apply_discount_on_prices: 'excluding tax',
  },
});

/**
 * One zone with one tax for every shop. Only the rate of the goods differs, 5 percent for food and
 * 18 for the rest; handling and delivery stay at 18 in food shops too.
 */
function taxZone(shop: Shop): Data {
  const rate = (tax_class_id: number, tax_class_name: string, tax_class_rate_percent: number) => ({
    tax_class_id,
    tax_class_name,
    tax_class_rate_percent,
  });
  return {
    id: 1,
    name: 'India',
    tax_rates: [
      {
        id: 1,
        name: 'GST',
        tax_class_rates: [
          rate(1, taxClasses.tax_class_product, sellsFood(shop) ? 5 : 18),
          rate(2, taxClasses.tax_class_handling_fee, 18),
          rate(3, taxClasses.tax_class_shipping, 18),
          rate(4, 'Other goods', 12),
        ],
      },
    ],
  };
}

/**
 * `carrier` refers to a partner by this id and name, and `integrations` lists the partners under
 * the same ones.
 */
const partners = { PickDrop: 1, DUNZO: 2, DELHIVERY: 3 } as const;

/**
 * A shop without an entry delivers at a flat rate. The type admits only names from `partners`, so
 * each carrier here has an id.
 */
const carriers: Partial<Record<ShopTitle, keyof typeof partners>> = {
  Moribel: 'PickDrop',
  Gorvella: 'PickDrop',
  Quirrel: 'PickDrop',
  Belquist: 'PickDrop',
  Gremtoll: 'DUNZO',
  Elstoven: 'DELHIVERY',
  Kestrune: 'DELHIVERY',
  Salvinth: 'DELHIVERY',
  Pelvandy: 'DELHIVERY',
  Dristafel: 'DELHIVERY',
  Yarrowin: 'DELHIVERY',
  Vospery: 'DELHIVERY',
  Dunmerrow: 'DELHIVERY',
  Harrowind: 'DELHIVERY',
  'Marvolt Cosmetics': 'DELHIVERY',
};

function carrier(shop: Shop): Data {
  // Undefined for a shop that is not in the table. Spreading undefined adds nothing, so the two
  // reference fields are then absent altogether. Kestrune gets the name DELHIVERY with the
  // reference 3; Trelmont gets "Flat Rate" and no reference.
  const name = carriers[shop.title];
  return {
    id: 1,
    carrier_name: name ?? 'Flat Rate',
    gps_location: !shop.is('Vindrakol'),
    ...(name && { trackable_integrator_reference_id: partners[name], trackable_integrator_reference_name: name }),
  };
}

/** The URL under which browsers find the gateways' pages. */
export const paymentPages = 'http://127.0.0.1:5621/api/payment';

/**
 * These ids share one list with those of `partners` in `integrations`, so the two ranges must not
 * overlap. 0 is taken as well: the offline payment methods use it for having no gateway.
 */
const gatewayIds = { ICICI: 11, PAYU: 12, HDFC: 13, STRIPE: 14 } as const;

/** The delivery partners and payment gateways that the shop uses. */
function integrations(): Data[] {
  // Every value is text, numbers and booleans included. Success and failure lead to the same
  // result page. The partners get these attributes just as the gateways do.
  const attributes = Object.entries({
    PaymentgatewayURL: `${paymentPages}/gateway`,
    storename: '1000001',
    currency: '356',
    timezone: 'Asia/Calcutta',
    mode: 'payonly',
    hash_algorithm: 'SHA256',
    responseSuccessURL: `${paymentPages}/result`,
    responseFailURL: `${paymentPages}/result`,
    authenticateTransaction: 'true',
  }).map(([key, value]) => ({ key, value }));
  // The partners come first, then the gateways. A name that stood in both tables would give one
  // record only, with the gateway's id.
  return Object.entries({ ...partners, ...gatewayIds }).map(([name, id]) => ({ id, name, title: name, attributes }));
}

/**
 * The order matters: `orderStatuses` numbers the entries from 1, so Pending is 1 and Cancelled is
 * 9. A status put in between moves the ids of all that follow.
 */
const statusNames = {
  Pending: 'Order Started',
  'Awaiting Payment': 'Waiting for Payment',
  Confirmed: 'Order Confirmed',
  Processing: 'Being Prepared',
  'Awaiting Shipment': 'Packed',
  'Order Ready for Pickup': 'Ready for Pickup',
  Shipped: 'On the Way',
  Delivered: 'Delivered',
  Cancelled: 'Cancelled',
} as const;

export type OrderLabel = keyof typeof statusNames;

/**
 * The cast is needed because `Object.entries` gives its keys as plain strings.
 */
export const orderStatuses = Object.entries(statusNames).map(([system_label, custom_label], index) => ({
  id: index + 1,
  system_label: system_label as OrderLabel,
  custom_label,
}));

export const customLabel = (label: OrderLabel): string => statusNames[label];

/**
 * The ids 1 and 2 are those that `paymentMethods` names as `order_status_flow_id`, so the two
 * titles must keep their order. Cancelled is no step of a flow. Since it stands last in
 * `statusNames`, each sequence number equals the status id; were it moved up, the statuses after
 * it would have a sequence one below their id.
 */
const statusFlows = ['Online payment', 'Offline payment'].map((title, index) => ({
  id: index + 1,
  name: title,
  title,
  statuses: orderStatuses
    .filter((status) => status.system_label !== 'Cancelled')
    .map((status, sequence) => ({
      status_id: status.id,
      status_name: status.custom_label,
      system_label: status.system_label,
      custom_label: status.custom_label,
      process: status.system_label,
      sequence: sequence + 1,
      sms_notification: false,
      email_notification: true,
      push_notification: false,
    })),
}));

/**
 * A shop can change a method's title but not its name: Dunmerrow shows "COD", and the name is
 * still "Cash On Delivery".
 */
function paymentMethods(shop: Shop): Data {
  const online = (name: keyof typeof gatewayIds, title: string) => ({
    name,
    order_status_flow_id: 1,
    settings: { title, payment_integrator_reference_id: gatewayIds[name] },
  });
  // The title is the name unless another is given.
  const offline = (name: string, title = name) => ({
    name,
    order_status_flow_id: 2,
    settings: { title, payment_integrator_reference_id: 0 },
  });
  return {
    id: 1,
    offline_methods: [
      offline('Cash On Delivery', shop.is('Dunmerrow') ? 'COD' : 'Cash On Delivery'),
      offline('Pay In Store'),
    ],
    online_methods: [
      online('ICICI', 'ICICI Payment Gateway'),
      online('PAYU', 'PayU Payment Gateway'),
      online('HDFC', shop.is('Dunmerrow') ? 'HDFC Gateway' : 'HDFC Payment Gateway'),
      online('STRIPE', 'Stripe Payment Gateway'),
    ],
  };
}

/** In these shops no order is large enough for free delivery. Single products can still have it. */
const alwaysCharging = [
  'Vindrakol',
  'Wendalis',
  'Ostrevy',
  'Dunmerrow',
  'Moribel',
  'Pomberlin',
  'Dristafel',
  'Tovrin',
] as const satisfies ShopTitle[];

/**
 * Traced for Gorvella, a food shop: delivery costs 40 plus 20 for packing, and is free from 1000.
 * Moribel takes 3 percent for packing instead of the 20, and is in `alwaysCharging`, so its free
 * delivery is off. A goods shop without exceptions charges 60, nothing for packing, and delivers
 * free from 2000.
 */
function shippingMethods(shop: Shop): Data {
  const fee = (handling_fee: number, fee_type = 'FIXED AMOUNT') => ({
    display_name: 'Packing Charges',
    fee_type,
    handling_fee,
  });
  return {
    id: 1,
    delivery_details: {
      no_deliveries_only_pickup: shop.is('Trombey'),
      display_name: shop.is('Tovrin') ? 'No Delivery' : 'Delivery',
    },
    pickup_in_store: {
      is_enabled: !shop.is('Vospery', 'Tovrin'),
      display_name: 'Pickup',
      handling_fees: fee(sellsFood(shop) ? 10 : 0),
    },
    flat_rate: {
      is_enabled: true,
      display_name: 'Delivery Charges',
      type: shop.is('Pomberlin') ? 'PER ITEM' : 'PER ORDER',
      settings: { rate: sellsFood(shop) ? 40 : 60 },
      handling_fees: shop.is('Moribel') ? fee(3, 'PERCENTAGE') : fee(sellsFood(shop) ? 20 : 0),
    },
    free_shipping: { is_enabled: !shop.is(...alwaysCharging), min_order_amount: sellsFood(shop) ? 1000 : 2000 },
  };
}

/**
 * The prices run from 30 for 1 km to 100 for 15 km (30 + 5 × 14); there is no entry beyond that.
 * The list is sent even where the flag is false.
 */
const fixedDeliveryPrices = (shop: Shop) => ({
  id: 1,
  fixed_shippping_price: shop.is('Moribel', 'Belquist', 'Dristafel'),
  fixed_shipping_price_list: Array.from({ length: 15 }, (_, index) => ({
    km: index + 1,
    price_for_km: 30 + 5 * index,
  })),
});

const allDay = [{ from: '12:00 AM', to: '11:59 PM' }];
const mealTimes = [
  { from: '11:30 AM', to: '03:30 PM' },
  { from: '06:30 PM', to: '10:30 PM' },
];

/** Kitchens take orders all day and deliver at meal times. No hours for orders means that they are always taken. */
const acceptanceTimes = (shop: Shop) => ({
  id: 1,
  order_acceptance_timing: sellsFood(shop) ? allDay : [],
  delivery_acceptance_timing: sellsFood(shop) ? mealTimes : allDay,
});

/**
 * The keys are the step names in the answer, and the only ones that `stepNames` may return; the
 * values are their labels.
 */
const stepLabels = {
  Customer: 'Sign in',
  Delivery: 'Delivery or pickup',
  Shipping: 'Address',
  Review: 'Your order',
  Payment: 'Payment',
};

function stepNames(shop: Shop, flow: string): (keyof typeof stepLabels)[] {
  // Without a Delivery step, these shops send no delivery types or times in either flow.
  if (shop.is('SorrelbyStore', 'Tovrin')) return ['Customer', 'Shipping', 'Review', 'Payment'];
  // Only the business customers of this shop see their order before they choose the delivery; its
  // other customers get the usual steps.
  if (shop.is('Harrowind') && flow === 'Business Customer')
    return ['Customer', 'Review', 'Delivery', 'Shipping', 'Payment'];
  return ['Customer', 'Delivery', 'Shipping', 'Review', 'Payment'];
}

function checkoutFlows(shop: Shop): Data[] {
  const soonest = shop.is('Belquist') ? 'Express Delivery 90 Mins' : 'Now';
  // Food can also be ordered for later, other goods only for the soonest time. Belquist is a food
  // shop, so it offers "Express Delivery 90 Mins", "Later" and "Pre Order".
  const delivery_details = {
    delivery_preferred_time: sellsFood(shop) ? [soonest, 'Later', 'Pre Order'] : [soonest],
    delivery_time: shop.is('Quirrel') ? ['12:30 PM', '07:30 PM'] : [],
    expiry_day_for_pre_order: 7,
    prior_time: 60,
  };
  // Positions count the steps that the shop really has: Shipping is third as a rule, but second in
  // Tovrin. The Delivery step of Zorvik keeps its delivery types and has null for details.
  return ['Individual Customer', 'Business Customer'].map((name, index) => ({
    id: index + 1,
    name,
    steps: stepNames(shop, name).map((step_name, position) => ({
      step_name,
      step_label: stepLabels[step_name],
      sequence: position + 1,
      delivery_types: step_name === 'Delivery' ? ['By Air', 'By Road'] : [],
      delivery_details: step_name === 'Delivery' && !shop.is('Zorvik') ? delivery_details : null,
    })),
  }));
}

/**
 * Zorvik alone lets customers order without registering, and Dunmerrow alone admits business
 * customers only. Food shops ask for no billing address.
 */
const checkoutSettings = (shop: Shop) => ({
  id: 1,
  is_registration_mandatory: !shop.is('Zorvik'),
  registration_for: shop.is('Dunmerrow') ? 'Specific' : 'ALL',
  customer_type: shop.is('Dunmerrow') ? ['Business Customer'] : ['INDIVIDUAL CUSTOMER', 'BUSINESS CUSTOMER'],
  allow_comments: true,
  is_billing_address_enabled: !sellsFood(shop),
  attributes: [
    { key: 600001, value: 600130 },
    { key: 603001, value: 603210 },
  ],
});

const selectionProcess = [
  'Pre-placement talk',
  'Written test (cut off - 50%)',
  'Technial Interview',
  'HR Interview',
  'Training',
  // the app lists these two in the opposite order
  'Employee On-Boarding',
  'Share Payment Link',
].map((name, index) => ({ id: index + 1, name }));

/**
 * The builder runs at each call, with that call's shop. Wrapping its result and flattening by one
 * level lets it return a single record or a list. If no record matches, the list is empty.
 */
const answer = (records: (shop: Shop) => Data | Data[]) => (call: Call) =>
  list(
    call,
    [records(call.shop)].flat().filter((record) => matches(record, call.find)),
  );

/**
 * The keys are the names of the requests. Builders without a parameter give every shop the same
 * records. The currency is read from the settings, not from `shop.currency`, which is made to
 * stand before an amount: "₹" gives the code INR, while "CHF" is not in the table and is its own
 * code.
 */
export const settingAnswers = {
  STORE_SETTING_GET_ALL: answer(storeSettings),
  TAXSETTINGS: answer(taxSettings),
  GET_TAXZONES: answer(taxZone),
  GETSHIPPINGCARRIERS: answer(carrier),
  GET_PAYMENTSETTINGS: answer(integrations),
  GET_PAYMENTMETHODS: answer(paymentMethods),
  GET_ORDERSTATUS: answer(() => orderStatuses),
  ORDER_STATUS_FLOW: answer(() => statusFlows),
  GET_CURRENCIES: answer(({ settings: { currency } }) => ({
    id: 1,
    currency_code: currencyCodes[currency] ?? currency,
    currency_symbol: currency,
    static_conversion_rate: '1.00',
  })),
  GET_SHIPMENTMETHODS: answer(shippingMethods),
  GETSHIPPING_SETTINGS: answer(fixedDeliveryPrices),
  ACCEPTANCE_TIMINGS: answer(acceptanceTimes),
  CHECKOUT_FLOW: answer(checkoutFlows),
  CHECKOUT_SETTINGS: answer(checkoutSettings),
  GET_SELECTIONPROCESS: answer(() => selectionProcess),
  GET_VANDREL_DETAILS: answer((shop) => ({ id: 1, name: shop.title, domain_name: shop.domain })),
} satisfies Answers;
