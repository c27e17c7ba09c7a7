import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { chooseChild, chooseOption, chosenVariant } from '../../../cart/variant-choice';
import { OptionRecord } from '../../../core/requests/records';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';

/** Which variant the customer has chosen. Nothing of it is sent or stored until a line is added. */
@Injectable()
export class ProductChoice {
  private readonly facts = inject(ProductFacts);
  private readonly page = inject(ProductDetailsPage);

  readonly current_index = computed(() => this.page.product()?.current_index ?? 0);
  readonly child_index = computed(() => this.page.product()?.child_index ?? 0);
  /** The option at `current_index` and its child at `child_index`. */
  readonly chosen = computed(() => {
    const product = this.page.product();
    return product && chosenVariant({ ...product, current_index: this.current_index() });
  });
  /** The option that is marked `is_default`: by the catalogue, until the customer chooses. */
  readonly flagged = computed(() => this.page.product()?.variant?.option_values?.find(({ is_default }) => is_default));

  /** The size that the customer has confirmed. */
  readonly sizeVariable = linkedSignal<number | undefined, OptionRecord | undefined>({
    source: this.page.newId,
    computation: () => undefined,
  });
  readonly checkVariantInCart = computed(() => this.sizeVariable()?.id);
  readonly isDisabled = computed(() => this.facts.showSize() && !this.sizeVariable());

  onConfirm(option: OptionRecord): void {
    this.sizeVariable.set(option);
  }

  selectOption(position: number): void {
    this.page.product.update((product) => product && chooseOption(product, position, { withChild: true }));
  }

  selectColour(position: number): void {
    this.page.product.update((product) => product && chooseChild(product, position));
  }
}
