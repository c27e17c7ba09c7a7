import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { isVariable } from '../cart/variants/variant-choice';
import { OptionRecord, ProductRecord } from '../core/records/records';
import { IconComponent } from '../ui/icon.component';

/** The option, its position and the id of the product. */
export type PickedVariant = readonly [option: OptionRecord, index: number, productId: number];

const optionsOf = (product: ProductRecord) => (isVariable(product) && product.variant?.option_values) || [];

/** The option whose button is checked: the first until another one is picked. None for a product without options. */
export function pickedOption(product: ProductRecord): OptionRecord | undefined {
  return optionsOf(product)[product.current_index ?? 0];
}

let pickers = 0;

/** The options of a product inside its card. It only reports a choice; the card applies it to its own record. */
@Component({
  selector: 'app-shared-variants',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (options().length) {
      <div role="radiogroup" [attr.aria-label]="'Options: ' + (product().name ?? '')">
        @for (option of options(); track $index) {
          <label>
            <input
              type="radio"
              class="form-check-input"
              [name]="group"
              [checked]="option === picked()"
              (click)="selectEmitter.emit([option, $index, product().id])"
            />
            <app-icon name="bag" />
            {{ option.option }}
          </label>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 0 0.75rem;
    }
    label {
      display: flex;
      align-items: center;
      gap: 0.25rem;
      min-height: 2.75rem;
      font-size: 0.8125rem;
      font-weight: 700;
      cursor: pointer;
    }
    input {
      margin: 0;
      font-size: 1rem;
    }
  `,
})
export class SharedVariantsComponent {
  readonly product = input.required<ProductRecord>();
  readonly selectEmitter = output<PickedVariant>();

  protected readonly group = `variants-${++pickers}`;
  protected readonly options = computed(() => optionsOf(this.product()));
  protected readonly picked = computed(() => pickedOption(this.product()));
}
