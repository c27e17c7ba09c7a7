/*
 * Loads the outlets for the header, selects the first, and passes on a later choice. Both ways set
 * `selected` and write to the local storage, but only `branchChange` also tells the listeners of
 * `HeaderScreenService`.
 */
import { Injectable, inject, signal } from '@angular/core';
import { OutletLoader, OutletRecord } from '../../catalogue/outlet-loader';
import { HeaderScreenService } from '../../core/messages/event-buses';
import { LocalService } from '../../core/storage/local.service';

/** The outlets that the header offers. A choice changes what is shown here, and neither goods nor prices. */
@Injectable()
export class HeaderOutlets {
  private readonly outlets = inject(OutletLoader);
  private readonly screen = inject(HeaderScreenService);
  private readonly storage = inject(LocalService);

  readonly branches = signal<readonly OutletRecord[]>([]);
  readonly selected = signal<OutletRecord | undefined>(undefined);

  async getOutletData(): Promise<void> {
    try {
      // The header offers two outlets at most, however many are loaded.
      this.branches.set((await this.outlets.load()).slice(0, 2));
    } catch (failure) {
      this.outlets.tell(failure);
    }
    const first = this.branches().at(0);
    // With no outlet, as after a failed first load, neither the selection nor the storage is
    // touched.
    if (!first) return;
    this.selected.set(first);
    this.storage.set('ouletId', String(first.id ?? ''));
    this.storage.set('BranchName', JSON.stringify(first.pickup_timings ?? []));
  }

  branchChange(outlet: OutletRecord): void {
    this.selected.set(outlet);
    this.storage.set('outlet', outlet.name ?? '');
    this.storage.set('outletId', String(outlet.id ?? ''));
    this.screen.setCurrentScreen(outlet.id);
  }
}
