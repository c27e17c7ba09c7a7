/*
 * Shows price and list price of the chosen option, followed by the short description in a section
 * with the mobile-only class. The price follows ProductChoice, the text follows ProductFacts. An
 * empty description leaves out the section together with its heading.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductFacts } from '../../state/product-facts';

/** The price of the chosen size; on narrow screens also the description, which wide ones have below the gallery. */
@Component({
  selector: 'app-garment-price',
  imports: [MarkupDirective, PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let raw = choice.chosen()?.option?.pricing?.raw;
    <app-price-box
      ><app-price-line form="decimals" [price]="raw?.price" [was]="raw?.msrp"
        >(Inclusive of all taxes)</app-price-line
      ></app-price-box
    >
    @if (facts.shortDescription()) {
      <section class="mobile-only">
        <h2>Description</h2>
        <div [appMarkup]="facts.shortDescription()"></div>
      </section>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }
  `,
})
export class GarmentPriceComponent {
  /**
   * Before a choice is made, or when it has no pricing, the optional chain gives undefined for
   * both prices; the price box is still drawn.
   */
  protected readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
}
