/*
 * Shows the price and description of a product and, where there is something to choose, buttons
 * for its size and then its type. Presses go to ProductChoice, and the price and the marked
 * buttons are read back from there. The type buttons depend on the chosen size, so they appear
 * only after showtype() has turned true and that size has child options.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { OptionButtonsComponent } from '../../../../showcase/choice/option-buttons.component';
import { DividerComponent } from '../../blocks/divider.component';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { singlePrice } from '../../blocks/price/prices';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';

/** The price of the chosen size and type, the description, and the buttons that choose them. */
@Component({
  selector: 'app-size-and-type',
  imports: [DividerComponent, MarkupDirective, OptionButtonsComponent, PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box><app-price-line form="decimals" [price]="prices()?.price" [was]="prices()?.msrp" /></app-price-box>
    @if (facts.content1(); as description) {
      <div [appMarkup]="description"></div>
    }
    @if (choosable()) {
      <!-- nothing can be bought before a size is pressed, so none looks chosen until then -->
      @let chosen = choice.showtype() ? choice.chosen() : undefined;
      <app-option-buttons
        [label]="facts.variantName()"
        [options]="choice.options()"
        [chosen]="chosen?.option"
        (picked)="choice.onConfirm1($event)"
      />
      @if (chosen?.option?.child; as types) {
        <app-option-buttons
          label="Type : "
          field="type"
          [options]="types"
          [chosen]="chosen?.child"
          (picked)="choice.selectColour($event)"
        />
      }
      <app-divider />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
  `,
})
export class SizeAndTypeComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
  private readonly page = inject(ProductDetailsPage);

  /**
   * A single price of the product wins; only when singlePrice gives null or undefined is the
   * chosen type's price used. This does not wait for showtype(), so a price can be shown while no
   * button is marked yet.
   */
  protected readonly prices = computed(
    () => singlePrice(this.page.newProductDetails()) ?? this.choice.chosen()?.child?.pricing?.raw,
  );
  /**
   * Both texts must match exactly. A product that is missing or not 'Available' gives false, which
   * removes the buttons but leaves the price and description.
   */
  protected readonly choosable = computed(() => {
    const product = this.page.product();
    return product?.stock_status === 'Available' && product.product_type === 'Variable';
  });
}
