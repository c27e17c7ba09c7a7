import { ShopTitle } from '../../../../core/shop/shop-settings';
import { PaymentMethod } from '../../../../order/payment/payment-methods';

/** The method, by its name, that makes no sense with a way of delivery. Any other way allows all. */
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

/** Nothing in the shops where the customer has to choose. */
export function preselected(shown: readonly PaymentMethod[], shop: ShopTitle): PaymentMethod | undefined {
  if (shop === 'Harrowind') return shown.at(-1);
  if (shop !== 'Vospery' && !preselectsOnline.includes(shop)) return undefined;
  const preferred = shop === 'Vospery' ? 'Offline Method' : 'Online Method';
  return shown.filter(({ kind }) => kind === preferred).at(-1) ?? shown.at(-1);
}

export function labelOf({ title }: PaymentMethod, shop: ShopTitle): string {
  return shop === 'Dunmerrow' && title === 'COD' ? 'Place Order' : title;
}
