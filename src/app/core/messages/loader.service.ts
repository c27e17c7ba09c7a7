import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

export type LoaderWord = '' | 'checkout' | 'Payment' | 'customize';

/** Orders to the overlay that covers the screen during a long wait. Whoever shows it hides it again, on success and failure alike. */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  readonly loading = new Subject<void>();
  readonly complete = new Subject<void>();
  textMsg: LoaderWord = '';

  emitLoading(text: LoaderWord = ''): void {
    this.textMsg = text;
    this.loading.next();
  }

  emitComplete(): void {
    this.complete.next();
  }
}
