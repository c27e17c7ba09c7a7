import { TestBed } from '@angular/core/testing';
import { OrderRecord } from '../../../order/record/order-record';
import { Action, Scenario, actions } from './scenarios';
import { CheckoutFleet } from './checkout-fleet';
import { CheckoutVisit, Choice, Quantities } from './checkout-visit';

const firstCart: Quantities = { 1: 2, 2: 1 };

/** More presses than it takes to go through all steps if each refuses once. */
const mostPresses = 14;

/** One customer, from opening the page to the placed order. */
class ScenarioRun {
  /** Each action and what the page showed after it, for the message of a failed test. */
  readonly log: string[] = [];

  private constructor(
    private readonly fleet: CheckoutFleet,
    public visit: CheckoutVisit,
  ) {}

  static async begin(fleet: CheckoutFleet, cart: Quantities): Promise<ScenarioRun> {
    return new ScenarioRun(fleet, await CheckoutVisit.open(fleet, cart));
  }

  async act({ action, trouble, hurries }: Action): Promise<void> {
    // the overlay blocks every press
    if (this.visit.covered && action !== 'reloads the page') await this.settle();
    if (this.visit.placed) return;
    this.fleet.network.trouble = trouble;
    const reloaded = await actions[action](this.visit);
    if (reloaded instanceof CheckoutVisit) this.visit = reloaded;
    if (!hurries) await this.fleet.network.quiet();
    this.note(action + (trouble ? ` (${trouble.calls} ${trouble.are})` : '') + (hurries ? ', in a hurry' : ''));
  }

  /** Ends the trouble, and waits for all replies. */
  async settle(): Promise<void> {
    const { fleet, visit } = this;
    await fleet.network.quiet();
    fleet.network.trouble = undefined;
    await fleet.network.letLateOnesArrive();
    visit.look();
    expect(visit.covered, this.report('the overlay stays')).toBe(false);
    const { pressed } = visit;
    visit.pressed = undefined;
    if (pressed && !visit.placed && visit.visitor.step === pressed.step)
      expect(visit.alerts.length, this.report('a refused payment shows no alert')).toBeGreaterThan(pressed.alerts);
  }

  /** Goes through the remaining steps, doing what each one asks for, until the order is placed. */
  async finish(choice?: Choice): Promise<OrderRecord> {
    await this.settle();
    for (let presses = 0; !this.visit.placed; presses++) {
      if (presses === mostPresses) throw new Error(this.report('the steps never lead to an order'));
      this.visit.goOn(choice);
      await this.settle();
      this.note('goes on');
    }
    this.visit.close();
    return this.visit.placed;
  }

  report(fault: string): string {
    return [fault, ...this.log].join('\n    ');
  }

  private note(action: string): void {
    TestBed.tick();
    const { visitor, total, alerts } = this.visit;
    this.log.push(`${action}: ${visitor.step}, ${total}, ${alerts.at(-1) ?? ''}`);
  }
}

/** The order without the times at which it was sent. */
function lasting({ orderConfirmDate, delivery, ...order }: OrderRecord) {
  void orderConfirmDate;
  return { ...order, delivery: { ...delivery, delivery_date: '', delivery_time: '' } };
}

/** The order of a customer who makes these choices at once, in a new checkout. */
async function orderedAtOnce({ setUp, addresses }: CheckoutFleet, cart: Quantities, choice: Choice) {
  const fleet = new CheckoutFleet({ ...setUp, guest: false });
  fleet.addresses = addresses;
  const run = await ScenarioRun.begin(fleet, cart);
  return lasting(await run.finish(choice));
}

/** Runs a scenario until the order is placed, and compares that order with what the page showed. */
export async function runScenario({ setUp, actions: acts }: Scenario): Promise<void> {
  const fleet = new CheckoutFleet(setUp);
  const run = await ScenarioRun.begin(fleet, firstCart);
  for (const one of acts) await run.act(one);
  const order = await run.finish();
  const { agreed, quantities } = run.visit;
  if (!agreed) throw new Error(run.report('an order without a press on the payment button'));
  expect(
    order.order_review.order_summary.order_total_amount,
    run.report('the order costs more than the page showed'),
  ).toBeLessThanOrEqual(agreed.total);
  const { delivery, order_review } = order;
  const sent = { mode: String(delivery.delivery_mode), insured: !!order_review.order_summary.is_insured };
  const choice = { ...agreed.choice, carriage: agreed.choice.carriage ?? sent };
  const expected = await orderedAtOnce(fleet, quantities, choice);
  expect(lasting(order), run.report('not the order of a customer who makes these choices at once')).toEqual(expected);
  expect(fleet.faults, run.report('an address has changed by itself')).toEqual([]);
}
