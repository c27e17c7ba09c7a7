/*
 * Settles on one outlet number from the customer's choice, the stored outlet and the shop's own
 * fallback.
 */
import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { LocalService } from '../core/storage/local.service';
import { Store } from '../core/shop/store';
import { outletIdOf } from './outlet-id';

/** Which outlet's goods a request asks for. */
@Injectable({ providedIn: 'root' })
export class OutletService {
  private readonly app = inject(AppService);
  private readonly storedOutlet = inject(LocalService).watch('vindrakolOutletId');
  private readonly store = inject(Store);

  outletInEffect(otherwise = 0): number {
    // With 1 chosen and nothing stored, `Number` gives no usable id in `outletIdOf`, so the
    // fallback applies.
    const chosen = Number(this.app.outletId()) === 1 ? this.storedOutlet() : this.app.outletId();
    return outletIdOf(chosen, this.store.title, otherwise);
  }
}
