import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { QuantityIntent } from '../../cart/cart-lines.service';
import { SubItem } from '../../cart/sub-items/sub-items';
import { SubItemsService } from '../../cart/sub-items/sub-items.service';
import { StepperComponent } from '../../ui/stepper.component';

/** Counts one size of a product that is in the cart. Give each size one of its own: what is being typed belongs to it. */
@Component({
  selector: 'app-sub-item-stepper',
  imports: [StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-stepper
      [typed]="typed()"
      [fractions]="true"
      [value]="item().count"
      [label]="item().name"
      (minus)="count('down')"
      (plus)="count('up')"
      (typing)="count({ typing: $event })"
      (settled)="count({ settled: $event })"
    />
  `,
  styles: ':host { display: grid; } app-stepper { min-height: 100%; }',
})
export class SubItemStepperComponent {
  readonly productId = input.required<number>();
  readonly item = input.required<SubItem>();
  readonly typed = input(true);

  private readonly subItems = inject(SubItemsService);

  protected count(intent: QuantityIntent): void {
    this.subItems.change({ product_id: this.productId() }, this.item().name, intent);
  }
}
