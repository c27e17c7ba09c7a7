import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { Latest } from '../../core/requests/latest';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { PaymentHandOff, PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { PaymentSheet } from '../../order/payment/payment-sheet';
import { SentOrders } from '../../order/payment/sent-orders';
import { OrderCleanUp } from '../../order/payment/order-clean-up';
import { areSameGoods, goodsIn, goodsOf } from '../../order/placed/ordered-goods';
import { StoredOrder, isCancelled, isPlaced } from '../../order/placed/stored-order';
import { StoredOrders } from '../../order/placed/stored-orders';

/** A gateway may tell the shop of a payment only after the customer is back. Each look waits twice as long as the last. */
const firstWaitMs = 2000;
/** For a customer who waits. */
const longestWaitMs = 30_000;

/** What the order service says. After a failure, or while nobody has looked since the customer came back, nothing. */
type Found = { readonly number?: string } | undefined;

/**
 * In the phone app: how a payment in the phone's browser has ended. It stands behind that browser from the beginning, so
 * that the customer finds it whatever brings her back, also after the phone has ended the app. Only the order service
 * knows whether the order is paid: a link into the app may come from anywhere.
 */
@Injectable()
export class AwaitedPayment {
  private readonly app = inject(AppService);
  private readonly cleanUp = inject(OrderCleanUp);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly orders = inject(StoredOrders);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly router = inject(Router);
  private readonly sent = inject(SentOrders);
  private readonly sheet = inject(PaymentSheet);
  private readonly session = inject(LocalService).watch('session_id');
  private readonly looks = new Latest();
  private next?: ReturnType<typeof setTimeout>;

  readonly found = signal<Found>(undefined);
  readonly unanswered = signal(false);
  /** The gateway's reason, once a link has brought it. */
  readonly declined = signal('');
  /** A link says so. The gateway may tell the shop only later. */
  readonly paid = signal(false);

  /** Without its cart there is nothing to pay again. */
  readonly shown = computed(() => {
    const left = this.handOff.current();
    const hasCart = left?.session === this.session() && this.app.totalCartItems() > 0;
    return left?.told === false && hasCart && !this.sheet.opening();
  });
  readonly heading = computed(() => {
    if (!this.found() || this.paid()) return 'Looking up your payment';
    return this.declined() ? 'Oops! Payment Failed' : 'No payment yet';
  });

  constructor() {
    const left = this.records.awaitedPayment();
    // the phone has ended the app meanwhile, and the id was kept for as long as it ran; a later cart gets an order of its own
    if (left?.payableAgain && left.session === this.session() && !this.records.getOrderId())
      this.records.setOrderId({ orderId: left.orderId });
    if (!this.shown()) void this.back();
    effect(() => {
      if (!this.shown()) return;
      this.declined.set('');
      this.paid.set(false);
      untracked(() => void this.back());
    });
    void this.listen();
  }

  /** The customer is back, or may be: what was known before says nothing about a payment since. */
  private async back(): Promise<void> {
    this.found.set(undefined);
    this.unanswered.set(false);
    await this.look(firstWaitMs);
  }

  leaveFor(page: '/' | '/checkout-new'): void {
    this.tell();
    // the checkout may still stand behind, as it was left
    if (page === '/' || !this.router.url.startsWith(page)) void this.router.navigateByUrl(page);
  }

  /** The customer knows. The order may be paid all the same, so coming back to the app looks again. */
  tell(): void {
    const left = this.handOff.get();
    if (left?.told !== false) return;
    this.handOff.store({ ...left, told: true });
  }

  named({ number }: NonNullable<Found>): string {
    return number ? ` ${number}` : '';
  }

  private async look(wait: number): Promise<void> {
    clearTimeout(this.next);
    const left = this.records.awaitedPayment();
    if (!left) return;
    const asked = await this.looks.of(this.ask(left));
    // a sign-out or another payment may have followed, or another attempt at this order
    const now = this.records.awaitedPayment();
    if (!asked || now?.orderId !== left.orderId) return;
    const { answer, placed } = asked;
    if (placed) return this.confirm(placed, left);
    // behind the phone's browser it would be old when the customer is back
    const isSeen = !document.hidden;
    this.unanswered.set(isSeen && !answer.ok);
    if (answer.ok) {
      const order = answer.data;
      if (isSeen) this.found.set({ number: order?.order_number });
      // the cart has ended meanwhile: nothing is left to tell when the customer begins a new one
      if (!this.shown() && !this.sheet.opening()) this.tell();
      // nobody can pay it any more
      if (now.told && (!order || isCancelled(order))) this.handOff.store({ ...now, told: undefined });
    }
    const waits = this.shown() || this.paid();
    this.next = setTimeout(() => void this.look(waits ? Math.min(wait * 2, longestWaitMs) : wait * 2), wait);
  }

  /** Where a gateway uses up an order, another try is another one, and the first may be paid all the same. */
  private async ask({ orderId, contents }: PaymentHandOff) {
    const answer = await this.orders.byId(orderId, 'quiet');
    if (answer.ok && answer.data && isPlaced(answer.data)) return { answer, placed: orderId };
    const tried = this.records.sentOrders().some((id) => id !== orderId);
    const goods = goodsIn(contents);
    const isThisCart = (order: StoredOrder) => areSameGoods(goodsOf(order), goods);
    const before = answer.ok && tried ? await this.sent.placedBefore(orderId, isThisCart) : undefined;
    return { answer, placed: before === 'unknown' ? undefined : before?.id };
  }

  private async confirm(id: number, left: PaymentHandOff): Promise<void> {
    if (this.shown()) void this.sheet.close();
    this.tell();
    await this.router.navigate(['/confirmation'], { queryParams: { id, customer_id: '' } });
    // the confirmation page knows what was in the last try alone
    if (id !== left.orderId) this.cleanUp.afterEarlierTry(id, left);
  }

  private async listen(): Promise<void> {
    const [{ App }, { Browser }] = await Promise.all([import('@capacitor/app'), import('@capacitor/browser')]);
    const back = () => void this.back();
    addEventListener('online', back);
    await App.addListener('resume', back);
    await Browser.addListener('browserFinished', back);
    await App.addListener('appUrlOpen', ({ url }) => this.linked(url));
  }

  /** A link brings the app to the front. It counts for the payment under way alone, and proves nothing. */
  private linked(link: string): void {
    const [, page, query] = /^[^:]+:\/\/([\w-]+)\/?\?(.*)$/.exec(link) ?? [];
    const named = new URLSearchParams(query);
    if (Number(named.get('id')) === this.records.awaitedPayment()?.orderId) {
      this.paid.set(page === 'confirmation');
      this.declined.set(page === 'cancellation' ? named.get('reason') || 'Your payment could not be processed.' : '');
    }
    void this.sheet.close();
    void this.back();
  }
}
