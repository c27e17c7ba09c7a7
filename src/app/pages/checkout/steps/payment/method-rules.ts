import { ShopTitle } from '../../../../core/shop/shop-settings';
import { PaymentMethod } from '../../../../order/payment/payment-methods';

/** For a delivery type, the name of the payment method that it excludes. Other delivery types exclude none. */
const ruledOut: Readonly<Partial<Record<string, string>>> = {
  Delivery: 'Pay In Store',
  'PickUp In Store': 'Cash On Delivery',
};

const preselectsOnline: readonly ShopTitle[] = [
  'Salvinth',
  'Kestrune',
  'Vindrakol',
  'Hestimor',
  'Yarrowin',
  'Marvolt Cosmetics',
  'Dristafel',
  'Yestrum',
  'Dunmerrow',
  'Wendalis',
  'SorrelbyStore',
];

export function shownMethods(
  methods: readonly PaymentMethod[],
  shop: ShopTitle,
  deliveryType: string,
  customerGroup?: string,
): readonly PaymentMethod[] {
  if (shop === 'Harrowind') return methods;
  const listed = methods.filter(({ name }) => name !== ruledOut[deliveryType]);
  if (shop !== 'Dunmerrow') return listed;
  // its yearly customers order without paying now, and all others pay online
  return listed.filter(({ title }) => title === (customerGroup === 'Yearly' ? 'COD' : 'HDFC Gateway'));
}

/** The method that is checked at first; `undefined` in the shops where the customer has to choose. */
export function preselected(shown: readonly PaymentMethod[], shop: ShopTitle): PaymentMethod | undefined {
  if (shop === 'Harrowind') return shown.at(-1);
  if (shop !== 'Vospery' && !preselectsOnline.includes(shop)) return undefined;
  const preferred = shop === 'Vospery' ? 'Offline Method' : 'Online Method';
  return shown.filter(({ kind }) => kind === preferred).at(-1) ?? shown.at(-1);
}

export function labelOf({ title }: PaymentMethod, shop: ShopTitle): string {
  return shop === 'Dunmerrow' && title === 'COD' ? 'Place Order' : title;
}
