import { Injectable, signal } from '@angular/core';
import { Subject } from 'rxjs';

export type LoaderWord = '' | 'checkout' | 'Payment' | 'customize';

/** A reason for the overlay. */
interface Wait {
  readonly word: LoaderWord;
  covers: boolean;
}

/** The overlay that covers the screen during a long wait. It stays until the last piece of work has ended. */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  readonly loading = new Subject<void>();
  readonly complete = new Subject<void>();
  /** The word of the youngest work that still runs. */
  readonly textMsg = signal<LoaderWord>('');

  /** Oldest first. */
  private waits: readonly Wait[] = [];
  /** That of `emitLoading`, which has no work of its own. */
  private called?: Wait;
  private coverTimer?: ReturnType<typeof setTimeout>;
  private shown = false;

  get covers(): boolean {
    return this.shown;
  }

  /**
   * Covers the screen while the work runs. Call it at the press: what a page begins to cover after it has been left
   * would lie over the next one. The overlay blocks every press, so where quick ones shall all count, it comes only
   * `afterMs` after the last of them.
   */
  cover<T>(work: Promise<T>, word: LoaderWord = '', afterMs = 0): Promise<T> {
    const wait: Wait = { word, covers: !afterMs };
    this.follow([...this.waits, wait]);
    if (afterMs) this.putOff(afterMs);
    return work.finally(() => this.follow(this.waits.filter((other) => other !== wait)));
  }

  /** For a quick press that waits for nothing itself: it may follow others whose work is about to cover the screen. */
  putOff(afterMs: number): void {
    clearTimeout(this.coverTimer);
    this.coverTimer = setTimeout(() => {
      for (const late of this.waits) late.covers = true;
      this.follow(this.waits);
    }, afterMs);
  }

  /** The page that the work was for has been left, or begins anew: what still runs covers nothing any more. */
  uncover(): void {
    this.follow([]);
  }

  /** Shows the overlay until `emitComplete`; calls are not counted. Not used by the app. */
  emitLoading(text: LoaderWord = ''): void {
    const before = this.called;
    this.called = { word: text, covers: true };
    this.follow([...this.waits.filter((wait) => wait !== before), this.called]);
  }

  /** Ends what `emitLoading` has begun. Work that is covered stays so. Not used by the app. */
  emitComplete(): void {
    this.follow(this.waits.filter((wait) => wait !== this.called));
  }

  private follow(waits: readonly Wait[]): void {
    this.waits = waits;
    const youngest = waits.filter(({ covers }) => covers).at(-1);
    if (youngest) this.textMsg.set(youngest.word);
    if (this.shown === !!youngest) return;
    this.shown = !!youngest;
    if (youngest) this.loading.next();
    else this.complete.next();
  }
}
