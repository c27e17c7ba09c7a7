/*
 * Draws each promotion of the shop's home texts as a card, with publisher, slogan and button on
 * the left and the picture on the right. The list is read once at creation, and the component has
 * no inputs and handles no events.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';

/** Two publishers, one under the other. Their buttons lead nowhere. */
@Component({
  selector: 'app-publisher-promotions',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      @for (promotion of promotions; track promotion) {
        <article>
          <div>
            <h2>{{ promotion.publisher }}</h2>
            <p>{{ promotion.slogan }}</p>
            <button type="button" class="btn btn-primary">Discover Now</button>
          </div>
          <app-whole-picture [src]="promotion.image" alt="" />
        </article>
      }
    </div>
  `,
  styles: `
    .container {
      display: grid;
      gap: 1rem;
      padding-top: 1.25rem;
    }
    article {
      display: grid;
      grid-template-columns: 1fr min(40%, 24rem);
      overflow: hidden;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    article > div {
      display: flex;
      flex-direction: column;
      gap: 0.5rem;
      align-items: flex-start;
      justify-content: center;
      min-height: clamp(12rem, 20vw, 16rem);
      padding: 1.25rem clamp(1rem, 4vw, 3rem);
    }
    h2 {
      margin: 0;
      font-size: clamp(1.125rem, 2.2vw, 1.75rem);
    }
    p {
      margin: 0 0 0.25rem;
      color: var(--shop-muted);
    }
    app-whole-picture {
      height: 100%;
    }
  `,
})
export class PublisherPromotionsComponent {
  /**
   * The texts decide the number of cards; with the empty fallback only the padded container
   * remains. The picture's column is the smaller of 40% and 24rem: with a rem of 16 px, a card 800
   * px wide gives it 320 px, and one of 1200 px gives it 384 px and leaves the rest to the text.
   */
  protected readonly promotions = inject(Store).texts('home', { promotions: [] }).promotions;
}
