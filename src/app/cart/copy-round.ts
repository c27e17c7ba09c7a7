import { DestroyRef, inject } from '@angular/core';
import { Running } from '../core/requests/running';

/**
 * Decides when the cart service gets a copy of a changed cart. While lines are being re-priced it waits for the last
 * reply, so that one copy tells of all of them, and never two are on their way at once: the older one could arrive last.
 */
export class CopyRound {
  private due = false;
  private sending = false;
  /** The service has not confirmed the cart as it is. */
  private behind = false;

  /** `send` resolves with whether the service has replied. */
  constructor(
    private readonly repricing: Running,
    private readonly send: () => Promise<boolean>,
  ) {
    // nobody may be there for the last reply
    const left = () => document.hidden && this.behind && void this.send();
    document.addEventListener('visibilitychange', left);
    inject(DestroyRef).onDestroy(() => document.removeEventListener('visibilitychange', left));
  }

  /** To be called after every change. The re-pricing that belongs to it may begin right after. */
  async changed(): Promise<void> {
    this.due = this.behind = true;
    if (this.sending) return;
    this.sending = true;
    await Promise.resolve();
    while (this.due) {
      await this.repricing.ended();
      this.due = false;
      const replied = await this.send();
      if (replied && !this.due) this.behind = false;
    }
    this.sending = false;
  }
}
