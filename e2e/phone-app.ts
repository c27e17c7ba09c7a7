import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import type { BrowserContext, Page, Request, Route } from '@playwright/test';
import { compiled } from '../tools/compile.mjs';
import { shopPicture } from '../tools/pictures.ts';
import { forPhoneApp, shopSettings, withSettings } from '../tools/shop-page.mjs';
import { holdPhone } from './screen-edges.ts';
import { Shop, expectSound, test as base } from './shop.ts';

/** Where Android's web view runs the app. */
const home = 'https://localhost';

/** The shell's own script: the bridge between page and phone. */
const bridgeScript = readFile('node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', 'utf8');

/** The phone's plugins, with the methods that the page can call. */
const plugins = {
  App: ['exitApp', 'getInfo', 'getLaunchUrl', 'getState', 'minimizeApp', 'toggleBackButtonHandler'],
  Browser: ['open', 'close'],
  Geolocation: ['getCurrentPosition', 'checkPermissions', 'requestPermissions'],
  SystemBars: ['setStyle', 'show', 'hide'],
};

const pluginHeaders = Object.entries(plugins).map(([name, methods]) => ({
  name,
  methods: [
    ...['addListener', 'removeListener'].map((method) => ({ name: method })),
    ...['removeAllListeners', ...methods].map((method) => ({ name: method, rtype: 'promise' })),
  ],
}));

/** What the page has asked the phone for. */
export interface NativeCall {
  pluginId: string;
  methodName: string;
  callbackId: string;
  options: Record<string, unknown>;
}

const phone = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
const userAgent =
  'Mozilla/5.0 (Linux; Android 15; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Mobile Safari/537.36';

/** Whether it is for a page of its own, not for one in a frame. */
function isWholePage(request: Request): boolean {
  if (!request.isNavigationRequest()) return false;
  try {
    return !request.frame().parentFrame();
  } catch {
    // a new window has no frame yet
    return true;
  }
}

/** Calls back with each URL that a press or a script of the page leads to, of whatever scheme. */
async function watchNavigation(page: Page, asked: (url: string) => void): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Page.enable');
  session.on('Page.frameRequestedNavigation', ({ url }) => asked(url));
}

/**
 * A shop's app on a phone: the production build, served, bridged and kept in its window as the shell does it.
 * `page` is the app's own page, and changes when the app is started anew.
 */
export class PhoneApp extends Shop {
  /** All that the page has asked the phone for, in order. */
  readonly calls: NativeCall[] = [];
  /** The URLs that have opened outside the app: in the phone's browser, as a telephone call, in a messenger. */
  readonly outside: string[] = [];
  /** The page in the phone's own browser that lies over the app. It has a storage of its own. */
  sheet?: Page;
  /** What the shell's plugin for that browser holds: for a while also after the page has gone. */
  private sheetUrl?: string;
  /** Where the phone is, for the app's plugin; without one it refuses. */
  position?: { latitude: number; longitude: number };

  private launchUrl?: string;
  private readonly scheme: string;

  private constructor(
    private readonly app: BrowserContext,
    private readonly browser: BrowserContext,
    page: Page,
    name: string,
    appId: string,
  ) {
    super(app, page, name, home);
    this.scheme = `${appId}:`;
  }

  static async install(app: BrowserContext, browser: BrowserContext, name: string, url = '/'): Promise<PhoneApp> {
    const settings = await shopSettings(name);
    const phoneApp = new PhoneApp(app, browser, await app.newPage(), name, settings.environment.phoneApp?.id ?? '');
    await app.route(`${home}/**`, (route) => serve(route, settings));
    await app.exposeBinding('postToPhone', ({ page }, text: string) =>
      phoneApp.receive(page, JSON.parse(text) as NativeCall),
    );
    await app.addInitScript({
      content: `if (location.origin === '${home}') {
        window.androidBridge = { postMessage: (text) => window.postToPhone(text) };
        window.WEBVIEW_SERVER_URL = '${home}';
        window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: {} };
        ${await bridgeScript}
        window.Capacitor.PluginHeaders = ${JSON.stringify(pluginHeaders)};
        // the system ends an app without a word to its page
        addEventListener('pagehide', (event) => window.ended && event.stopImmediatePropagation());
        // what lies over the app hides its page
        window.covered = false;
        Object.defineProperties(document, {
          hidden: { get: () => window.covered },
          visibilityState: { get: () => (window.covered ? 'hidden' : 'visible') },
        });
      }`,
    });
    // the shell keeps the app's own pages in its window, and hands every other one to the phone; a form's content is lost
    await app.route(
      (target) => target.origin !== home,
      (route) => {
        if (!isWholePage(route.request())) return route.fallback();
        phoneApp.outside.push(route.request().url());
        return route.abort('aborted');
      },
    );
    await phoneApp.prepare();
    await phoneApp.go(url);
    return phoneApp;
  }

