/*
 * Offers the product's variants as buttons, as long as `showSize()` holds. ProductFacts supplies
 * the label and the options, and ProductChoice knows the chosen one. A press comes back as an
 * index into `variants()`, so the variant at that index goes to `onConfirm`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductChoice } from '../../state/product-choice';
import { ProductFacts } from '../../state/product-facts';
import { OptionButtonsComponent } from '../../../../showcase/choice/option-buttons.component';

/** The variants of the product, of which the customer has to confirm one. */
@Component({
  selector: 'app-variant-buttons',
  imports: [OptionButtonsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.showSize()) {
      <app-option-buttons
        [label]="facts.variantName()"
        [options]="facts.variants()"
        [chosen]="choice.sizeVariable()"
        (picked)="choice.onConfirm(facts.variants()[$event])"
      />
    }
  `,
})
export class VariantButtonsComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
}
