import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { LoaderService } from '../../../core/messages/loader.service';
import { CartItem } from '../../../core/records/records';
import { LocalService } from '../../../core/storage/local.service';
import { GatewayWindow } from '../../../order/payment/gateway-window';
import { OrderRecord } from '../../../order/record/order-record';
import { CheckoutUnderTest, lineOf } from '../../../order/testing/checkout-under-test';
import { CheckoutNewComponent } from '../checkout-new.component';
import { CheckoutFleet } from './checkout-fleet';
import { Visitor } from './visitor';

/** Quantities by product id. */
export type Quantities = Readonly<Record<number, number>>;

const prices: Quantities = { 1: 300, 2: 120 };

const cartOf = (quantities: Quantities): CartItem[] =>
  Object.entries(quantities).map(([id, quantity]) => lineOf(Number(id), prices[Number(id)], quantity, 5));

/** Ostrevy's way of shipping. */
export interface Carriage {
  readonly mode?: string;
  readonly insured?: boolean;
}

function signIn(storage: LocalService): void {
  storage.set('UserId', '9');
  const contact = { mobileNo: '9876543210', email: 'asha@example.com' };
  const customer = { userid: 9, userName: 'Asha', type: 'individual customer', ...contact };
  storage.set('CustomerData', JSON.stringify(customer));
  storage.set('CustomerObject', JSON.stringify({ customer_id: 9 }));
}

/** What the customer has chosen, as the page showed it last. A missing value means any that the page offers. */
export interface Choice {
  readonly pickUp?: boolean;
  readonly outlet?: string;
  readonly address?: string;
  readonly carriage?: Carriage;
  readonly coupon?: boolean;
  readonly method?: string;
}

/** One visit of the checkout page. */
export class CheckoutVisit {
  readonly visitor: Visitor;
  /** What the page showed when the customer last pressed the payment button. */
  agreed?: { readonly choice: Choice; readonly total: number };
  /** That press, until its result has been checked: the step it was made in, and the number of alerts before it. */
  pressed?: { readonly step: string; readonly alerts: number };
  /** The overlay covers the page. */
  covered = false;
  private left = false;
  private choice: Choice = {};
  private triedCarriage?: Carriage;
  private triedAddress = false;

  private constructor(
    readonly fleet: CheckoutFleet,
    private readonly checkout: CheckoutUnderTest,
    private readonly page: ComponentFixture<CheckoutNewComponent>,
  ) {
    this.visitor = new Visitor(page.nativeElement as HTMLElement);
    TestBed.inject(GatewayWindow).leaveFor = () => Promise.resolve(void (this.left = true));
    TestBed.inject(LoaderService).loading.subscribe(() => (this.covered = true));
    TestBed.inject(LoaderService).complete.subscribe(() => (this.covered = false));
  }

  /** Loads the chunks of the steps. Call it once, before the first visit. */
  static async load(): Promise<void> {
    await TestBed.configureTestingModule({ imports: [CheckoutNewComponent] }).compileComponents();
  }

  static async open(fleet: CheckoutFleet, quantities: Quantities): Promise<CheckoutVisit> {
    const checkout = new CheckoutUnderTest(fleet.setUp, cartOf(quantities));
    const storage = TestBed.inject(LocalService);
    storage.set('session_id', 'session');
    storage.set('min_order_amt', String(fleet.setUp.minimumAmount ?? 0));
    storage.set('max_cart_qty', '50');
    if (fleet.setUp.guest) storage.remove('UserId');
    else signIn(storage);
    const visit = await CheckoutVisit.draw(fleet, checkout);
    if (fleet.setUp.guest) signIn(storage);
    return visit.started();
  }

  /** Reloads the page, also under the overlay. Only what is in storage is kept. */
  async reload(): Promise<CheckoutVisit> {
    window.dispatchEvent(new Event('pagehide'));
    this.page.destroy();
    this.fleet.network.dropLateOnes();
    const stores = [localStorage, sessionStorage].map((store) => [store, Object.entries({ ...store })] as const);
    const checkout = new CheckoutUnderTest(this.fleet.setUp, []);
    for (const [store, entries] of stores) for (const [key, value] of entries) store.setItem(key, value as string);
    window.dispatchEvent(new Event('storage'));
    return (await CheckoutVisit.draw(this.fleet, checkout)).started();
  }

  private static async draw(fleet: CheckoutFleet, checkout: CheckoutUnderTest): Promise<CheckoutVisit> {
    fleet.serve(checkout);
    await TestBed.inject(Router).navigateByUrl('/checkout-new');
    const visit = new CheckoutVisit(fleet, checkout, TestBed.createComponent(CheckoutNewComponent));
    for (let tries = 0; tries < 50 && !visit.visitor.step; tries++) await fleet.network.quiet();
    return visit;
  }

  /** Waits until the sign-in step is finished and the next one is open. */
  private async started(): Promise<this> {
    for (let tries = 0; tries < 50 && this.visitor.step === 'Customer'; tries++) await this.fleet.network.quiet();
    return this;
  }

  get alerts(): readonly string[] {
    return this.checkout.alerts;
  }

  /** The order, once the customer has left the checkout with it. */
  get placed(): OrderRecord | undefined {
    const id = /confirmation\?id=(\d+)/.exec(TestBed.inject(Router).url)?.[1];
    return id || this.left ? this.fleet.orders.get(Number(id ?? this.fleet.newestId)) : undefined;
  }

