import { Injectable, signal } from '@angular/core';

/** A phone that does not say that its browser has opened. */
const longestWait = 10_000;

/**
 * The phone's own browser, over the app. Customers pay there, and not in the app's window: a bank's page for the card
 * code can have any host, payment apps open from there, and no foreign page gets at the phone through the app.
 */
@Injectable({ providedIn: 'root' })
export class PaymentSheet {
  readonly opening = signal(false);

  /** Whether it has opened. */
  async open(url: string): Promise<boolean> {
    this.opening.set(true);
    let timer: ReturnType<typeof setTimeout> | undefined;
    try {
      const { Browser } = await import('@capacitor/browser');
      await Promise.race([Browser.open({ url }), new Promise((over) => (timer = setTimeout(over, longestWait)))]);
      return true;
    } catch {
      return false;
    } finally {
      clearTimeout(timer);
      this.opening.set(false);
    }
  }

  /**
   * For an iPhone. On Android the sheet has gone when the app is in front again, and asking for it to be closed while it
   * goes can open its page anew.
   */
  async close(): Promise<void> {
    const [{ Capacitor }, { Browser }] = await Promise.all([import('@capacitor/core'), import('@capacitor/browser')]);
    // it refuses when there is none
    if (Capacitor.getPlatform() === 'ios') await Browser.close().catch(() => undefined);
  }
}
