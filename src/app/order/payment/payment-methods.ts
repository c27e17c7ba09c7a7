/*
 * Turns a record of payment methods into one flat list for the checkout. Shapes describe the
 * record and give it its type; `methodsOf` then sends both lists through the same inner function,
 * which gets the kind of the list it works on. A missing list counts as an empty one.
 */
import { Read, fields, listOf, numberOrText, text } from '../../core/records/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Id } from '../record/id';
import { PaymentKind } from '../sending/order-updation-api.service';
import { RecordedMethod } from '../sending/order-updation-values.service';

const methodShape = fields(
  {
    name: text,
    order_status_flow_id: numberOrText,
    settings: fields({ title: text, payment_integrator_reference_id: numberOrText }),
  },
  'name',
);

export const paymentMethodsShape = fields({
  id: numberOrText,
  offline_methods: listOf(methodShape),
  online_methods: listOf(methodShape),
});

export type PaymentMethodsRecord = Read<typeof paymentMethodsShape>;

export interface PaymentMethod extends RecordedMethod {
  /** An online method's name, in capitals, is its key in `Gateways`. */
  readonly name: string;
  /** Follows from the list in which the method stands. */
  readonly kind: PaymentKind;
  /** The id of its gateway's settings. */
  readonly settingsId?: Id;
}

/** The offline methods, then the online ones. */
export function methodsOf(record: PaymentMethodsRecord, shop: ShopTitle): PaymentMethod[] {
  const method =
    (kind: PaymentKind) =>
    (served: Read<typeof methodShape>): PaymentMethod => {
      const { name, order_status_flow_id: flowId = 0, settings } = served;
      // An empty title gives way to the name as well, which `??` would not do.
      const title = settings?.title || name;
      const read = {
        name,
        kind,
        title,
        flowId,
        methodId: record.id ?? 0,
        settingsId: settings?.payment_integrator_reference_id,
      };
      // In this shop a method with this title counts as the online method `HDFC`, whichever list
      // it stands in. Its title, ids and place in the result stay as they were.
      return shop === 'Dunmerrow' && title === 'HDFC Gateway' ? { ...read, name: 'HDFC', kind: 'Online Method' } : read;
    };
  return [
    ...(record.offline_methods ?? []).map(method('Offline Method')),
    ...(record.online_methods ?? []).map(method('Online Method')),
  ];
}