  get quantities(): Quantities {
    const lines = JSON.parse(localStorage.getItem('cart') ?? '[]') as CartItem[];
    return Object.fromEntries(lines.map(({ product_id, quantity }) => [product_id, Number(quantity)]));
  }

  /** Stores a cart as another tab would. */
  changeElsewhere(quantities: Quantities): void {
    localStorage.setItem('cart', JSON.stringify(cartOf(quantities)));
    window.dispatchEvent(new Event('storage'));
  }

  close(): void {
    this.page.destroy();
  }

  /** Presses CHANGE in a finished step. */
  change(step: string): void {
    this.look();
    const card = this.visitor.card(step);
    if (!card || !this.visitor.press('CHANGE', card)) return;
    // nobody can see whether the page still accepted the choice
    if (this.triedCarriage) this.choice = { ...this.choice, carriage: undefined };
    this.triedCarriage = undefined;
    this.look();
  }

  get atPayment(): boolean {
    return this.visitor.step === 'Payment' || this.visitor.can('PAY NOW');
  }

  /** Fills in and submits the open step. `wishes` are the customer's choices. */
  goOn(wishes: Choice = {}): void {
    const { visitor } = this;
    this.look();
    const { step } = visitor;
    if (step === 'Customer') visitor.press('CONTINUE');
    if (step === 'Delivery') this.saveDelivery(wishes);
    if (step === 'Shipping') this.confirmAddress(wishes);
    if (step === 'Review') this.review(wishes);
    if (step === 'Payment') {
      if (wishes.method) visitor.choose(wishes.method);
      if (!visitor.chosen('paymentMethod')) visitor.choose('HDFC Gateway');
      this.pay('CONTINUE');
    }
    this.look();
  }

  private saveDelivery({ pickUp, outlet }: Choice): void {
    const { visitor } = this;
    if (pickUp !== undefined) visitor.choose(pickUp ? 'PickUp In Store' : 'Delivery');
    if (outlet) visitor.fill('Restaurant', outlet);
    else if (visitor.field('Restaurant')?.value === '') visitor.fill('Restaurant', 'Main');
    visitor.fill('Preferred Delivery Timings', 'Now');
    TestBed.tick();
    if (!visitor.press('SAVE')) visitor.press('CONTINUE');
  }

  private confirmAddress({ address, carriage }: Choice): void {
    const { visitor } = this;
    visitor.press('CANCEL');
    TestBed.tick();
    // the addresses could not be loaded
    if (visitor.press('Try again')) return;
    // after a refusal, take the address that every shop delivers to
    const wanted = address ?? (this.triedAddress || !visitor.chosen('selectedAddress') ? 'Home' : undefined);
    if (wanted) visitor.choose(wanted);
    TestBed.tick();
    visitor.press('DELIVER HERE');
    this.triedAddress = true;
    TestBed.tick();
    if (!visitor.can('Done')) return;
    if (carriage?.mode) visitor.choose(carriage.mode);
    const insurance = visitor.choice('Insure your package');
    if (carriage && insurance?.checked !== !!carriage.insured) insurance?.click();
    TestBed.tick();
    this.triedCarriage = { mode: visitor.chosen('deliveryMode'), insured: insurance?.checked };
    visitor.press('Done');
  }

  private review({ coupon }: Choice): void {
    const { visitor } = this;
    if (coupon && !this.choice.coupon && visitor.can('Apply')) return this.applyCoupon();
    if (this.total < (this.fleet.setUp.minimumAmount ?? 0)) {
      if (!visitor.press('More: Product 2')) this.changeElsewhere({ 2: 5 });
    } else if (visitor.can('PAY NOW')) this.pay('PAY NOW');
    else visitor.press('CONTINUE');
  }

  applyCoupon(): void {
    this.visitor.fill('Have Coupon?', this.fleet.setUp.coupon ?? 'TEN');
    this.visitor.press('Apply');
  }

  private pay(button: string): void {
    this.look();
    this.agreed = { choice: { ...this.choice, method: this.visitor.chosen('paymentMethod') }, total: this.total };
    const pressed = { step: this.visitor.step, alerts: this.alerts.length };
    if (this.visitor.press(button)) this.pressed = pressed;
  }

  get total(): number {
    const shown = this.visitor.text('app-order-summary tr:last-child td:last-child');
    return Number(shown?.replace(/[^\d.]/g, ''));
  }

  /** Reads the choices from the summaries of the finished steps. */
  look(): void {
    TestBed.tick();
    const { visitor } = this;
    const [delivery, shipping] = [visitor.card('Delivery'), visitor.card('Shipping')];
    const address = shipping && visitor.can('CHANGE', shipping) ? visitor.text('dd', shipping) : undefined;
    if (address) this.triedAddress = false;
    this.choice = {
      pickUp: !shipping,
      outlet: (delivery && visitor.text('app-saved-step b', delivery)) ?? this.choice.outlet,
      address: shipping && (address ?? this.choice.address),
      carriage: shipping && ((address ? this.triedCarriage : undefined) ?? this.choice.carriage),
      // the only discount in these checkouts is that of the coupon
      coupon: visitor.can('Apply') ? !!visitor.text('.applied') : !!visitor.text('app-order-summary .highlighted'),
    };
    if (address) this.triedCarriage = undefined;
  }
}
