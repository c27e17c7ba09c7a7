/*
 * Puts the reviews of one product on a page of their own, under a fixed heading and the alerts.
 * The page holds no state and passes the id unchanged to the review panel.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { ProductReviewPanel } from './blocks/reviews/product-review-panel.component';

/**
 * The id input is required, so it must be bound before the template reads it.
 */
@Component({
  selector: 'app-product-review-page',
  imports: [AlertsComponent, ProductReviewPanel],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <div class="container section">
      <h1 class="section-heading">Reviews</h1>
      <app-product-review [productId]="id()" />
    </div>
  `,
})
export class ProductReviewPageComponent {
  /** The product of the URL. */
  readonly id = input.required<string>();
}
