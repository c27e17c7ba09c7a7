// Walks a road from a product to its order: once with all services well, then once for each call, which fails.
import type { Locator } from '@playwright/test';
import { at, listAt, numberAt, textAt } from '../../../services/records.ts';
import type { EndpointKey } from '../../../src/app/core/endpoints/endpoint-table.ts';
import { urlOf } from '../../service-calls.ts';
import { expect, type OpenShop, type Shop } from '../../shop.ts';

/** One thing that the customer does. It has worked when the next one can be done. */
export interface Move {
  name: string;
  /** What the customer needs to see for it. */
  needs: (shop: Shop) => Locator;
  /** Does it. After a failure it is called once more, where the page offers no "Try again". */
  make: (shop: Shop, needed: Locator) => Promise<unknown>;
}

export interface Road {
  shop: string;
  url: string;
  before?: (shop: Shop) => Promise<unknown>;
  moves: Move[];
  /** The courier's quote. Without it the shop's flat rate is shown and charged, so the amounts may differ. */
  quote?: EndpointKey;
}

const opening = 'opening the page';

/** The nth call of an operation that a move causes. */
export interface Fault {
  move: string;
  key: EndpointKey;
  nth: number;
  /** The service carries it out, and its reply is lost. */
  arrives: boolean;
}

export interface Walk {
  shop: Shop;
  /** Every way in which one of its calls could have failed. */
  faults: Fault[];
  struck: Fault[];
  /** What the service holds of the orders that it has opened for this walk, but for those never completed. */
  orders: ReturnType<typeof essentialsOf>[];
}

const confirmation = ({ page }: Shop) => page.getByText(/Your Order Number is \d+/);
const tryAgain = ({ page }: Shop) => page.getByRole('main').getByRole('button', { name: 'Try again' }).first();
const telling = (shop: Shop) => shop.page.getByRole('alert').or(tryAgain(shop)).filter({ visible: true });

export const describe = ({ move, key, nth, arrives }: Fault) =>
  `${arrives ? 'a lost reply' : 'a failure'} of ${key} (call ${nth} of ${move})`;

/** What a customer would miss in an order, or be charged for. */
function essentialsOf(order: unknown) {
  const parts = [
    'system_label',
    'customer_id',
    'delivery.outlet_id',
    'delivery.delivery_type',
    'payment.payment_method',
    'shipping.shipping_addresses',
  ];
  return {
    ...Object.fromEntries(parts.map((path) => [path, at(order, path)])),
    lines: listAt(order, 'product_details.products').map((line) => [at(line, 'product_id'), at(line, 'quantity')]),
    amounts: at(order, 'order_review.order_summary'),
  };
}

async function heldOrder(shop: Shop, id: number): Promise<unknown> {
  const { domain_name, user_id } = shop.requests('ORDER_UPDATION')[0];
  const data = { domain_name, user_id, extras: { find: { id } } };
  const reply = await shop.page.request.post(urlOf('GETORDERDETAILS'), { data });
  return listAt(await reply.json(), 'result.data')[0];
}

/**
 * Of the `untried` faults at most one strikes in each move, and none while a message stands: so several share a walk,
 * and what the customer is told is never about an earlier one.
 */
export async function walk(open: OpenShop, road: Road, untried: readonly Fault[] = []): Promise<Walk> {
  const [faults, struck]: Fault[][] = [[], []];
  const orderIds = new Set<number>();
  const faultOf = (name: string) => untried.find((fault) => fault.move === name);
  let move = opening;
  let armed = faultOf(move);
  let messageStands = false;
  let shown = '';

  const shop = await open(road.shop, road.url, async (opened) => {
    await road.before?.(opened);
    await opened.intercept(async ({ key, body, pass }) => {
      const nth = faults.filter((one) => one.move === move && one.key === key && !one.arrives).length + 1;
      faults.push({ move, key, nth, arrives: false });
      // only a call that carries a payload can change anything at the service
      if (body.payload) faults.push({ move, key, nth, arrives: true });
      const fault = armed?.key === key && armed.nth === nth ? armed : undefined;
      if (fault) struck.push(fault);
      if (fault && !fault.arrives) return 'broken';
      if (!fault && key !== 'ORDER_UPDATION') return undefined;
      const reply = await pass();
      if (key === 'ORDER_UPDATION') orderIds.add(numberAt(listAt(reply, 'result.data')[0], 'id'));
      return fault ? 'broken' : { reply };
    });
  });

  const after = () => `after ${struck.map(describe).join('; ') || 'no fault'}`;
  let again: () => Promise<unknown> = () => shop.page.reload();
  /** A move that has not worked must have said so, and works at the second try. */
  const reach = async (goal: Locator) => {
    await shop.rest();
    await expect(goal.or(telling(shop)).first(), `the road goes on or the customer is told, ${after()}`).toBeVisible();
    // a message of an earlier move may still stand while this one is on its way
    if (messageStands && !(await tryAgain(shop).isVisible()))
      await goal.waitFor({ timeout: 3000 }).catch(() => undefined);
    const [told, offered] = [(await telling(shop).count()) > 0, await tryAgain(shop).isVisible()];
    if (struck.length && (offered || (told && !(await goal.isVisible())))) {
      armed = undefined;
      await (offered ? tryAgain(shop).press('Enter') : again());
      await shop.rest();
    }
    await expect(goal, `the road goes on, ${after()}`).toBeVisible();
  };

  for (const next of road.moves) {
    const needed = next.needs(shop);
    await reach(needed);
    messageStands = (await telling(shop).count()) > 0;
    // nothing more after a failed quote, which excuses other amounts
    armed = messageStands || struck.some(({ key }) => key === road.quote) ? undefined : faultOf(next.name);
    move = next.name;
    again = async () => {
      shown = (await shop.page.locator('app-order-summary').allInnerTexts()).at(0) ?? shown;
      await next.make(shop, needed);
    };
    await again();
  }
  await reach(confirmation(shop));
  expect((await shop.storage.record('cart')) ?? [], `the cart, ${after()}`).toEqual([]);

  const held = await Promise.all([...orderIds].filter(Boolean).map((id) => heldOrder(shop, id)));
  const orders = held.filter((order) => textAt(order, 'system_label') !== 'Pending').map(essentialsOf);
  const totalShown = /\nTotal\D+([\d.]+)/.exec(shown.replaceAll(',', ''))?.[1];
  for (const { amounts } of orders)
    expect(numberAt(amounts, 'order_total_amount'), `the total, ${after()}`).toBe(Number(totalShown));
  return { shop, faults, struck, orders };
}

/** Walks until each fault has struck. Every time the service ends up with the one order of the good walk. */
export async function expectSameOrder(open: OpenShop, road: Road, good: Walk, faults: Fault[]): Promise<void> {
  let untried = faults;
  while (untried.length) {
    const { shop, struck, orders } = await walk(open, road, untried);
    const flatRate = struck.some(({ key }) => key === road.quote) && { amounts: expect.anything() };
    const expected = good.orders.map((order) => ({ ...order, ...flatRate }));
    expect(orders, `the orders after ${struck.map(describe).join('; ')}`).toEqual(expected);
    await shop.page.context().close();
    // how often a move repeats a call can depend on which reply comes first
    const [first] = untried;
    if (!struck.length) expect(first.nth, `${describe(first)} never came`).toBeGreaterThan(1);
    untried = struck.length ? untried.filter((fault) => !struck.includes(fault)) : untried.slice(1);
  }
}
