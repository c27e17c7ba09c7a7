/*
 * Turns the held cart into view rows for the template, one list for the ordinary lines and one for
 * the packages. The shop's layout is looked up once at construction and decides the captions and
 * breakdowns, while tax rates are joined in from the totals as soon as these exist. Opening a
 * line's details stores just its product id, so the figures in the dialog come from the current
 * rows and follow later changes of the cart.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { plainTotal } from '../../../../cart/promotions/promotions';
import { assetShape } from '../../../../core/records/record-shapes';
import { fields, firstOf, text } from '../../../../core/records/shapes';
import { plainText } from '../../../../core/records/spellings';
import { MoneyPipe, amountText } from '../../../../core/shop/money';
import { Store } from '../../../../core/shop/store';
import { OrderSummaryOrderService } from '../../../../order/totals/order-summary-order.service';
import { roundTwoDecimals } from '../../../../order/totals/order-sums';
import { amountOf } from '../../../../order/totals/priced-cart';
import { IconComponent } from '../../../../ui/icon.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { RowFocusDirective } from '../../../../ui/focus/row-focus.directive';
import { StepperComponent } from '../../../../ui/stepper.component';
import { LineChanges } from './line-changes';
import { LineDetailsComponent } from './line-details.component';
import { lineLayoutOf } from './line-layouts';

const packageProductShape = fields({
  name: text,
  assets: firstOf(assetShape),
  categories: firstOf(fields({ categories: text })),
});

/** The lines or packages of the order, with the shop's columns. */
@Component({
  selector: 'app-line-table',
  imports: [
    IconComponent,
    LineDetailsComponent,
    MoneyPipe,
    NgTemplateOutlet,
    PictureComponent,
    RouterLink,
    RowFocusDirective,
    StepperComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './line-table.component.html',
  styleUrl: './line-table.component.scss',
})
export class LineTableComponent {
  private readonly holder = inject(OrderSummaryOrderService);
  protected readonly changes = inject(LineChanges);
  protected readonly store = inject(Store);

  protected readonly layout = lineLayoutOf(this.store.title);
  protected readonly amountText = amountText;

  protected readonly rows = computed(() => {
    // `slice` copies the list first, because `reverse` works in place and would reorder the shared
    // one. In the reversed copy `find` meets the last entry of a product first, so of two entries
    // with the same `pid` the later rate wins.
    const taxes = this.holder.totals()?.taxList.slice().reverse();
    // Without totals, or without an entry for the product, the rate is `undefined` and the
    // breakdown leaves its tax amounts open. `Number(pid)` lets an id given as text match a
    // numeric `product_id`.
    return this.holder.cart().lines.map((line) => ({
      line,
      name: line.product_name || 'Product',
      caption: this.layout.caption ?? plainText(line.category ?? ''),
      total: plainTotal(line),
      breakdown: this.layout.breakdown?.(line, taxes?.find(({ pid }) => Number(pid) === line.product_id)?.taxrate),
    }));
  });

  protected readonly packages = computed(() =>
    this.holder.cart().packages.map(({ product, package_total, package_quantity }) => {
      // If the shape yields nothing, the empty object keeps the destructuring from throwing: the
      // row then has an empty name and no picture, but still its price and quantity.
      const { name = '', assets, categories } = packageProductShape(product) ?? {};
      return {
        name,
        picture: assets?.image_source,
        category: categories?.categories,
        price: package_total,
        quantity: package_quantity,
        total: roundTwoDecimals(amountOf(package_total) * amountOf(package_quantity)),
      };
    }),
  );

  /** The product whose details are open. */
  protected readonly opened = signal<number | undefined>(undefined);
  /**
   * Falls back to `undefined` when no row has the opened id, for example after the line was
   * removed, and in shops whose layout has no breakdown.
   */
  protected readonly details = computed(
    () => this.rows().find(({ line }) => line.product_id === this.opened())?.breakdown?.details,
  );
}
