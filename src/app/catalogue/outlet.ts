import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { LocalService } from '../core/storage/local.service';
import { Store } from '../core/shop/store';

/** Which outlet's goods a request asks for. */
@Injectable({ providedIn: 'root' })
export class OutletService {
  private readonly app = inject(AppService);
  private readonly storedOutlet = inject(LocalService).watch('vindrakolOutletId');
  private readonly store = inject(Store);

  /** `otherwise` stands in when the customer has no outlet; Vindrakol's first one is 1 everywhere. */
  outletInEffect(otherwise = 0): number {
    const chosen = Number(this.app.outletId()) === 1 ? this.storedOutlet() : this.app.outletId();
    return Number(chosen) || (this.store.is('Vindrakol') ? 1 : otherwise);
  }
}
