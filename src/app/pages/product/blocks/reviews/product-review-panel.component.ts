/*
 * Loads the reviews of one product and shows them as figures beside a list. A change of productId
 * empties the reviews and starts a load; the answer goes into one signal, from which the summary,
 * the bars, the list and the preselected star are all derived. Figures are drawn from an empty
 * summary while the load runs, whereas the list stays blank until an answer is there.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  untracked,
} from '@angular/core';
import { Latest } from '../../../../core/requests/latest';
import { Store } from '../../../../core/shop/store';
import { StarsComponent } from '../../../../ui/stars.component';
import { ReviewLoader } from '../../state/reviews/review-loader';
import { ProductReviewRecord, ReviewSummary, summaryOf } from '../../state/reviews/review-summary';
import { ReviewFiguresComponent } from './review-figures.component';
import { ReviewListComponent } from './review-list.component';

/** What customers say of one product: in the product's "Reviews" tab, and on a page of its own. */
@Component({
  selector: 'app-product-review',
  imports: [ReviewFiguresComponent, ReviewListComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-review-figures [average]="summary().product_rating" [bars]="summary().bars">
      @if (store.is('Marvolt Cosmetics')) {
        <app-stars [whole]="true" [value]="summary().product_rating" />
      } @else if (summary().review_list.length || store.is('Gorvella')) {
        <app-stars label="Rating" [choosable]="true" [titles]="titles" [(value)]="marked" />
      }
    </app-review-figures>
    <app-review-list [reviews]="reviews() && summary().review_list" />
  `,
  styles: `
    :host {
      display: grid;
      align-items: start;
      gap: 0.5rem 3rem;
      @media (min-width: 900px) {
        grid-template-columns: 24rem minmax(0, 1fr);
      }
    }
  `,
})
export class ProductReviewPanel {
  readonly productId = input.required<number | string>();

  private readonly loader = inject(ReviewLoader);
  /**
   * Handed to the loader with each request and voided by the effect's cleanup, so one object
   * covers the whole run of loads for this panel.
   */
  private readonly loads = new Latest();
  protected readonly store = inject(Store);

  protected readonly titles = ['Worst', 'Bad', 'Not bad', 'Good', 'Excellent'];
  /**
   * Goes back to undefined when the product changes, so that the last product's reviews don't
   * stand under the new one. Undefined means loading; an empty array means there are none, and the
   * list words that differently.
   */
  protected readonly reviews = linkedSignal<unknown, ProductReviewRecord[] | undefined>({
    source: this.productId,
    computation: () => undefined,
  });
  protected readonly summary = computed(() => summaryOf(this.reviews() ?? []));
  /** The picker has a button for whole stars only. A star that was picked goes with its product. */
  protected readonly marked = linkedSignal<ReviewSummary, number | string | null | undefined>({
    source: this.summary,
    // An average of 4 preselects the fourth star, while 3.7 preselects none, as 0 matches no
    // button.
    computation: ({ product_rating }) => (Number.isInteger(product_rating) ? product_rating : 0),
  });

  constructor() {
    effect((onCleanup) => {
      const id = this.productId();
      // Untracked, so that signals read on the way into the load don't become triggers of this
      // effect; a new id alone starts it again.
      untracked(() => void this.getReviewDetails(id));
      // Runs before the effect's next run and when the panel is destroyed.
      onCleanup(() => this.loads.void());
    });
  }

  private async getReviewDetails(id: number | string): Promise<void> {
    // The id may come as a number or as text; the request takes text.
    const reviews = await this.loader.load({ product_id: String(id) }, this.loads);
    // An empty array passes this test and ends the loading state; an answer of undefined leaves
    // the signal as it was.
    if (reviews) this.reviews.set(reviews);
  }
}
