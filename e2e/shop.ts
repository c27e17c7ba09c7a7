import { test as base, expect, type BrowserContext, type Page } from '@playwright/test';
import type { Build } from '../tools/compile.mjs';
import { accessibilityFaults } from './accessibility.ts';
import { portOf } from './running-shops.ts';
import { ServiceCalls } from './service-calls.ts';

export { expect };

type Store = 'localStorage' | 'sessionStorage';

/** One of the browser's text stores, seen from a journey. */
class Stored {
  constructor(
    private readonly page: Page,
    private readonly store: Store,
  ) {}

  text(key: string): Promise<string | null> {
    return this.page.evaluate(([store, name]) => window[store].getItem(name), [this.store, key] as const);
  }

  async record<T = unknown>(key: string): Promise<T | undefined> {
    const text = await this.text(key);
    return text === null ? undefined : (JSON.parse(text) as T);
  }

  /** Lays texts as they are and anything else as JSON; `null` removes the key. */
  set(entries: Record<string, unknown>): Promise<void> {
    const texts = Object.entries(entries).map(
      ([key, value]) => [key, typeof value === 'string' || value === null ? value : JSON.stringify(value)] as const,
    );
    return this.page.evaluate(
      ([store, laid]) => {
        for (const [key, text] of laid) {
          if (text === null) window[store].removeItem(key);
          else window[store].setItem(key, text);
        }
      },
      [this.store, texts] as const,
    );
  }
}

/** The stack of a stale view's report is Angular's own, but for the template that holds the expression. */
function brief(error: string): string {
  if (!error.includes('NG0100')) return error;
  const lines = error.split('\n');
  return [lines[0], lines.find((line) => /_(Template|HostBindings)\b/.test(line))?.trim()].join(' ');
}

/** Where a run of journeys serves the shop. */
export const originOf = (name: string, build: Build) => `http://${name}.localhost:${portOf(build)}`;

/** A shop in a browser of its own: its page, its storage and its traffic with the services. */
export class Shop extends ServiceCalls {
  /** Errors of the console and uncaught ones. A journey fails when any is left at its end. */
  readonly errors: string[] = [];

  constructor(
    context: BrowserContext,
    public page: Page,
    readonly name: string,
    readonly origin: string,
  ) {
    super(context);
    context.on('weberror', (error) => this.errors.push(`uncaught: ${error.error().stack ?? error.error().message}`));
    context.on('console', (message) => {
      const { url } = message.location();
      if (message.type() !== 'error' || this.tellsCausedFailure(url)) return;
      // a stale view is reported again at every check
      const error = `${brief(message.text())}  ${url}`;
      if (!this.errors.includes(error)) this.errors.push(error);
    });
  }

  get storage(): Stored {
    return new Stored(this.page, 'localStorage');
  }

  get session(): Stored {
    return new Stored(this.page, 'sessionStorage');
  }

  /** Goes to a URL of the app, such as "/cart" or "/#/cart". */
  async go(url: string): Promise<void> {
    await this.page.goto(`${this.origin}/#/${url.replace(/^\/?(#\/?)?/, '')}`);
  }

  /** Opens an empty page, where the shop's storage can be written while nothing of the app runs. */
  async openEmpty(page = this.page): Promise<void> {
    const empty = `${this.origin}/before`;
    await page.route(empty, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
    await page.goto(empty);
    // with any route left, every request of the journey would go round by Playwright
    await page.unroute(empty);
  }

  /**
   * Checks the page as it stands against WCAG 2.2 AA. Every journey does that at its end; call it where a dialog, a menu
   * or a message is open that will be gone by then. The journey goes on after a fault, and fails at its end.
   */
  async expectAccessible(): Promise<void> {
    expect.soft(await accessibilityFaults(this.page), `accessibility of ${this.page.url()}`).toEqual([]);
  }

  /** Takes the errors that a journey provoked off the list; fails when there was none. */
  async expectError(pattern: RegExp): Promise<void> {
    await expect.poll(() => this.errors.some((error) => pattern.test(error)), `an error like ${pattern}`).toBe(true);
    this.errors.splice(0, this.errors.length, ...this.errors.filter((error) => !pattern.test(error)));
  }
}

/**
 * Opens a shop (its name in `shops/`) at a URL. `before` runs when its storage can be written
 * but nothing of the app has run yet.
 */
export type OpenShop = (name: string, url?: string, before?: (shop: Shop) => Promise<unknown>) => Promise<Shop>;

export interface JourneyOptions {
  build: Build;
}

/** Somewhat longer than the pause between two checks for stale views (app.config.ts). */
const staleViewCheck = 120;

/** What every journey fails on, whatever it is about. What a failed one leaves behind says nothing new. */
export async function expectSound(shop: Shop, build: Build, passed: boolean): Promise<void> {
  if (passed && !shop.page.isClosed() && shop.page.url().startsWith(shop.origin)) {
    // the page's own timer, so that what the last step left is checked on a busy machine too
    if (build === 'development')
      await shop.page
        .evaluate((ms) => new Promise((checked) => setTimeout(checked, ms)), staleViewCheck)
        .catch(() => undefined);
    await shop.expectAccessible();
  }
  expect.soft(shop.errors, `errors in the console of ${shop.name}`).toEqual([]);
}

export const test = base.extend<JourneyOptions & { open: OpenShop }>({
  build: ['development', { option: true }],
  open: async ({ browser, build }, use, testInfo) => {
    const shops: Shop[] = [];
    await use(async (name, url = '/', before) => {
      const context = await browser.newContext();
      const shop = new Shop(context, await context.newPage(), name, originOf(name, build));
      shops.push(shop);
      if (before) {
        await shop.openEmpty();
        await before(shop);
      }
      await shop.go(url);
      return shop;
    });
    for (const shop of shops) {
      await expectSound(shop, build, testInfo.status === 'passed');
      await shop.page.context().close();
    }
  },
});
