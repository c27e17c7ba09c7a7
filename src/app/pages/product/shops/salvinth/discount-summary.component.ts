/*
 * Turns the promotion's answer for a cart line into up to two summaries, one for the whole line
 * and one for a single unit. ProductPromotion supplies what was asked and what came back; the
 * computed derives the amounts, and the template prints the parts that are present. With no answer
 * to show, the list is empty.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { struckPrice } from '../../../../core/shop/price';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductPromotion } from '../../state/product-promotion';

/** What the promotion has made of the line's price: for all of it, for one unit of it, or both. */
@Component({
  selector: 'app-discount-summary',
  imports: [MarkupDirective, MoneyPipe],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (summary of summaries(); track summary.kind) {
      <div class="summary" role="status">
        @if (summary.banner) {
          <div [appMarkup]="summary.banner"></div>
        }
        @if (summary.percentage) {
          <p class="applied">{{ summary.percentage }}% Discount Applied{{ summary.scope }}</p>
        }
        @if (summary.fixed) {
          <p class="applied">{{ summary.fixed | money }} Discount Applied{{ summary.scope }}</p>
        }
        @if (summary.showsPrice) {
          <p class="price">
            {{ summary.price | money: 'grouped' }}
            @if (struckPrice(summary.price, summary.listPrice); as listPrice) {
              <s><span class="visually-hidden">instead of </span>{{ listPrice | money }}</s>
            }
            @if (summary.perPiece !== undefined) {
              <small>- {{ summary.perPiece | money: 'grouped' }}/piece</small>
            }
          </p>
          <small>(taxes extra)</small>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 0.75rem;
    }
    .summary {
      padding: 0.75rem 1rem;
      border-radius: 0.5rem;
      background: var(--shop-accent-soft);
    }
    .applied {
      margin: 0;
      color: var(--shop-accent-text);
      font-weight: 600;
    }
    small {
      font-size: 0.875rem;
      font-weight: 400;
    }
  `,
})
export class DiscountSummaryComponent {
  private readonly promotion = inject(ProductPromotion);
  protected readonly struckPrice = struckPrice;

  /**
   * Example: quantity 3, discounted value 270, list price 100 and unit 10 give 270 against 300 for
   * the line, 90 against 100 for one, and 9 per piece.
   */
  protected readonly summaries = computed(() => {
    const given = this.promotion.shown();
    if (!given) return [];
    const { asked, reply } = given;
    const quantity = Number(asked.quantity);
    // Only a missing value falls back to the subtotal; a discounted value of 0 is kept.
    const total = reply.discount_applied_to_product_value ?? Number(asked.sub_total);
    // A missing or unreadable list price becomes 0, which keeps NaN out of the amounts below.
    const msrp = Number(asked.product?.pricing?.raw?.msrp) || 0;
    const unit = asked.product?.unit;
    // Common to both summaries. Without a unit count, or with 0, the price per piece stays
    // undefined and the template leaves it out.
    const shared = {
      banner: reply.congratulations_banner_message,
      percentage: reply.discount_percentage,
      fixed: reply.fixed_amount,
      perPiece: unit ? total / unit / quantity : undefined,
    };
    // Without a percentage or fixed amount, the quantity summary shows no price.
    const discounted = !!(shared.percentage || shared.fixed);
    // A summary needs its kind among the promotion types, and either a price to show or a banner.
    // The kind is also the track key, so it must differ between entries. Rounding to cents removes
    // binary remainders: 1.1 * 3 becomes 3.3.
    return [
      {
        kind: 'Product discount',
        scope: '',
        showsPrice: true,
        price: total,
        listPrice: Math.round(msrp * quantity * 100) / 100,
      },
      {
        kind: 'Quantity discount',
        scope: ` for ${quantity} Quantity`,
        showsPrice: discounted,
        price: total / quantity,
        listPrice: msrp,
      },
    ]
      .filter(({ kind, showsPrice }) => this.promotion.promotionTypes().includes(kind) && (showsPrice || shared.banner))
      .map((summary) => ({ ...shared, ...summary }));
  });
}
