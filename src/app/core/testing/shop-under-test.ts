import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { EndpointKey } from '../endpoints/endpoint-table';
import { RequestEnvelope } from '../records/records';
import { ShopTitle } from '../shop/shop-settings';
import { Store } from '../shop/store';
import { fillBrowserGaps } from './browser-gaps';

type Answer = object | ((body: RequestEnvelope) => object | Promise<object>);

/** Replaces the services: keeps what the app sends and replies as the test says, else with an empty list. */
export class FakeServices {
  private readonly answers = new Map<string, Answer>();
  private readonly sent: { url: string; body: RequestEnvelope }[] = [];

  constructor(private readonly store: Store) {
    const fetch = (url: string, { body }: { body?: string }) =>
      // without a body it is the place service that is asked; it knows no place
      body ? this.reply(url, JSON.parse(body) as RequestEnvelope) : Promise.resolve(response(200, { features: [] }));
    Object.assign(globalThis, { fetch });
  }

  /** A function may return a promise, so that a test decides when and in which order replies arrive. */
  answer(endpoint: EndpointKey, answer: Answer): void {
    this.answers.set(this.store.endpoints[endpoint], answer);
  }

  /** An error status, with the body that the service sends beside it. */
  fail(endpoint: EndpointKey, body: object = {}, status = 500): void {
    this.answer(endpoint, () => Promise.reject(new Refused(status, body)));
  }

  /** The bodies that went to an endpoint, oldest first. */
  sentTo(endpoint: EndpointKey): RequestEnvelope[] {
    return this.sent.filter(({ url }) => url === this.store.endpoints[endpoint]).map(({ body }) => body);
  }

  private async reply(url: string, body: RequestEnvelope) {
    this.sent.push({ url, body });
    const answer = this.answers.get(url) ?? { success: 1, status_code: 200, result: { data: [] } };
    try {
      const reply: object =
        typeof answer === 'function' ? await (answer as (body: RequestEnvelope) => Promise<object>)(body) : answer;
      return response(200, reply);
    } catch (refused) {
      if (refused instanceof Refused) return response(refused.status, refused.body);
      throw refused;
    }
  }
}

class Refused extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
  ) {
    super();
  }
}

function response(status: number, body: object) {
  const text = JSON.stringify(body);
  return {
    ok: status === 200,
    status,
    text: () => Promise.resolve(text),
    json: () => Promise.resolve(JSON.parse(text)),
  };
}

const maps = {
  tileURL: 'https://tiles.example/{z}/{x}/{y}.png',
  credits: [],
  placesURL: 'https://places.example',
  locationHelpURL: 'https://help.example',
};
const orderCipher = { key: 'k'.repeat(32), iv: '01'.repeat(16) };

/** As in the shop's settings file. */
const currencies: Partial<Record<ShopTitle, string>> = { Trombey: 'SR', Belquist: 'SR' };

/** Opens a shop on empty storage, with every route leading to an empty page. */
export function openShop(title: ShopTitle, texts: Record<string, unknown> = {}): FakeServices {
  fillBrowserGaps();
  localStorage.clear();
  sessionStorage.clear();
  const store = new Store({
    store: { title, name: title, DOMAIN_NAME: 'https://shop.example', USER_ID: 7 },
    environment: { orgId: '', production: false, apiURL: 'http://services.example', orderCipher, maps },
    currency: currencies[title] ?? '₹',
    theme: {},
    texts,
  } as unknown as Store['settings']);
  TestBed.configureTestingModule({
    providers: [{ provide: Store, useValue: store }, provideRouter([{ path: '**', children: [] }])],
  });
  return new FakeServices(store);
}

/** Waits until pending replies have arrived. */
export function replies(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve));
}
