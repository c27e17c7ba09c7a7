/*
 * Prices a pack from the cart line when there is one, and from the option or product record
 * otherwise. The line is looked up first, since it decides the source of the amount, the number
 * format and the struck price. A product that is neither in the cart nor priced by option shows
 * its price only if the list settings allow it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { OptionRecord, ProductRecord } from '../../../../core/records/records';
import { MoneyPipe } from '../../../../core/shop/money';
import { ListPrices } from '../../cards/list-prices';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListCart } from '../../list-cart';

/** What a pack and one piece of it cost; once it is in the cart, after the promotion for its quantity. */
@Component({
  selector: 'app-pack-price',
  imports: [MoneyPipe, PriceRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (line() || option() || settings.showsPrice()) {
      @let shown = prices();
      <app-price-row [price]="shown.price" [form]="line() ? 'grouped' : undefined" [struck]="shown.msrp">
        @if (shown.unit) {
          <small
            >{{ option() && !line() ? '' : '- ' }}{{ +(shown.price ?? 0) / shown.unit | money: 'grouped' }}/piece</small
          >
        }
      </app-price-row>
    }
  `,
  styles: `
    small {
      color: var(--shop-muted);
      font-size: 0.875rem;
      font-weight: 400;
      white-space: nowrap;
    }
  `,
})
export class PackPriceComponent {
  readonly product = input.required<ProductRecord>();
  /** The option that is priced in place of the product. */
  readonly option = input<OptionRecord>();

  private readonly cart = inject(ListCart);
  protected readonly settings = inject(ListPrices);

  /**
   * Looks up by the option's id when there is one, so one size in the cart does not change the
   * price of another. Only the first matching line counts.
   */
  protected readonly line = computed(() => this.cart.linesOf((this.option() ?? this.product()).id).at(0));
  /**
   * For an option in the cart, pricing and unit come from the line's product, if it has one. The
   * quantity amount wins over the line's cost, but a missing, zero or non-numeric one falls back
   * to the cost. A price of 120 with a unit of 50 shows 2.4 per piece; a unit of 0 or none hides
   * that part, so nothing is divided by zero.
   */
  protected readonly prices = computed(() => {
    const [line, option] = [this.line(), this.option()];
    const { pricing, unit } = (option && line?.product) ?? option ?? this.product();
    const { price, msrp } = pricing?.raw ?? {};
    if (line) return { price: Number(line.product?.['per_quantity_amount']) || line.cost, msrp, unit };
    return { price, msrp: this.settings.strikesMsrp() ? msrp : undefined, unit };
  });
}
