/*
 * Lets the customer pick road or air and tick insurance, without holding any of that state itself.
 * The signals of the injected DeliveryMode drive the open state, the checkbox and the radio
 * buttons, and each change is handed back to it. "Done" ends the question with the current
 * selection, while "Close" or a dismissal goes through close(), which restores the last confirmed
 * choice.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DialogComponent } from '../../../ui/dialog/dialog.component';
import { DeliveryMode } from './delivery-mode';

@Component({
  selector: 'app-delivery-mode-dialog',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog heading="Choose the Delivery Mode" width="28rem" [open]="mode.asking()" (openChange)="mode.close()">
      <ng-template>
        <label>
          <input
            #insured
            class="form-check-input"
            type="checkbox"
            [checked]="mode.is_insured()"
            (change)="mode.changed(insured.checked)"
          />
          Insure your package (2% of Delivery change)
        </label>
        <div role="radiogroup" aria-label="Delivery mode">
          @for (way of ways; track way.value) {
            <label>
              <input
                class="form-check-input"
                type="radio"
                name="deliveryMode"
                [value]="way.value"
                [checked]="(mode.selectedDelivery() ?? 'By Road') === way.value"
                (change)="mode.onItemChange(way.value)"
              />
              {{ mode.deliveryMethod()[way.label] || way.value }}
            </label>
          }
        </div>
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="mode.deliverhere()">Done</button>
          <button type="button" class="btn btn-outline-secondary" (click)="mode.close()">Close</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  styles: `
    label {
      display: flex;
      align-items: center;
      gap: 0.625rem;
      min-height: 2.75rem;
      cursor: pointer;
    }
    .form-check-input {
      margin: 0;
    }
    [role='radiogroup'] {
      display: flex;
      flex-wrap: wrap;
      gap: 0.75rem;
      margin-top: 0.75rem;

      label {
        flex: 1 1 min-content;
        padding: 0.875rem;
        border: 1px solid var(--shop-line);
        border-radius: 0.5rem;
      }
      label:has(:checked) {
        border-color: var(--shop-accent);
        background: var(--shop-accent-soft);
      }
    }
  `,
})
export class DeliveryModeDialogComponent {
  /**
   * DeliveryMode is not provided in root, so a provider above this component has to supply it. It
   * must be the instance on which choose() is called, since another one has its own asking signal
   * and the dialog would stay shut.
   */
  protected readonly mode = inject(DeliveryMode);
  /**
   * Here label is an index into deliveryMethod, which lists air before road. With the labels
   * ['Plane', 'Truck'] the first radio button reads "Truck"; with an empty list it falls back to
   * "By Road".
   */
  protected readonly ways = [
    { value: 'By Road', label: 1 },
    { value: 'By Air', label: 0 },
  ] as const;
}
