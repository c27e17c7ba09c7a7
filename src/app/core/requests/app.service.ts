import { Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { LocalService, storedList } from '../storage/local.service';
import { PaymentHandOffService } from '../storage/payment-hand-off.service';
import { piecesIn, subTotalOf } from '../records/cart-sums';
import { firstScreenShown, requestTimeoutMs, takeEarly } from './early-requests';
import { cartItemShape, packageItemShape } from '../records/record-shapes';
import { CartItem, PackageCartItem, RequestEnvelope, RequestExtras, ResponseEnvelope } from '../records/records';
import { RequestFailure, failureBodyShape } from './request-failure';
import { asWritten, readReply } from '../records/spellings';
import { Store } from '../shop/store';

const sessionLength = 24 * 60 * 60 * 1000;
/** What the services look for, and the goods that they know by name. */
const byName = /^(find|brand|category|categories|parentcategories|categorynames)$/;
/** Photographs take longer over a phone connection. */
const uploadTimeoutMs = 10 * 60_000;

/**
 * The state that all pages share, and the HTTP calls to the services, which pages make through `ServiceRequests`.
 * Cart and customer follow storage, so all tabs of a shop agree.
 */
@Injectable({ providedIn: 'root' })
export class AppService {
  private readonly handOff = inject(PaymentHandOffService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly storage = inject(LocalService);

  /** When the next request may leave, while the app starts. */
  private turn?: Promise<unknown>;
  /** Why the newest reply was a failure; nothing if it was none. */
  readonly lastFailure = signal<RequestFailure | undefined>(undefined);
  private readonly guestName = this.store.has('navigationBar') ? 'New User' : '';
  private readonly storedCart = this.storage.watch('cart');
  private readonly storedName = this.storage.watch('UserName');
  private readonly storedOutlet = this.storage.watch('vindrakolOutletId');
  private readonly badgeOption = this.storage.watch('cart_icon_option');

  /** The id under which the customer is signed in. */
  readonly userId = this.storage.watch('UserId');
  /** Without both a name and an id nobody is signed in. */
  readonly userLoggedIn = computed(() => !!this.storedName() && !!this.userId());
  /** `userLoggedIn` under another name. Not used by the app. */
  readonly loggedin_user = this.userLoggedIn;
  readonly userName = computed(() => (this.userLoggedIn() && this.storedName()) || this.guestName);
  /** The stored outlet, until a page picks another one. */
  readonly outletId = linkedSignal<string | number | null>(() => this.storedOutlet() ?? null);

  /** The product lines of the stored cart; none where the cart holds packages. */
  readonly cartProducts = {
    results: computed((): readonly CartItem[] =>
      this.store.has('packageCart') ? [] : (storedList(this.storedCart(), cartItemShape) ?? []),
    ),
  };
  readonly cartPackages = computed((): readonly PackageCartItem[] =>
    this.store.has('packageCart') ? (storedList(this.storedCart(), packageItemShape) ?? []) : [],
  );
  /** The number on the cart badge. */
  readonly totalCartItems = computed(() => {
    const lines = this.cartProducts.results();
    if (this.store.has('packageCart')) return this.cartPackages().length;
    if (this.badgeOption() === 'Show Total Quantity') return piecesIn(lines);
    return this.store.has('subItems') ? lines.flatMap(({ subcart }) => subcart ?? []).length : lines.length;
  });
  readonly cartSubTotal = computed(() => subTotalOf(this.cartProducts.results()));
  readonly productIdinCart = computed(() => this.cartProducts.results().map(({ product_id }) => product_id));
  /** The names of the sub-items in the cart. Not used by the app. */
  readonly subProductinCart = computed(() => [
    ...new Set(this.cartProducts.results().flatMap(({ subcart }) => subcart ?? [])),
  ]);
  /** The end of a session has taken goods away, and nobody has told the customer yet. */
  readonly cartHasEnded = signal(false);
  /** Once true, it stays so until the app is reloaded. */
  readonly showSubTotal = signal(this.storage.get('show_subtotal') === 'true');
  /** A customer's uploaded pictures. Not used by the app. */
  readonly maskImages = {
    results: signal<readonly { readonly image_source: string; readonly productId: number }[]>([]),
  };

  /** "checkout" while the checkout page is open, else empty. */
  get currentUrl(): '' | 'checkout' {
    return /^\/checkout-new(\?|$)/.test(this.router.url) ? 'checkout' : '';
  }

  /** An envelope that names this shop. */
  envelope(
    parts: { extras?: RequestExtras; payload?: Record<string, unknown> } = { extras: { find: {} } },
  ): RequestEnvelope {
    const { DOMAIN_NAME, USER_ID } = this.store.identity;
    return { domain_name: DOMAIN_NAME, user_id: USER_ID, ...parts };
  }

  /** Resolves with the service's reply, a refusal included; rejects with a `RequestFailure` when there is none. */
  postApiCall<T = unknown>(body: object, url: string): Promise<ResponseEnvelope<T>> {
    const json = JSON.stringify(body, (field, value: unknown) => (byName.test(field) ? asWritten(value) : value));
    return this.post(url, json, { 'Content-Type': 'application/json' });
  }

  /** Posts pictures for a personalised product. Not used by the app. */
  postApiCall1<T = unknown>(form: FormData, url: string): Promise<ResponseEnvelope<T>> {
    return this.post(url, form, { source: 'Mask', domain_name: this.store.identity.DOMAIN_NAME });
  }

  /** Posts files to the upload service. */
  sendImage<T = unknown>(form: FormData, headers: Record<string, string>): Promise<ResponseEnvelope<T>> {
    return this.post(this.store.endpoints.UPLOAD_MASK_IMAGE, form, headers);
  }

  sendCartDetails(body: RequestEnvelope): Promise<ResponseEnvelope> {
    return this.postApiCall(body, this.store.endpoints.CART_KAFKA_UPSERT);
  }

  /**
   * Holds all further requests back until the first screen shows: handling their replies would delay it. From then on
   * each leaves in a task of its own, until the customer acts: sending them all at once keeps a phone from answering.
   */
  holdForFirstScreen(): void {
    this.turn = firstScreenShown() ?? Promise.resolve();
    // a screen reader may press with a click alone
    for (const type of ['pointerdown', 'keydown', 'click'])
      addEventListener(type, () => (this.turn = undefined), { capture: true, once: true });
  }

  createSession(): void {
    this.storage.set('session_id', randomUUID());
    this.storage.set('session_expiry', String(Date.now() + sessionLength));
  }

  /** Ends the browsing session with its cart, and goes back to outlet 1. */
  removeSession(): void {
    for (const key of ['session_id', 'session_expiry', 'cartId'] as const) this.storage.remove(key);
    this.storage.set('cart', '[]');
    this.maskImages.results.set([]);
    this.outletId.set('1');
  }

  /**
   * Starts a session where there is none and replaces one that has ended. A signed-in customer's cart ends with it, unless
   * it has been changed in the last day: whoever shops at the same hour every evening has just filled it.
   */
  trackSession(): void {
    const end = this.sessionEnd();
    // One that ends in years stays so: a phone may have started with an old date, and sets its clock right in a moment.
    if (Date.now() <= end) return;
    const isOfUse = Date.now() - Number(this.storage.get('cartChangedAt')) < sessionLength;
    // `InCheckout` is 'false' in the app: only `CheckoutGuard`, which it does not use, stores 'true'
    if (end && !isOfUse && this.storage.text('UserId') && this.storage.get('InCheckout') !== 'true') {
      if (this.totalCartItems()) this.cartHasEnded.set(true);
      this.removeSession();
    }
    this.renewSession();
  }

  /**
   * To be called before the customer changes the cart, or makes it her own by signing in. A page may be open for days, and
   * what goes into a cart after the end of its session would end with it.
   */
  beforeCartChange(): void {
    if (this.currentUrl === 'checkout') this.keepCart();
    else this.trackSession();
    this.storage.set('cartChangedAt', String(Date.now()));
  }

  /**
   * For whoever is about to pay: the cart stays when its session has ended, and while the payment page is open. A payment
   * that is declined the next morning can be tried again.
   */
  keepCart(): void {
    if (Date.now() > this.sessionEnd()) this.renewSession();
    else this.storage.set('session_expiry', String(Date.now() + sessionLength));
  }

  /** A cart that has not ended goes on, and a payment for it may still be under way. */
  private renewSession(): void {
    const former = this.storage.text('session_id');
    this.createSession();
    this.handOff.followCart(former);
  }

  /** 0 without a session. */
  private sessionEnd(): number {
    return (this.storage.get('session_id') && Number(this.storage.get('session_expiry'))) || 0;
  }

  private async post<T>(url: string, body: BodyInit, headers: Record<string, string>): Promise<T> {
    let response: Response;
    let text: string;
    const signal = AbortSignal.timeout(body instanceof FormData ? uploadTimeoutMs : requestTimeoutMs);
    // a customer who leaves has changed the cart all the same; browsers let 64 kB outlive the page
    const keepalive =
      document.hidden && url === this.store.endpoints.CART_KAFKA_UPSERT && new Blob([body as string]).size < 60_000;
    try {
      const early = typeof body === 'string' ? takeEarly(url, body) : undefined;
      if (!early && this.turn) await this.takeTurn(this.turn);
      response = await (early ?? fetch(url, { method: 'POST', body, headers, credentials: 'omit', signal, keepalive }));
      text = await response.text();
    } catch {
      throw this.failed(new RequestFailure(0));
    }
    const reply = parsed(text, url);
    if (!response.ok || reply === undefined)
      throw this.failed(new RequestFailure(response.status, failureBodyShape(reply)));
    this.lastFailure.set(undefined);
    return reply as T;
  }

  private takeTurn(turn: Promise<unknown>): Promise<unknown> {
    this.turn = turn.then(nextTask);
    return turn;
  }

  private failed(failure: RequestFailure): RequestFailure {
    this.lastFailure.set(failure);
    return failure;
  }
}

/** Unlike a timer it comes at once in a tab that does not show yet. */
function nextTask(): Promise<unknown> {
  const { port1, port2 } = new MessageChannel();
  port2.postMessage(0);
  return new Promise((begin) => (port1.onmessage = begin)).finally(() => port1.close());
}

function parsed(text: string, url: string): object | undefined {
  try {
    const value = readReply(text, url);
    return typeof value === 'object' && value !== null ? value : undefined;
  } catch {
    return undefined;
  }
}

/** `crypto.randomUUID` exists in secure contexts only. */
function randomUUID(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return [hex.slice(0, 8), hex.slice(8, 12), hex.slice(12, 16), hex.slice(16, 20), hex.slice(20)].join('-');
}
