import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { asRead, asWritten } from '../records/spellings';

/**
 * What a page keeps in the browser's history beside its URL. Back, Forward and a reload find it again; whoever opens the
 * URL anew starts without it, or with the `state` that the router was given.
 */
@Injectable({ providedIn: 'root' })
export class HistoryEntry {
  private readonly location = inject(Location);
  private readonly router = inject(Router);

  /** For the page that is being opened. */
  given(): Readonly<Record<string, unknown>> {
    return asRead(this.router.currentNavigation()?.extras.state ?? {});
  }

  /** For the page that is open. */
  kept(): Readonly<Record<string, unknown>> {
    return asRead((this.location.getState() ?? {}) as Record<string, unknown>);
  }

  keep(more: Readonly<Record<string, unknown>>): void {
    // after Back the browser is at another entry, while the router still opens the page for it
    if (!this.location.isCurrentPathEqualTo(this.router.url)) return;
    this.location.replaceState(this.router.url, '', asWritten({ ...this.kept(), ...more }));
  }
}
