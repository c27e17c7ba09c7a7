import { signal } from '@angular/core';

/** One piece of work at a time: a second call while it runs does nothing. */
export class Busy {
  private readonly working = signal(false);

  readonly running = this.working.asReadonly();

  async run<T>(work: () => Promise<T>): Promise<T | undefined> {
    if (this.working()) return undefined;
    this.working.set(true);
    try {
      return await work();
    } finally {
      this.working.set(false);
    }
  }
}
