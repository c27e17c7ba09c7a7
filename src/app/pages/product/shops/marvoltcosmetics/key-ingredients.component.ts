/*
 * Prints the product description as markup under a fixed heading, set off by a line and padding at
 * the top. PurchaseBlockDirective is applied to the host, so its behaviour also governs this
 * block.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductFacts } from '../../state/product-facts';

/** The description, which this shop fills with the ingredients. */
@Component({
  selector: 'app-key-ingredients',
  imports: [MarkupDirective],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Key Ingredients:</h2>
    <div [appMarkup]="facts.description()"></div>
  `,
  styles: `
    :host {
      padding-top: 1.25rem;
      border-top: 1px solid var(--shop-line);
    }
    h2 {
      font-size: 1.1rem;
    }
  `,
})
export class KeyIngredientsComponent {
  /**
   * The description is read in the template, so new facts redraw the text.
   */
  protected readonly facts = inject(ProductFacts);
}
