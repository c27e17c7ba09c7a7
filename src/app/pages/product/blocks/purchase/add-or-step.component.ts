import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { OptionRecord } from '../../../../core/records/records';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { ProductPurchase } from '../../state/product-purchase';
import { AddButtonComponent } from './add-button.component';
import { LineStepperComponent } from './line-stepper.component';

/** The add button of one variant, and the stepper of its line from then on. A variant without a price gets neither. */
@Component({
  selector: 'app-add-or-step',
  imports: [AddButtonComponent, LineStepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (line of lines(); track line.product_id) {
      <app-line-stepper [line]="line" [typed]="typed()" />
    } @empty {
      @if (variant().id !== undefined && purchase.sells(variant())) {
        <app-add-button [variantId]="variant().id" [label]="label()" />
      }
    }
  `,
  styles: ':host { display: grid; } :host(:empty) { display: none; }',
})
export class AddOrStepComponent {
  /** An option, or a child of one. */
  readonly variant = input.required<OptionRecord>();
  readonly label = input<string>();
  /** The quantity is a field. */
  readonly typed = input(false);

  protected readonly purchase = inject(ProductPurchase);
  /** A list, so that another variant gets another stepper and nothing typed passes from one to the other. */
  protected readonly lines = computed(() => {
    const line = this.purchase.lineOf(this.variant().id);
    return line ? [line] : [];
  });
}
