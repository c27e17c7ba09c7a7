import type { BrowserContext, Route } from '@playwright/test';
import { opened } from '../services/order/order-cipher.ts';
import { endpoints, type EndpointKey } from '../src/app/core/endpoints/endpoint-table.ts';

/** What a request carried: the JSON that was sent, deciphered where the app enciphers it. Uploads have their text only. */
export interface SentBody {
  domain_name?: string;
  user_id?: number | null;
  extras?: Record<string, unknown>;
  payload?: Record<string, unknown>;
  text?: string;
  [field: string]: unknown;
}

type Replier = (sent: SentBody) => object;
type Reply = object | Replier;

interface Plan {
  delay?: number;
  reply?: Reply;
  /** HTTP status of the reply; 0 breaks the connection. */
  status?: number;
  /** The service gets the request all the same. */
  arrives?: boolean;
}

/** A request on its way to a service. */
export interface Call {
  key: EndpointKey;
  body: SentBody;
  /** Has the service carry it out, and gives the reply. */
  pass: () => Promise<unknown>;
}

/** Gives the reply that the app gets, "broken" for a connection that breaks, or nothing to leave the call alone. */
type Interceptor = (call: Call) => Promise<{ reply: unknown } | 'broken' | undefined>;

const servicePorts = new Set(Object.values(endpoints).map(([port]) => String(port)));

const corsHeaders = { 'Access-Control-Allow-Origin': '*' };

/** Several keys can share one URL; they then share their requests and answers too. */
const placeOf = (key: EndpointKey) => {
  const [port, path] = endpoints[key];
  return `${port}${path.trim()}`;
};

const placeAt = (url: string) => {
  const { port, pathname } = new URL(url);
  return port + pathname;
};

const keysByPlace = new Map((Object.keys(endpoints) as EndpointKey[]).reverse().map((key) => [placeOf(key), key]));

/** Where a service listens, for a journey that asks it itself. */
export const urlOf = (key: EndpointKey) => shifted(`http://127.0.0.1:${placeOf(key)}`);

/** Only the browser follows the fleet's moved ports by itself. */
function shifted(url: string): string {
  const moved = new URL(url);
  moved.port = String(Number(moved.port) + Number(process.env['FLEET_SHIFT'] ?? 0));
  return moved.href;
}

function bodyOf(text: string | null): SentBody {
  try {
    return opened(JSON.parse(text ?? '{}') as Record<string, unknown>);
  } catch {
    return { text: text ?? '' };
  }
}

/** The traffic between one opened shop and the services. */
export class ServiceCalls {
  private readonly sent: { place: string; body: SentBody }[] = [];
  private readonly plans = new Map<string, Plan>();
  /** The places of failures that the journey has caused and the console has not told yet. */
  private readonly caused: string[] = [];
  private disconnected = false;
  protected running = 0;
  private lastChange = Date.now();

  constructor(private readonly context: BrowserContext) {
    const ended = () => {
      this.running--;
      this.lastChange = Date.now();
    };
    context.on('request', (request) => {
      this.running++;
      this.lastChange = Date.now();
      if (request.method() === 'POST')
        this.sent.push({ place: placeAt(request.url()), body: bodyOf(request.postData()) });
    });
    context.on('requestfinished', ended);
    context.on('requestfailed', ended);
  }

  /** The bodies of all requests to an operation so far, in order. */
  requests(key: EndpointKey): SentBody[] {
    return this.sent.filter(({ place }) => place === placeOf(key)).map(({ body }) => body);
  }

  /** Answers in place of the service, from now on. */
  answer(key: EndpointKey, reply: Reply): Promise<void> {
    return this.plan(key, { reply, status: 200 });
  }

  /** Lets a call fail: without a status the connection breaks. */
  fail(key: EndpointKey, status = 0, body: object = {}): Promise<void> {
    return this.plan(key, { reply: body, status });
  }

  /** The service carries the request out, but the connection breaks before its reply. */
  loseReply(key: EndpointKey): Promise<void> {
    return this.plan(key, { status: 0, arrives: true });
  }