  /** The phone's back button. */
  async pressBack(): Promise<void> {
    const session = await this.app.newCDPSession(this.page);
    const { currentIndex, entries } = await session.send('Page.getNavigationHistory');
    const canGoBack = entries.slice(0, currentIndex).some(({ url }) => url.startsWith(home));
    await this.tell('App', 'backButton', { canGoBack });
  }

  /** Whether it is there: a link starts it in its own time, and `page` is another one then. */
  get isRunning(): boolean {
    return !this.page.isClosed();
  }

  /** Whether the app has ended itself. */
  get hasExited(): boolean {
    return this.calls.some(({ methodName }) => methodName === 'exitApp');
  }

  /** The system ends the app, as it does when another one needs the memory. What lies over it stays. */
  async end(): Promise<void> {
    await this.page.evaluate(() => Object.assign(window, { ended: true }));
    await this.page.close();
    // nobody tells of the end of what it was still asking for
    this.running = 0;
  }

  /** The customer, or a link into the app, starts it again. */
  async start(launchUrl?: string): Promise<void> {
    this.launchUrl = launchUrl;
    this.page = await this.app.newPage();
    await this.prepare();
    await this.go('/');
  }

  /** The customer closes the phone's browser that lies over the app. */
  async closeSheet(): Promise<void> {
    await this.dropSheet();
    this.sheetUrl = undefined;
    await this.tell('Browser', 'browserFinished', null);
    await this.comeToFront();
  }

  /** The customer presses the app's icon, with which Android closes what lies over it, and tells nobody. */
  async pressIcon(): Promise<void> {
    await this.dropSheet();
    if (this.isRunning) await this.comeToFront();
    else await this.start();
  }

  /** The customer opens another app and comes back to this one. */
  async comeBack(): Promise<void> {
    await this.leaveFront();
    await this.comeToFront();
  }

  /** Tells the app's listeners of an event of the phone. */
  async tell(pluginId: string, eventName: string, data: unknown): Promise<void> {
    const listeners = this.calls.filter(
      (call) =>
        call.pluginId === pluginId && call.methodName === 'addListener' && call.options['eventName'] === eventName,
    );
    for (const { callbackId } of listeners) await this.reply(this.page, { pluginId, callbackId, data, save: true });
  }

  private async leaveFront(): Promise<void> {
    await this.tell('App', 'pause', null);
    await this.cover(true);
    await this.tell('App', 'appStateChange', { isActive: false });
  }

  private async comeToFront(): Promise<void> {
    await this.tell('App', 'appStateChange', { isActive: true });
    await this.tell('App', 'resume', null);
    await this.cover(false);
  }

  private async cover(covered: boolean): Promise<void> {
    await this.page
      .evaluate((now) => {
        Object.assign(window, { covered: now });
        document.dispatchEvent(new Event('visibilitychange'));
      }, covered)
      // the system may have ended the app
      .catch(() => undefined);
  }

  private async prepare(): Promise<void> {
    this.calls.length = 0;
    // a new window opens in the phone's browser: its URL is noted where the context's pages are kept at home
    this.page.on('popup', (opened) => void opened.close());
    await watchNavigation(this.page, (url) => {
      if (!/^(https?|about|blob|data|javascript):/.test(url)) this.outside.push(url);
    });
    // last: a browser that is asked to watch a new window forgets what covers the screen
    await holdPhone(this, 'upright');
  }

  private async receive(page: Page, call: NativeCall): Promise<void> {
    this.calls.push(call);
    const { pluginId, callbackId } = call;
    if (call.options['eventName'] === 'appUrlOpen' && this.launchUrl) {
      // the shell keeps the link that has started the app until somebody listens
      await this.reply(page, { pluginId, callbackId, data: { url: this.launchUrl }, save: true });
      this.launchUrl = undefined;
    }
    if (call.methodName === 'addListener' || callbackId === '-1') return;
    const outcome = await new Promise((resolve) => resolve(this.perform(call))).then(
      (data) => ({ data }),
      // an error's own fields do not travel
      (error: Error) => ({ error: { ...error, message: error.message } }),
    );
    await this.reply(page, { pluginId, callbackId, ...outcome });
  }

