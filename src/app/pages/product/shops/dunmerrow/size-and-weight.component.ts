/*
 * Offers two linked menus for a Variable product, size first and then weight. Both write their
 * pick to ProductChoice and read the marked index back from it. The weights hang on the chosen
 * size, so a new size can replace the whole second menu.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { OptionMenuComponent } from '../../../../showcase/choice/option-menu.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The size of the product, and the weight of the pack. */
@Component({
  selector: 'app-size-and-weight',
  imports: [OptionMenuComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.newProductDetails()?.product_type === 'Variable' && sizes().length) {
      <app-option-menu
        label="Size"
        [entries]="sizes()"
        [chosen]="choice.current_index()"
        (picked)="choice.selectOption($event)"
      />
      @if (weights().length) {
        <app-option-menu
          label="Weight :"
          [entries]="weights()"
          [chosen]="choice.child_index()"
          (picked)="choice.selectColour($event)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 1rem;
    }
  `,
})
export class SizeAndWeightComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly page = inject(ProductDetailsPage);

  /**
   * The order has to stay that of options(), as current_index() marks an entry by position.
   */
  protected readonly sizes = computed(() => this.choice.options().map(({ option }) => option));
  /**
   * A size without children gives an empty list, and the weight menu is left out.
   */
  protected readonly weights = computed(() => this.choice.chosen()?.option?.child?.map(({ type }) => type) ?? []);
}
