import { DestroyRef, inject } from '@angular/core';

/** How long a reply waits for the others. */
const replyDelayMs = 300;

/**
 * Hands on together what comes in one by one: when nothing more is awaited, and otherwise after a moment. A phone needs a
 * while to store and draw a long cart, so it should not do that once for each line.
 */
export class ReplyRound<Reply, Result> {
  private awaited = 0;
  private waiting: { readonly reply: Reply; readonly done: (result: Result) => void }[] = [];
  private timer?: ReturnType<typeof setTimeout>;

  /** `take` gives a result for each reply, in their order. */
  constructor(private readonly take: (replies: readonly Reply[]) => readonly Result[]) {
    // before anybody else hears that the customer leaves, such as who then sends a copy of the cart
    const left = () => document.hidden && this.handOn();
    document.addEventListener('visibilitychange', left, true);
    inject(DestroyRef).onDestroy(() => {
      document.removeEventListener('visibilitychange', left, true);
      clearTimeout(this.timer);
    });
  }

  /** `request` must not reject. Resolves once its reply has been handed on. */
  async add(request: Promise<Reply>): Promise<Result> {
    this.awaited++;
    const reply = await request;
    this.awaited--;
    return new Promise((done) => {
      this.waiting.push({ reply, done });
      if (!this.awaited) this.handOn();
      else this.timer ??= setTimeout(() => this.handOn(), replyDelayMs);
    });
  }

  private handOn(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const { waiting } = this;
    if (!waiting.length) return;
    this.waiting = [];
    const results = this.take(waiting.map(({ reply }) => reply));
    waiting.forEach(({ done }, index) => done(results[index]));
  }
}
