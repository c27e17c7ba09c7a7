/*
 * Writes an amount on one line, strikes the list price beside it and puts the projected notes
 * after both. The three signals build on one another: `told` decides whether anything is drawn,
 * `struck` picks the amount to cross out, and `common` settles the form in which both are written.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RawPrice } from '../../../../core/records/records';
import { MoneyForm, MoneyPipe, commonForm } from '../../../../core/shop/money';
import { isTold, struckPrice } from '../../../../core/shop/price';

/**
 * A price, the list price that it undercuts, and notes behind them. Without a price the line is left out:
 * `app-price-rows` tells that the goods are sold on enquiry.
 */
@Component({
  selector: 'app-price-line',
  imports: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (told()) {
      <p class="price">
        <!-- an amount that changes comes as a new element, or a screen reader would say the new digits alone -->
        @for (amount of [price() | money: common() : gap()]; track amount) {
          <span>{{ amount }}</span>
        }
        @for (struck of struck() ? [struck() | money: common()] : []; track struck) {
          <s><span class="visually-hidden">instead of </span>{{ struck }}</s>
        }
        <small><ng-content /></small>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    :host:empty {
      display: none;
    }
    .price {
      gap: 0 0.75rem;
      font-size: 1.625rem;
      line-height: 1.3;
    }
    .price s {
      font-size: 1.125rem;
    }
    small {
      color: var(--shop-muted);
      font-size: 0.9375rem;
      font-weight: 400;
    }
  `,
})
export class PriceLineComponent {
  readonly price = input.required<RawPrice['price']>();
  readonly was = input<RawPrice['msrp']>();
  readonly form = input<MoneyForm>();
  /**
   * Goes to the money pipe with the main amount; the struck one is written without it.
   */
  readonly gap = input<'' | ' '>('');

  protected readonly told = computed(() => isTold(this.price()));
  protected readonly struck = computed(() => struckPrice(this.price(), this.was()));
  /**
   * A form given by the parent wins. Without one it is chosen from both amounts together, so that
   * the price and the struck price are written alike.
   */
  protected readonly common = computed(() => this.form() ?? commonForm(this.price(), this.struck()));
}
