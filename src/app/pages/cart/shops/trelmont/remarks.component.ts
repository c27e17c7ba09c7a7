/*
 * Ties a text area to a signal in both directions: each input event writes to it, and clearing it
 * after an accepted enquiry empties the box.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BelowRelatedDirective } from '../../below-related.directive';
import { CartEnquiry } from '../../state/cart-enquiry';
import { CartPage } from '../../state/cart-page';

/** The customer's remarks, which are sent with the enquiry. */
@Component({
  selector: 'app-remarks',
  imports: [BelowRelatedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.lines().length) {
      <div appBelowRelated follows="focused">
        <h2><label for="remarks">Enter Remarks:</label></h2>
        <textarea
          #box
          id="remarks"
          class="form-control"
          rows="4"
          [value]="enquiry.remarks()"
          (input)="enquiry.remarks.set(box.value)"
        ></textarea>
      </div>
    }
  `,
  styles: `
    @use '../../column' as *;

    :host {
      @include column;
    }
    h2 {
      margin: 2rem 0 0.5rem;
      font-size: 1.125rem;
    }
  `,
})
export class RemarksComponent {
  /**
   * Its `remarks` is the signal of `CartRemarks`, which lives in the root, so the text stays when
   * this block is destroyed. The enquiry includes it only in shops that have `subItems`.
   */
  protected readonly enquiry = inject(CartEnquiry);
  protected readonly page = inject(CartPage);
}
