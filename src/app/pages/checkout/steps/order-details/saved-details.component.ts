/*
 * Shows the closed review, with the item count and whichever texts are not empty, and passes the
 * edit event on to `OrderDetails`. The count is read live, but the texts are copied once, so the
 * component has to be created anew after an edit to show new ones.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SavedStepComponent } from '../../flow/saved-step.component';
import { OrderDetails } from './order-details';

/** The summary of the finished review. */
@Component({
  selector: 'app-saved-details',
  imports: [SavedStepComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-saved-step step="orderinfo" (edit)="step.editOrderDetails()"
      >{{ step.itemCount() }} items in total</app-saved-step
    >
    <div class="texts">
      @if (texts.orderInstructions) {
        <p><strong>Delivery Instructions:</strong>{{ texts.orderInstructions }}</p>
      }
      @if (texts.orderNotes) {
        <p><strong>Order Notes & Comments:</strong>{{ texts.orderNotes }}</p>
      }
    </div>
  `,
  styles: `
    p {
      margin: 0;
    }
    .texts {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(max(12rem, 45%), 1fr));
      column-gap: 1.5rem;
    }
    .texts p {
      margin-top: 0.5rem;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
    strong {
      display: block;
      font-style: italic;
    }
  `,
})
export class SavedDetailsComponent {
  /**
   * Not provided here, so it is the instance of an ancestor. It has to stay above `texts`, whose
   * initialiser reads the form through it.
   */
  protected readonly step = inject(OrderDetails);
  /** They cannot change while the summary is shown. */
  protected readonly texts = this.step.form.getRawValue();
}
