/*
 * Lets the shopper pick a part number and shows the details of the picked one. A pick goes to the
 * shared ProductChoice, whose signals then redraw both the details and the menu, so the component
 * keeps no selection of its own.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { plainText } from '../../../../core/records/spellings';
import { MoneyPipe } from '../../../../core/shop/money';
import { priceOf } from '../../../../core/shop/price';
import { OptionMenuComponent } from '../../../../showcase/choice/option-menu.component';
import { ProductChoice } from '../../state/product-choice';

/** The part numbers of the product, and what the chosen one costs, does and weighs. */
@Component({
  selector: 'app-part-number',
  imports: [MoneyPipe, OptionMenuComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (choice.flagged(); as part) {
      <div aria-live="polite">
        @if (priceOf(part.pricing?.raw); as dristafelPrice) {
          <p class="price" aria-atomic="true">Price: {{ dristafelPrice | money }}</p>
        }
        <p aria-atomic="true"><b>Application:</b> {{ plainText(part.description ?? '') }}</p>
        <p aria-atomic="true"><b>Weight:</b> {{ part.weight }} (gm)per piece</p>
      </div>
    }
    @if (parts().length) {
      <app-option-menu
        label="Dristafel Part No"
        [entries]="parts()"
        [chosen]="choice.flagged() ? choice.current_index() : -1"
        (picked)="choice.selectOption($event)"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    p {
      margin: 0.25rem 0 0;
    }
    .price {
      margin: 0;
      font-size: 1.625rem;
    }
  `,
})
export class PartNumberComponent {
  /**
   * Until flagged() yields a part the menu gets -1, an index no entry has, even if current_index()
   * already points at one.
   */
  protected readonly choice = inject(ProductChoice);
  /**
   * Templates see class members but not imports, hence this field and the next.
   */
  protected readonly priceOf = priceOf;
  protected readonly plainText = plainText;

  /**
   * Keeps the order of options(), because current_index() counts along that list.
   */
  protected readonly parts = computed(() => this.choice.options().map(({ option }) => option));
}