  /** Holds an answer back, the service's own or one given here. */
  delay(key: EndpointKey, ms: number): Promise<void> {
    return this.plan(key, { delay: ms });
  }

  /** Breaks the way to all services. */
  async disconnect(): Promise<void> {
    this.disconnected = true;
    await this.context.route(
      (url) => servicePorts.has(url.port),
      (route) => route.abort('connectionrefused'),
    );
  }

  /** Breaks the way to files of the shop, or answers for them with a status, until the returned function is called. */
  async withhold(files: RegExp, status = 0): Promise<() => void> {
    let withheld = true;
    await this.context.route(files, async (route) => {
      if (!withheld) return route.fallback();
      this.caused.push(placeAt(route.request().url()));
      return status ? route.fulfill({ status }) : route.abort('connectionfailed');
    });
    return () => (withheld = false);
  }

  /** Stands between the app and all services, for a journey that does not know their calls beforehand. */
  async intercept(decide: Interceptor): Promise<void> {
    await this.context.route(
      (url) => keysByPlace.has(placeAt(url.href)),
      async (route) => {
        const request = route.request();
        const place = placeAt(request.url());
        const key = keysByPlace.get(place);
        if (!key || request.isNavigationRequest()) return route.fallback();
        const pass = async (): Promise<unknown> => (await route.fetch({ url: shifted(request.url()) })).json();
        const outcome = await decide({ key, body: bodyOf(request.postData()), pass }).catch((error: unknown) => {
          // a page may be closed with calls under way
          if (this.context.pages().length) throw error;
          return 'broken' as const;
        });
        if (!outcome) return route.fallback();
        if (outcome !== 'broken') return route.fulfill({ json: outcome.reply, headers: corsHeaders });
        this.caused.push(place);
        return route.abort('connectionfailed');
      },
    );
  }

  /** Hands an operation back to the service. */
  restore(key: EndpointKey): void {
    this.plans.set(placeOf(key), {});
  }

  /** Resolves when the pages have nothing left to do and no request has been under way for a moment. */
  async rest(quiet = 150): Promise<void> {
    const isQuiet = () => this.running <= 0 && Date.now() - this.lastChange >= quiet;
    for (;;) {
      while (!isQuiet()) await new Promise((next) => setTimeout(next, 30));
      // a busy machine can take longer than that from one request to the next
      // (after a click a page at rest may never call itself idle)
      const idle = () => new Promise<void>((done) => requestIdleCallback(() => done(), { timeout: 300 }));
      await Promise.all(this.context.pages().map((page) => page.evaluate(idle).catch(() => undefined)));
      if (isQuiet()) return;
    }
  }

  /**
   * Whether the journey caused the failure that the console tells of this URL. Each one is told once, and maybe only when
   * the operation works again.
   */
  tellsCausedFailure(url: string): boolean {
    if (!URL.canParse(url)) return false;
    if (this.disconnected && servicePorts.has(new URL(url).port)) return true;
    const index = this.caused.indexOf(placeAt(url));
    if (index >= 0) this.caused.splice(index, 1);
    return index >= 0;
  }

  private async plan(key: EndpointKey, change: Plan): Promise<void> {
    const place = placeOf(key);
    const known = this.plans.get(place);
    this.plans.set(place, { ...known, ...change });
    if (!known)
      await this.context.route(
        (url) => placeAt(url.href) === place,
        (route) => this.carryOut(route, place),
      );
  }

  private async carryOut(route: Route, place: string): Promise<void> {
    const { delay = 0, reply, status, arrives } = this.plans.get(place) ?? {};
    if (delay) await new Promise((next) => setTimeout(next, delay));
    if (status === undefined) return route.continue();
    if (arrives) await route.fetch({ url: shifted(route.request().url()) });
    if (status !== 200) this.caused.push(place);
    if (status === 0) return route.abort('connectionfailed');
    const json = typeof reply === 'function' ? (reply as Replier)(bodyOf(route.request().postData())) : reply;
    return route.fulfill({ status, json, headers: corsHeaders });
  }
}
