/*
 * Shows the quantity of one cart line in a stepper and passes what the customer does to the
 * purchase state. It keeps no quantity of its own: the value is read from the line, and the four
 * events go to the same `change`, as 'up', 'down' or an object with the key `typing` or `settled`.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { CartItem } from '../../../../core/records/records';
import { StepperComponent } from '../../../../ui/stepper.component';
import { ProductPurchase } from '../../state/product-purchase';

/** Steps one line of the cart. */
@Component({
  selector: 'app-line-stepper',
  imports: [StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-stepper
      [value]="line().quantity"
      [label]="line().product_name ?? 'Quantity'"
      [typed]="typed()"
      (minus)="purchase.change(line(), 'down')"
      (plus)="purchase.change(line(), 'up')"
      (typing)="purchase.change(line(), { typing: $event })"
      (settled)="purchase.change(line(), { settled: $event })"
    />
  `,
  styles: ':host { display: grid; } app-stepper { justify-content: space-between; height: 3rem; }',
})
export class LineStepperComponent {
  readonly line = input.required<CartItem>();
  /** The quantity is a field. */
  readonly typed = input(false);

  protected readonly purchase = inject(ProductPurchase);
}
