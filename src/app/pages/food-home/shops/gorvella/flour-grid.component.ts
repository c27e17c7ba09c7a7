/*
 * Lays the featured products out in a grid of option cards that are drawn a few at a time. Every
 * product has its list item from the start, and an empty item holds about the height of a card, so
 * the page does not grow with each card drawn. A picked option goes to the page's `showPrice`,
 * which updates the list that this grid reads.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { batterYield } from '../../../../showcase/cards/batter-yield';
import { OptionCardComponent } from '../../../../showcase/cards/option-card.component';
import { gradually } from '../../../../ui/gradually';
import { FoodHomePage } from '../../food-home-page';

@Component({
  selector: 'app-flour-grid',
  imports: [OptionCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">{{ heading }}</h2>
      <ul class="card-grid" [class.waiting]="!page.products()">
        @for (product of page.products(); track $index) {
          <li>
            @if ($index < drawn().length) {
              <app-option-card
                [product]="product"
                [note]="batterYield(product)"
                [eager]="$index < 2"
                (picked)="page.showPrice($event)"
              />
            }
          </li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      grid-template-columns: repeat(auto-fill, minmax(max(50% - 1.5rem, 7rem), 1fr));

      @media (min-width: 768px) {
        grid-template-columns: repeat(4, minmax(0, 1fr));
      }
    }
    /* the place of a card that is not drawn yet: a square picture and its words */
    li:empty::before {
      content: '';
      display: block;
      padding-top: calc(100% + 14rem);
    }
    .waiting {
      min-height: 80vh;
    }
  `,
})
export class FlourGridComponent {
  protected readonly heading = inject(Store).texts('home').featuredHeading;
  protected readonly page = inject(FoodHomePage);
  /**
   * A template sees the members of its component but not the imports of the module, so the
   * function is held in a field.
   */
  protected readonly batterYield = batterYield;
  /**
   * The template uses only the length: at 4, the items 0 to 3 have their cards and the others are
   * still empty. Until the products arrive the source is an empty list.
   */
  protected readonly drawn = gradually(
    () => this.page.products() ?? [],
    () => 12,
    4,
    true,
  );
}
