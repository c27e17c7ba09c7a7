/*
 * Shows customers' reviews in a carousel, each with an icon, the user, the comment as its heading
 * and a description. The block loads nothing itself: it reads the `reviews` signal of the
 * FoodHomePage that the home page's blocks share, and the slides appear when that is filled.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { CarouselComponent } from '../../../../ui/carousel/carousel.component';
import { IconComponent } from '../../../../ui/icon.component';
import { customOptions } from '../../custom-options';
import { FoodHomePage } from '../../food-home-page';

@Component({
  selector: 'app-review-carousel',
  imports: [CarouselComponent, IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container">
      <h2 class="section-heading text-center">{{ heading }}</h2>
      <app-carousel label="What customers say" arrows="below" [options]="customOptions">
        @for (review of reviews(); track $index) {
          <div class="review">
            <span><app-icon name="user" /></span>
            <i>{{ review.user }}</i>
            <h3>{{ review.comment }}</h3>
            <p>{{ review.Description }}</p>
          </div>
        }
      </app-carousel>
    </section>
  `,
  styles: `
    :host {
      display: block;
      padding-block: clamp(2rem, 5vw, 4rem) 1.5rem;
      background: var(--shop-accent-soft);
    }
    .review {
      padding: 1.5rem 1rem;
      border-radius: 0.75rem;
      background: #fff;
      text-align: center;
    }
    span {
      display: grid;
      place-items: center;
      width: 3.5rem;
      height: 3.5rem;
      margin: 0 auto 0.5rem;
      border-radius: 50%;
      background: var(--shop-accent-soft);
      color: var(--shop-accent-text);
      font-size: 1.5rem;
    }
    h3 {
      margin-block: 0.5rem;
      font-size: 1.0625rem;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
    }
  `,
})
export class ReviewCarouselComponent {
  protected readonly heading = inject(Store).texts('home').reviewsHeading;
  /**
   * Starts as an empty list and not as undefined, so the loop needs no guard; the heading is drawn
   * even without reviews. A refused request still fills it from the shop's texts, while after
   * another failure it stays empty.
   */
  protected readonly reviews = inject(FoodHomePage).reviews;
  /**
   * The strips of featured products use the same object, so a change made for the reviews, such as
   * another gap, changes those strips too.
   */
  protected readonly customOptions = customOptions;
}
