/*
 * Offers a product's options in a menu and passes a pick to `ListChoice` along with the product.
 * The menu's entries and its chosen position come from one list, `options`, so they stay in step.
 * A product without options gets no menu, but its stars remain.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenVariant } from '../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../core/records/records';
import { OptionMenuComponent } from '../../../showcase/choice/option-menu.component';
import { StarsComponent } from '../../../ui/stars.component';
import { ListChoice } from '../list-choice';

/** The drop-down of a product's options, with its rating beside it. */
@Component({
  selector: 'app-option-row',
  imports: [OptionMenuComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (entries().length) {
      <app-option-menu
        [label]="(product().variant?.name || 'Options') + ': ' + (product().name ?? '')"
        [showsLabel]="false"
        [entries]="entries()"
        [chosen]="chosen()"
        (picked)="choice.selectOption(product(), $event)"
      />
    }
    <app-stars [value]="product().reviews?.average" [whole]="true" />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0.5rem;
    }
    app-stars {
      font-size: 0.75rem;
    }
    app-option-menu {
      flex: 1 1 13rem;
      width: auto;
    }
  `,
})
export class OptionRowComponent {
  readonly product = input.required<ProductRecord>();

  protected readonly choice = inject(ListChoice);
  /**
   * A missing variant or list becomes an empty one, so the code below needs no checks.
   */
  private readonly options = computed(() => this.product().variant?.option_values ?? []);
  /**
   * Keeps the order of `options`, as `chosen` is a position in it.
   */
  protected readonly entries = computed(() => this.options().map(({ option }) => option));
  protected readonly chosen = computed(() => {
    const { option } = chosenVariant(this.product());
    // `indexOf` compares by identity, so the option has to be the very object in the list; an
    // equal copy would give -1, as no option does. The second of three gives 1.
    return option ? this.options().indexOf(option) : -1;
  });
}
