import { Injectable, signal } from '@angular/core';
import { Subject } from 'rxjs';

export type LoaderWord = '' | 'checkout' | 'Payment' | 'customize';

/**
 * Shows and hides the overlay that covers the screen during a long wait. Whoever shows it hides it again, on success
 * and failure alike.
 */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  readonly loading = new Subject<void>();
  readonly complete = new Subject<void>();
  readonly textMsg = signal<LoaderWord>('');

  emitLoading(text: LoaderWord = ''): void {
    this.textMsg.set(text);
    this.loading.next();
  }

  emitComplete(): void {
    this.complete.next();
  }
}
