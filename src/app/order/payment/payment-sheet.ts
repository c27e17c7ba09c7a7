import { Injectable, signal } from '@angular/core';

/** For a phone that does not say that its browser has opened. */
const timeoutMs = 10_000;

const plugins = () =>
  Promise.all([import('@capacitor/core'), import('@capacitor/app'), import('@capacitor/browser')] as const);

/**
 * The phone's own browser, over the app. Customers pay there, and not in the app's window: a bank's page for the card
 * code can have any host, payment apps open from there, and no foreign page gets at the phone through the app.
 */
@Injectable({ providedIn: 'root' })
export class PaymentSheet {
  /** Until it lies over the app. */
  readonly opening = signal(false);

  /** Whether it has opened. */
  async open(url: string): Promise<boolean> {
    this.opening.set(true);
    let timer: ReturnType<typeof setTimeout> | undefined;
    try {
      const [{ Capacitor }, { App }, { Browser }] = await plugins();
      const tooLong = new Promise((over) => (timer = setTimeout(over, timeoutMs)));
      // Android answers as soon as it has asked for its browser. The app's state changes when that covers the app, or
      // when the customer is back before.
      const covered = new Promise<void>((resolve) => {
        const listener = App.addListener('appStateChange', () => {
          resolve();
          void listener.then((heard) => heard.remove());
        });
      });
      const opened = Browser.open({ url });
      await Promise.race([tooLong, opened.then(() => (Capacitor.getPlatform() === 'android' ? covered : undefined))]);
      return true;
    } catch {
      return false;
    } finally {
      clearTimeout(timer);
      this.opening.set(false);
    }
  }

  /**
   * On Android the sheet has gone when the app is in front again, and asking for it to be closed while it goes can open
   * its page anew.
   */
  async close(): Promise<void> {
    const [{ Capacitor }, { App }, { Browser }] = await plugins();
    if (Capacitor.getPlatform() === 'android' && (await App.getState()).isActive) return;
    // it refuses when there is none
    await Browser.close().catch(() => undefined);
  }
}
