import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { map } from 'rxjs';
import { MenuEntry } from './menu-items';

/** Tells the row whose `path` is the very URL of the open page. */
@Injectable({ providedIn: 'root' })
export class CurrentRow {
  private readonly router = inject(Router);
  private readonly url = toSignal(this.router.events.pipe(map(() => this.router.url)), {
    initialValue: this.router.url,
  });

  /** The value for `aria-current`. */
  of({ path }: MenuEntry): 'page' | null {
    return path && path.replace(/^\/?/, '/') === this.url() ? 'page' : null;
  }
}
