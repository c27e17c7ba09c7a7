import { Injectable, signal } from '@angular/core';
import { ProductRecord } from '../../../core/requests/records';

/** What the customer wants to ask about. The shop's form for it comes later, with `ListEnquiryDialogComponent`. */
@Injectable({ providedIn: 'root' })
export class ListEnquiry {
  /** The goods of the latest press, also after the dialog has closed. */
  readonly wish = signal<{ readonly product: ProductRecord } | undefined>(undefined);

  /** Opens the shop's form; a guest is sent to sign in. */
  submitEnquiry(product: ProductRecord): void {
    this.wish.set({ product });
  }
}
