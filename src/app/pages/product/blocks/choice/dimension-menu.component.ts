/*
 * Offers the product's options as a menu and passes the picked one on to ProductChoice, which
 * holds both the options and the current choice. Without options nothing is drawn.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ProductChoice } from '../../state/product-choice';
import { OptionMenuComponent } from '../../../../showcase/choice/option-menu.component';

/** The sizes in which the product is made. */
@Component({
  selector: 'app-dimension-menu',
  imports: [OptionMenuComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (entries().length) {
      <app-option-menu
        label="Dimension"
        [entries]="entries()"
        [chosen]="choice.current_index()"
        (picked)="choice.selectOption($event)"
      />
    }
  `,
})
export class DimensionMenuComponent {
  protected readonly choice = inject(ProductChoice);

  /**
   * Keeps the order of the options, so a position here is the same one there.
   */
  protected readonly entries = computed(() => this.choice.options().map(({ option }) => option));
}
