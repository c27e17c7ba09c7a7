import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductChoice } from '../../state/product-choice';
import { ProductFacts } from '../../state/product-facts';
import { OptionButtonsComponent } from '../../../../showcase/choice/option-buttons.component';

/** The options of the product, of which one is marked from the start. */
@Component({
  selector: 'app-marked-options',
  imports: [OptionButtonsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.showSize() && choice.options().length) {
      <app-option-buttons
        [label]="facts.variantName()"
        [options]="choice.options()"
        [chosen]="choice.flagged()"
        [ticks]="ticks"
        [confirmed]="!ticks || !choice.isDisabled()"
        (picked)="choice.onConfirm1($event)"
      />
    }
  `,
})
export class MarkedOptionsComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
  /** There the add button waits for a press on an option, so no box is ticked before it. */
  protected readonly ticks = inject(Store).is('SorrelbyStore');
}
