import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { LocalService } from '../storage/local.service';
import { CartItem, RequestEnvelope, RequestExtras, ResponseEnvelope } from './records';
import { FailureBody, RequestFailure } from './request-failure';
import { Store } from '../shop/store';

const sessionLength = 24 * 60 * 60 * 1000;
const patience = 60_000;
/** Photographs take their time over a phone connection. */
const uploadPatience = 10 * 60_000;

/** The one way to the services, and the state that all pages share. */
@Injectable({ providedIn: 'root' })
export class AppService {
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly storage = inject(LocalService);

  userLoggedIn = false;
  loggedin_user = false;
  userName = '';
  totalCartItems = 0;
  cartProducts: { results: CartItem[] } = { results: [] };
  maskImages: { results: { image_source: string; productId: number }[] } = { results: [] };
  productIdinCart: number[] = [];
  subProductinCart: string[] = [];
  cartSubTotal = 0;
  showSubTotal = false;
  outletId: string | number | null = '';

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
  postApiCall<T = unknown>(body: object, address: string): Promise<ResponseEnvelope<T>> {
    return this.post(address, JSON.stringify(body), { 'Content-Type': 'application/json' });
  }

  postApiCall1<T = unknown>(form: FormData, address: string): Promise<ResponseEnvelope<T>> {
    return this.post(address, form, { source: 'Mask', domain_name: this.store.identity.DOMAIN_NAME });
  }

  sendImage<T = unknown>(form: FormData, headers: Record<string, string>): Promise<ResponseEnvelope<T>> {
    return this.post(this.store.endpoints.UPLOAD_MASK_IMAGE, form, headers);
  }

  sendCartDetails(body: RequestEnvelope): Promise<ResponseEnvelope> {
    return this.postApiCall(body, this.store.endpoints.CART_KAFKA_UPSERT);
  }

  createSession(): void {
    this.storage.set('session_id', randomUUID());
    this.storage.set('session_expiry', String(Date.now() + sessionLength));
  }

  removeSession(): void {
    for (const key of ['session_id', 'session_expiry', 'cartId']) this.storage.remove(key);
    this.storage.set('cart', '[]');
    this.totalCartItems = 0;
    this.cartProducts.results = [];
    this.maskImages.results = [];
    this.productIdinCart = [];
    this.subProductinCart = [];
    this.cartSubTotal = 0;
    this.outletId = '1';
  }

  /** Starts a session where there is none and replaces one that has ended; a signed-in customer's cart ends with it. */
  trackSession(): void {
    const expiry = Number(this.storage.get('session_expiry'));
    if (expiry && this.storage.get('session_id')) {
      if (Date.now() <= expiry) return;
      if (this.storage.text('UserId') && this.storage.get('InCheckout') !== 'true') this.removeSession();
    }
    this.createSession();
  }

  private async post<T>(address: string, body: BodyInit, headers: Record<string, string>): Promise<T> {
    let response: Response;
    let text: string;
    const signal = AbortSignal.timeout(body instanceof FormData ? uploadPatience : patience);
    try {
      response = await fetch(address, { method: 'POST', body, headers, credentials: 'omit', signal });
      text = await response.text();
    } catch {
      throw new RequestFailure(0);
    }
    const reply = parsed(text);
    if (!response.ok || reply === undefined)
      throw new RequestFailure(response.status, reply as FailureBody | undefined);
    return reply as T;
  }
}

function parsed(text: string): object | undefined {
  try {
    const value: unknown = JSON.parse(text);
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
