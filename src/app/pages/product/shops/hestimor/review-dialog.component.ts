/*
 * Connects the review dialog to the shared review state without keeping state of its own.
 * ProductReviews supplies the open flag, average, bars and list; a press on a bar goes to its
 * starReview(), and the chosen stars come back through chosenStars(). The customer's own rating is
 * added above the average when the fourth entry of the facts' groups is switched on for the detail
 * page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DialogComponent } from '../../../../ui/dialog/dialog.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { ReviewFiguresComponent } from '../../blocks/reviews/review-figures.component';
import { ReviewListComponent } from '../../blocks/reviews/review-list.component';
import { ProductFacts } from '../../state/product-facts';
import { ProductReviews } from '../../state/reviews/product-reviews';

/**
 * Opening is decided by the service alone: a true openChange is ignored, while a false one calls
 * closeHestimor().
 */
@Component({
  selector: 'app-review-dialog',
  imports: [DialogComponent, ReviewFiguresComponent, ReviewListComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog heading="Reviews" [open]="reviews.dialogOpen()" (openChange)="$event || reviews.closeHestimor()">
      <ng-template>
        <app-review-figures
          [average]="reviews.product_rating()"
          [bars]="reviews.bars()"
          [pressable]="[5, 4, 3]"
          [chosen]="reviews.chosenStars()"
          (pressed)="reviews.starReview($event)"
        >
          @if (facts.groups[3].showondetailpage) {
            <app-stars [whole]="true" [value]="facts.currentRating()" />
          }
          <app-stars class="bar" [value]="reviews.product_rating()" [filledTo]="reviews.product_rating()" />
        </app-review-figures>
        <app-review-list headedBy="title" [reviews]="reviews.review_list()" />
      </ng-template>
    </app-dialog>
  `,
  styles: `
    :host,
    app-dialog {
      display: contents;
    }
    .bar {
      font-size: 1.375rem;
    }
    /* the dialog does not collapse while the list is loading */
    app-review-list {
      min-height: 16rem;
    }
  `,
})
export class ReviewDialogComponent {
  protected readonly facts = inject(ProductFacts);
  protected readonly reviews = inject(ProductReviews);
}
