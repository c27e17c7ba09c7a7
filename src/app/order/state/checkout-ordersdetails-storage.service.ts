import { Injectable, inject } from '@angular/core';
import { Read, fields, text } from '../../core/records/shapes';
import { LocalService } from '../../core/storage/local.service';

/** The misspelt `orderInstrcutions` is what customers' browsers have stored. */
const instructionsShape = fields({ orderInstrcutions: text, orderComments: text });

export type OrderInstructions = Read<typeof instructionsShape>;

/** Stores the customer's instructions and comments. The next checkout starts with empty fields all the same. */
@Injectable({ providedIn: 'root' })
export class CheckoutOrdersdetailsStorageService {
  private readonly storage = inject(LocalService);

  setOrderInstractions(record: OrderInstructions): void {
    this.storage.set('Order Instructions', JSON.stringify(record));
  }

  /** Not used by the app. */
  getOrderInstructions(): OrderInstructions | undefined {
    return this.storage.record('Order Instructions', instructionsShape);
  }

  /** Not used by the app. */
  removeOrderInstrctuions(): void {
    this.storage.remove('Order Instructions');
  }
}
