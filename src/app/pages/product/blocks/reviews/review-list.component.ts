/*
 * Prints reviews one below the other, in the order they are given, each with its title, author,
 * stars, date and text. It neither loads nor sorts; the parent hands over the finished list.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { StoredDayPipe } from '../../../../core/shop/dates';
import { StarsComponent } from '../../../../ui/stars.component';
import { ProductReviewRecord } from '../../state/reviews/review-summary';

/**
 * The outer condition tells loading from emptiness: undefined draws nothing at all, while an empty
 * array is truthy, gets into the loop and ends at the sentence for no reviews. Rows are tracked by
 * position, so the records need no unique key.
 */
@Component({
  selector: 'app-review-list',
  imports: [StarsComponent, StoredDayPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (reviews(); as list) {
      @for (review of list; track $index) {
        <article>
          @if (headedBy() === 'author') {
            <p class="lead-line">{{ review.posted_by }}</p>
            <p class="aside">
              <app-stars [whole]="true" [value]="review.rating" /> {{ review.reviewed_date | storedDay }}
            </p>
            <p class="title">{{ review.title }}</p>
            <p>{{ review.comments }}</p>
          } @else {
            <p class="lead-line">{{ review.title }}</p>
            <p class="aside">{{ review.posted_by }} <app-stars [whole]="true" [value]="review.rating" /></p>
            <p>{{ review.comments }}</p>
            <p class="aside">{{ review.reviewed_date | storedDay }}</p>
          }
        </article>
      } @empty {
        <p class="none">No reviews to show.</p>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
    article,
    .none {
      display: grid;
      gap: 0.25rem;
      padding-block: 1rem;
      overflow-wrap: anywhere;
    }
    article + article {
      border-top: 1px solid var(--shop-line);
    }
    p {
      margin: 0;
    }
    .lead-line {
      font-weight: 700;
    }
    .title {
      font-weight: 600;
    }
    .aside {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      font-size: 0.9375rem;
    }
    .aside,
    .none {
      color: var(--shop-muted);
    }
  `,
})
export class ReviewListComponent {
  /** Undefined while they are loading. */
  readonly reviews = input.required<readonly ProductReviewRecord[] | undefined>();
  /**
   * Chooses between two arrangements of the same fields. With 'author' the name leads and the date
   * stands beside the stars; with 'title' the title leads and the date comes last.
   */
  readonly headedBy = input<'author' | 'title'>('author');
}
