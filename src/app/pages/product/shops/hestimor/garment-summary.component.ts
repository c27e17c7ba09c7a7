/*
 * Heads the garment page with name, price and rating. The price follows the chosen size, while the
 * name stays that of the product. The stars and the count both open the reviews through the shared
 * ProductReviews, so the dialog needs no link to this component.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { titleCase } from '../../../../catalogue/words/title-case';
import { GoodsPriceComponent } from '../../../../showcase/cards/goods-price.component';
import { IconComponent } from '../../../../ui/icon.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { ProductReviews } from '../../state/reviews/product-reviews';

/** Name, price of the chosen size, and the rating, which opens the reviews. */
@Component({
  selector: 'app-garment-summary',
  imports: [GoodsPriceComponent, IconComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h1>{{ name() }}</h1>
    @if (garment(); as garment) {
      <p class="price" aria-live="polite"><app-goods-price gap=" " [goods]="garment" /></p>
    }
    <div class="voices">
      <button type="button" class="plain-button" aria-haspopup="dialog" (click)="reviews.productReview()">
        <app-stars [value]="reviews.product_rating()" [filledTo]="starsFilled()" />
      </button>
      @if (facts.groups[3].fields[1].visibility) {
        <button type="button" class="plain-button count" aria-haspopup="dialog" (click)="reviews.productReview()">
          {{ facts.reviews() }} reviews
        </button>
      }
      <span><app-icon name="comments" /> No questions</span>
    </div>
  `,
  styles: `
    h1 {
      font-size: clamp(1.375rem, 1.1rem + 1.2vw, 2rem);
    }
    .price {
      font-size: 1.5rem;
    }
    .voices {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 1rem;
      margin-bottom: -0.625rem;
      color: var(--shop-muted);
    }
    button {
      min-height: 2.75rem;
    }
    .count {
      text-decoration: underline;
      text-underline-offset: 0.2em;
    }
  `,
})
export class GarmentSummaryComponent {
  private readonly page = inject(ProductDetailsPage);
  /**
   * The template takes the count's visibility from groups[3].fields[1], by position: reordering
   * those groups or fields would let another setting decide.
   */
  protected readonly facts = inject(ProductFacts);
  protected readonly reviews = inject(ProductReviews);

  private readonly size = inject(ProductChoice).flagged;
  /**
   * Before a size is flagged the product's own record supplies the price; with neither, the price
   * line is left out.
   */
  protected readonly garment = computed(() => this.size() ?? this.page.newProductDetails());
  /**
   * The second record steps in while product() is null or undefined, not when a present product
   * merely lacks a name.
   */
  protected readonly name = computed(() => titleCase((this.page.product() ?? this.page.newProductDetails())?.name));
  /** Any fraction shows as a half star. */
  protected readonly starsFilled = computed(() => {
    const rating = this.reviews.product_rating();
    // A rating of 4 stays 4, while 4.1 and 4.9 both floor to 4 and give 4.5.
    return Number.isInteger(rating) ? rating : Math.floor(rating) + 0.5;
  });
}
