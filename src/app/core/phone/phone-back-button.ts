import { Injectable, inject } from '@angular/core';
import { doublePressMs } from '../messages/double-press';
import { LoaderService } from '../messages/loader.service';
import { backButton } from '../messages/modal-stack';

/** After so long a customer may leave what still covers the screen. */
const coverTimeoutMs = 15_000;

/** The pages of this window alone, without the steps inside their frames. Every web view that the app runs in has it. */
interface PageHistory {
  readonly canGoBack: boolean;
  back(): Record<'committed' | 'finished', Promise<unknown>>;
}

/** The phone's own back button: closes what lies on top, else goes back, else ends the app. */
@Injectable({ providedIn: 'root' })
export class PhoneBackButton {
  private readonly loader = inject(LoaderService);
  private coveredAt = 0;
  private actedAt = -Infinity;

  constructor() {
    this.loader.loading.subscribe(() => (this.coveredAt = performance.now()));
  }

  press(canGoBack: boolean, exit: () => void): void {
    const now = performance.now();
    if (this.loader.covers) {
      if (now - this.coveredAt < coverTimeoutMs) return;
      this.loader.uncover();
    } else if (closeTopmost()) {
      this.actedAt = now;
      return;
    }
    // the second half of a double press does not also leave the page, nor the one that the first half has led to
    if (now - this.actedAt < doublePressMs) return;
    this.actedAt = now;
    const { navigation } = window as unknown as { navigation: PageHistory };
    if (!canGoBack || !navigation.canGoBack) return exit();
    // both reject when the customer is faster
    for (const step of Object.values(navigation.back())) step.catch(() => undefined);
  }
}

/** Whatever lies over a page knows Escape, and keeps it from the browser if it has closed. */
function closeTopmost(): boolean {
  const escape = new KeyboardEvent('keydown', { key: 'Escape', code: backButton, bubbles: true, cancelable: true });
  return !(document.activeElement ?? document.body).dispatchEvent(escape);
}
