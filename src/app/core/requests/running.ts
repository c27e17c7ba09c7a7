import { computed, signal } from '@angular/core';

/** Collects pending promises, for code that must wait until all of them have ended. */
export class Running {
  private readonly work = signal<readonly Promise<unknown>[]>([]);

  readonly busy = computed(() => this.work().length > 0);

  add<T>(promise: Promise<T>): Promise<T> {
    const counted: Promise<T> = promise.finally(() => this.work.update((all) => all.filter((one) => one !== counted)));
    this.work.update((all) => [...all, counted]);
    return counted;
  }

  /** Waits for work that starts meanwhile too. Never rejects. */
  async ended(): Promise<void> {
    while (this.busy()) await Promise.allSettled(this.work());
  }
}
