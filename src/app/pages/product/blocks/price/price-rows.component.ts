/*
 * Decides which of the shared price rows a product page gets and hands their amounts to the price
 * line. A table keyed by shop title names the allowed rows. One computed signal per row checks
 * that table and the product, and a signal that yields undefined leaves its row out. The enquiry
 * word stands apart from the table: it depends on a second list of shops and on whether the chosen
 * goods have a price.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { hasRange, priceOf } from '../../../../core/shop/price';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { Store } from '../../../../core/shop/store';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { PriceLineComponent } from './price-line.component';
import { isSingle, perPiece, singlePrice } from './prices';

/** A shop that is not named has all three. */
const rowsOf: Partial<Record<ShopTitle, readonly ('option' | 'range' | 'single')[]>> = {
  Dristafel: ['single'],
  Dunmerrow: ['option', 'single'],
  Harrowind: ['option', 'range'],
  'Marvolt Cosmetics': ['range', 'single'],
  Ostrevy: ['option', 'range'],
  Pelvandy: ['single'],
  Salvinth: ['option', 'single'],
  SorrelbyStore: [],
  Tovrin: ['option'],
  Trelmont: ['option', 'range'],
  Vospery: ['option', 'single'],
  Wendalis: [],
  Yestrum: ['single'],
};

/** Their pages have other words for goods without a price, or tell no prices. */
const withoutWord: ShopTitle[] = ['Ostrevy', 'Quelmar', 'Tovrin', 'Trelmont', 'Umbrel', 'Vindrakol'];

/**
 * The price rows that most shops share: of the chosen option, of all options, or of a product without any. For all shops
 * it tells that what is chosen is sold on enquiry.
 */
@Component({
  selector: 'app-price-rows',
  imports: [MoneyPipe, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (onEnquiry()) {
      <p class="price">Enquiry</p>
    }
    @if (option(); as option) {
      @let raw = option.pricing?.raw;
      <app-price-line [price]="raw?.price" [was]="raw?.full_price ?? raw?.msrp">
        @if (perPiece(option); as amount) {
          {{ amount | money: 'grouped' }}/piece
        }
      </app-price-line>
    }
    @if (range(); as range) {
      @if (option()) {
        <p class="range">{{ range | money: 'plain' : ' ' }}</p>
      } @else {
        <app-price-line gap=" " [price]="range" />
      }
    }
    @if (single(); as raw) {
      <app-price-line gap=" " [price]="raw.price" [was]="store.is('Pelvandy', 'Salvinth') ? raw.msrp : undefined">
        @if (store.is('Salvinth') && perPeice(); as amount) {
          - {{ amount | money: 'decimals' }}/piece
        }
      </app-price-line>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .price {
      font-size: 1.625rem;
    }
    .range {
      margin: 0;
      color: var(--shop-muted);
    }
  `,
})
export class PriceRowsComponent {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);
  protected readonly store = inject(Store);
  /**
   * An empty list in the table stays empty, because `??` replaces nothing but a missing entry. The
   * title is read once, when the component is created, so `store` has to be declared above.
   */
  private readonly rows = rowsOf[this.store.title] ?? ['option', 'range', 'single'];

  protected readonly perPiece = perPiece;
  /**
   * For the product itself, while the template calls `perPiece` with an option. A price of 12 for
   * a unit of 6 gives 2.
   */
  protected readonly perPeice = computed(() => perPiece(this.page.newProductDetails()));

  protected readonly option = computed(() => {
    if (!this.rows.includes('option') || this.page.product()?.product_type !== 'Variable') return undefined;
    // the colour's own row tells what a mattress costs
    if (this.store.is('Vospery') && this.choice.chosen()?.marked.length) return undefined;
    // A chosen child is priced ahead of the flagged option that the other shops show.
    if (this.store.is('Dunmerrow')) return this.choice.chosen()?.child ?? this.choice.flagged();
    return this.choice.flagged();
  });

  /**
   * With bounds of 10 and 25 that `hasRange` accepts, this yields '10-25'. Without a range the
   * product's own price stands in, unless the option row is there already. Before the details
   * arrive the type is undefined and the row stays away.
   */
  protected readonly range = computed(() => {
    const { product_type, pricing } = this.page.newProductDetails() ?? {};
    if (product_type !== 'Variable' || !this.rows.includes('range')) return undefined;
    const { price_range_from: from, price_range_to: to } = pricing?.raw ?? {};
    if (from !== undefined && to !== undefined && hasRange(pricing?.raw)) return `${from}-${to}`;
    return this.option() ? undefined : priceOf(pricing?.raw);
  });

  protected readonly single = computed(() =>
    this.rows.includes('single') ? singlePrice(this.page.newProductDetails()) : undefined,
  );

  protected readonly onEnquiry = computed(() => {
    const product = this.page.newProductDetails();
    if (!product || this.store.is(...withoutWord)) return false;
    // A product without variants is judged by itself, whatever is chosen. For others the option
    // counts, or the product while nothing is chosen.
    const { option, marked = [] } = (!isSingle(product) && this.choice.chosen()) || {};
    const chosen = this.choice.sellsChildren && marked.length ? marked : [option ?? product];
    // One priced article among several marked ones is enough to keep the enquiry word away.
    return !chosen.some((goods) => priceOf(goods.pricing?.raw));
  });
}
