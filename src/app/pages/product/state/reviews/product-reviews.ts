import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { Latest } from '../../../../core/requests/latest';
import { Store } from '../../../../core/shop/store';
import { perProduct } from '../per-product';
import { ProductDetailsPage } from '../product-details-page';
import { ReviewLoader } from './review-loader';
import { ProductReviewRecord, ReviewSummary, summaryOf } from './review-summary';

const noReviews = summaryOf([]);

/** The page's own count of the reviews of a product and its variants, and the dialog that shows them. */
@Injectable()
export class ProductReviews {
  private readonly loader = inject(ReviewLoader);
  private readonly page = inject(ProductDetailsPage);

  private readonly counts = new Latest();
  private readonly choices = new Latest();
  private readonly summary = signal<ReviewSummary | undefined>(undefined);
  /** The reviews behind the bar that was pressed. */
  private readonly chosen = signal<{ stars: number; list: readonly ProductReviewRecord[] } | undefined>(undefined);

  readonly dialogOpen = perProduct(false);
  /** Stands on the page too, so it stays while the reviews of the same product are counted again. */
  readonly product_rating = perProduct(0);
  readonly bars = computed(() => (this.summary() ?? noReviews).bars);
  /** Nothing until the reviews are in. */
  readonly review_list = computed(() => this.chosen()?.list ?? this.summary()?.review_list);
  readonly chosenStars = computed(() => this.chosen()?.stars);

  constructor() {
    if (!inject(Store).is('Marvolt Cosmetics')) this.page.detailLoaded.subscribe(() => void this.getReviewDetails());
    inject(DestroyRef).onDestroy(() => this.counts.void());
  }

  productReview(): void {
    this.dialogOpen.set(true);
    void this.getReviewDetails();
  }

  /** Closes the review dialog. */
  closeHestimor(): void {
    this.dialogOpen.set(false);
    this.clear();
  }

  async getReviewDetails(): Promise<void> {
    this.clear();
    const id = this.page.newId();
    const reviews = await this.loader.load({ parent_id: String(id) }, this.counts);
    if (!reviews || id !== this.page.newId()) return;
    const summary = summaryOf(reviews);
    this.summary.set(summary);
    if (reviews.length) this.product_rating.set(summary.product_rating);
  }

  async starReview(stars: number): Promise<void> {
    const find = { parent_id: String(this.page.newId()), status: 'Approved', rating: stars };
    const list = await this.loader.load(find, this.choices, 'quiet');
    if (list) this.chosen.set({ stars, list });
  }

  private clear(): void {
    this.choices.void();
    this.chosen.set(undefined);
    this.summary.set(undefined);
  }
}
