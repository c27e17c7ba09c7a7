import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { QuantityIntent } from '../../../cart/cart-lines.service';
import { CartItem, OptionRecord, ProductRecord } from '../../../core/records/records';
import { StepperComponent } from '../../../ui/stepper.component';
import { ListCart } from '../list-cart';

/** Steps one line of the cart from a card. */
@Component({
  selector: 'app-card-stepper',
  imports: [StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-stepper
      [value]="line().quantity"
      [label]="label() || line().product_name || 'Quantity'"
      [typed]="typed()"
      (minus)="change('down')"
      (plus)="change('up')"
      (typing)="change({ typing: $event })"
      (settled)="change({ settled: $event })"
    />
  `,
  styles: ':host { display: grid; } app-stepper { justify-content: space-between; }',
})
export class CardStepperComponent {
  readonly line = input.required<CartItem>();
  /** The product or variant of the line, where the card tells its price. */
  readonly goods = input<ProductRecord | OptionRecord>();
  /** In place of the line's name. */
  readonly label = input<string>();
  /** The quantity is a field. */
  readonly typed = input(false);
  /** The card sells the options of its product. */
  readonly options = input(false);

  private readonly cart = inject(ListCart);

  protected change(intent: QuantityIntent): void {
    this.cart.change(this.line(), intent, { goods: this.goods(), options: this.options() });
  }
}
