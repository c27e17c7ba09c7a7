import { TestBed } from '@angular/core/testing';
import { OrderRecord } from '../../../order/record/order-record';
import { Deed, Story, deeds } from './changing-minds';
import { CheckoutFleet } from './checkout-fleet';
import { CheckoutVisit, Choice, Quantities } from './checkout-visit';

const firstCart: Quantities = { 1: 2, 2: 1 };

/** More presses than the longest way through the steps takes, with every step refusing once. */
const longestRoad = 14;

/** One customer from the opened page to the placed order. */
class ToldStory {
  /** What was done, and what the page showed then. */
  readonly diary: string[] = [];

  private constructor(
    private readonly fleet: CheckoutFleet,
    public visit: CheckoutVisit,
  ) {}

  static async begin(fleet: CheckoutFleet, cart: Quantities): Promise<ToldStory> {
    return new ToldStory(fleet, await CheckoutVisit.open(fleet, cart));
  }

  async act({ deed, trouble, hurries }: Deed): Promise<void> {
    // nobody can press through the overlay
    if (this.visit.covered && deed !== 'reloads the page') await this.settle();
    if (this.visit.placed) return;
    this.fleet.wire.trouble = trouble;
    const reloaded = await deeds[deed](this.visit);
    if (reloaded instanceof CheckoutVisit) this.visit = reloaded;
    if (!hurries) await this.fleet.wire.quiet();
    this.note(deed + (trouble ? ` (${trouble.calls} ${trouble.are})` : '') + (hurries ? ', in a hurry' : ''));
  }

  /** All calls work again, and all replies arrive. */
  async settle(): Promise<void> {
    const { fleet, visit } = this;
    await fleet.wire.quiet();
    fleet.wire.trouble = undefined;
    await fleet.wire.letLateOnesArrive();
    visit.look();
    expect(visit.covered, this.told('the overlay stays')).toBe(false);
    const { pressed } = visit;
    visit.pressed = undefined;
    if (pressed && !visit.placed && visit.visitor.step === pressed.step)
      expect(visit.alerts.length, this.told('a refused payment says nothing')).toBeGreaterThan(pressed.alerts);
  }

  /** The straight road: what each open step asks for. */
  async walk(choice?: Choice): Promise<OrderRecord> {
    await this.settle();
    for (let presses = 0; !this.visit.placed; presses++) {
      if (presses === longestRoad) throw new Error(this.told('the steps never lead to an order'));
      this.visit.goOn(choice);
      await this.settle();
      this.note('goes on');
    }
    this.visit.close();
    return this.visit.placed;
  }

  told(fault: string): string {
    return [fault, ...this.diary].join('\n    ');
  }

  private note(deed: string): void {
    TestBed.tick();
    const { visitor, total, alerts } = this.visit;
    this.diary.push(`${deed}: ${visitor.step}, ${total}, ${alerts.at(-1) ?? ''}`);
  }
}

/** Without the moment of its sending. */
function lasting({ orderConfirmDate, delivery, ...order }: OrderRecord) {
  void orderConfirmDate;
  return { ...order, delivery: { ...delivery, delivery_date: '', delivery_time: '' } };
}

/** The order of a customer who chooses all this at once. */
async function orderedAtOnce({ setUp, addresses }: CheckoutFleet, cart: Quantities, choice: Choice) {
  const fleet = new CheckoutFleet({ ...setUp, guest: false });
  fleet.addresses = addresses;
  const story = await ToldStory.begin(fleet, cart);
  return lasting(await story.walk(choice));
}

/** Tells a story to its end, and holds the order against what the page has shown. */
export async function tell({ setUp, deeds: acts }: Story): Promise<void> {
  const fleet = new CheckoutFleet(setUp);
  const story = await ToldStory.begin(fleet, firstCart);
  for (const one of acts) await story.act(one);
  const order = await story.walk();
  const { agreed, quantities } = story.visit;
  if (!agreed) throw new Error(story.told('an order that nobody has pressed for'));
  expect(order.order_review.order_summary.order_total_amount, story.told('more than was shown')).toBeLessThanOrEqual(
    agreed.total,
  );
  const { delivery, order_review } = order;
  const sent = { mode: String(delivery.delivery_mode), insured: !!order_review.order_summary.is_insured };
  const choice = { ...agreed.choice, carriage: agreed.choice.carriage ?? sent };
  const expected = await orderedAtOnce(fleet, quantities, choice);
  expect(lasting(order), story.told('not the order of who chooses it at once')).toEqual(expected);
  expect(fleet.faults, story.told('an address has changed by itself')).toEqual([]);
}