  private perform({ pluginId, methodName, options }: NativeCall): unknown {
    switch (`${pluginId}.${methodName}`) {
      case 'App.getInfo':
        return { name: this.name, id: this.scheme.slice(0, -1), build: '1', version: '1.0.0' };
      case 'App.getState':
        return { isActive: !this.sheet };
      case 'Browser.open':
        this.sheetUrl = String(options['url']);
        // it answers as soon as it has asked for the browser
        this.showSheet(this.sheetUrl);
        return undefined;
      case 'Browser.close':
        if (this.sheet) void this.closeSheet();
        // asked while the page is going already, it opens it anew
        else if (this.sheetUrl) this.showSheet(this.sheetUrl);
        return undefined;
      case 'Geolocation.getCurrentPosition':
        if (!this.position)
          throw Object.assign(new Error('Location permission request was denied.'), { code: 'OS-PLUG-GLOC-0003' });
        return { coords: { ...this.position, accuracy: 5 }, timestamp: Date.now() };
      default:
        return undefined;
    }
  }

  /** A phone takes its time to start the browser. The app can be seen and pressed until then. */
  private showSheet(url: string): void {
    setTimeout(() => void this.openSheet(url), 1000);
  }

  private async openSheet(url: string): Promise<void> {
    const sheet = await this.browser.newPage();
    await watchNavigation(sheet, (target) => {
      if (target.startsWith(this.scheme)) void this.openLink(target);
    });
    this.sheet = sheet;
    await this.leaveFront();
    await sheet.goto(url, { waitUntil: 'commit' });
  }

  private async dropSheet(): Promise<void> {
    await this.sheet?.close();
    this.sheet = undefined;
    setTimeout(() => (this.sheetUrl = undefined), 1000);
  }

  /** A link of the app's own scheme: it wakes the app, or starts it. Android closes what lies over the app. */
  private async openLink(url: string): Promise<void> {
    await this.dropSheet();
    if (this.page.isClosed()) return this.start(url);
    await this.tell('App', 'appUrlOpen', { url });
    await this.comeToFront();
  }

  private async reply(
    page: Page,
    result: { pluginId: string; callbackId: string; data?: unknown; error?: unknown; save?: boolean },
  ): Promise<void> {
    // a page that has been left or closed hears nothing
    await page
      .evaluate(
        (answer) =>
          (window as unknown as { Capacitor: { fromNative(result: object): void } }).Capacitor.fromNative(answer),
        { ...result, success: result.error === undefined, save: result.save ?? false },
      )
      .catch(() => undefined);
  }
}

/** Answers as the shell's server does: the files in the app, and its first page for every other path. */
async function serve(route: Route, settings: Awaited<ReturnType<typeof shopSettings>>): Promise<void> {
  const path = decodeURIComponent(new URL(route.request().url()).pathname).slice(1);
  const folder = resolve(compiled('production'));
  const file = join(folder, path);
  const found = path && file.startsWith(folder + sep) && (await readFile(file).catch(() => undefined));
  if (found) return route.fulfill({ path: file });
  const picture = path && (await shopPicture(path, settings));
  if (picture)
    return route.fulfill({ body: picture, contentType: extname(path) === '.svg' ? 'image/svg+xml' : undefined });
  if (extname(path)) return route.fulfill({ status: 404 });
  const page = forPhoneApp(withSettings(await readFile(join(folder, 'index.html'), 'utf8'), settings), settings);
  return route.fulfill({ body: page, contentType: 'text/html' });
}

export type OpenApp = (name: string, url?: string) => Promise<PhoneApp>;

/** Journeys in the phone app. They have to be tagged "@production": the app carries no other build. */
export const test = base.extend<{ openApp: OpenApp }>({
  openApp: async ({ browser }, use, testInfo) => {
    const opened: { app: PhoneApp; contexts: BrowserContext[] }[] = [];
    await use(async (name, url) => {
      // the stand-in services are on this machine
      const permissions = ['local-network-access'];
      const inApp = await browser.newContext({ ...phone, userAgent, permissions });
      const inBrowser = await browser.newContext({ ...phone, userAgent });
      const app = await PhoneApp.install(inApp, inBrowser, name, url);
      opened.push({ app, contexts: [inApp, inBrowser] });
      return app;
    });
    for (const { app, contexts } of opened) {
      await expectSound(app, 'production', testInfo.status === 'passed');
      for (const context of contexts) await context.close();
    }
  },
});
