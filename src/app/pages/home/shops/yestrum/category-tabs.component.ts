/*
 * Shows featured products behind a row of category tabs. Choosing a tab asks the home page service
 * for that category, and the cards are computed from the product list which the service holds.
 * That list is one signal for all the tabs, so the old cards remain until it changes. Before there
 * is a list, blank places hold the room.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { RatingComponent } from '../../../../ui/rating.component';
import { TabDirective, TabsComponent } from '../../../../ui/tabs.component';
import { HomePage } from '../../home-page';
import { cardOf } from './card';

/**
 * Used for the cards and for the blank places alike, so that a full list takes the room that was
 * held for it: two rows of four, or four rows of two on a narrow window.
 */
const mostCards = 8;

/** The featured products of one category at a time. The cards stay until those of the next tab have come. */
@Component({
  selector: 'app-category-tabs',
  imports: [ProductTileComponent, RatingComponent, TabDirective, TabsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="visually-hidden">Featured products</h2>
      <app-tabs label="Featured products by category" [(selected)]="selected">
        @for (name of categories; track name) {
          <ng-template [appTab]="name" [label]="name" (chosen)="page.getCategory(name)">
            @if (name === selected()) {
              <ul class="plain-list">
                @if (cards(); as cards) {
                  @for (card of cards; track $index) {
                    <li>
                      <app-product-tile [product]="card.product" [pictured]="card.pictured">
                        <app-rating [average]="card.average" />
                        @if (card.price) {
                          <p class="price" [class.worded]="card.worded">
                            {{ card.price }}
                            @if (card.full) {
                              <s><span class="visually-hidden">instead of </span>{{ card.full }}</s>
                            }
                          </p>
                        }
                      </app-product-tile>
                    </li>
                  }
                } @else {
                  @for (place of places; track $index) {
                    <li class="waiting" aria-hidden="true"></li>
                  }
                }
              </ul>
            }
          </ng-template>
        }
      </app-tabs>
    </section>
  `,
  styles: `
    app-tabs {
      --tab-flex: auto;
      --tab-gap: 1.5rem;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      gap: clamp(0.75rem, 2vw, 1.5rem);
    }
    .worded {
      color: var(--shop-muted);
      font-size: 0.875rem;
      font-weight: 400;
    }
    /* As high as a card, so that the gallery below stays where the menu has scrolled to. */
    .waiting {
      box-sizing: content-box;
      aspect-ratio: 1;
      padding-bottom: 8.5rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
    @media (max-width: 37.5em) {
      app-tabs {
        --tab-flex: none;
      }
      ul {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
    }
  `,
})
export class CategoryTabsComponent {
  protected readonly page = inject(HomePage);
  /**
   * Each name serves as the tab's key, its label and the argument of the request, so rewording a
   * label also changes what is asked for.
   */
  protected readonly categories = [
    'Vacuum Forming',
    'PP Flute Board',
    'Foldable Crate',
    'Pallet Set',
    'Food Container',
  ];
  /**
   * Must stay below the categories, since fields are initialised in order and this one reads the
   * first of them. The tabs write back to it through the two-way binding.
   */
  protected readonly selected = signal(this.categories[0]);
  protected readonly places = Array.from({ length: mostCards });

  /**
   * Undefined while the service has no list, which makes the template draw the blank places. An
   * empty list is not undefined and draws neither cards nor places. Cutting comes before mapping,
   * so of 12 products only the first 8 are turned into cards. A simple product is flagged as
   * worded, because its price line is a sentence and is set smaller than an amount.
   */
  protected readonly cards = computed(() =>
    this.page
      .allproducts1()
      ?.slice(0, mostCards)
      .map((product) => ({
        ...cardOf(product),
        average: product.reviews?.average,
        worded: product.product_type === 'Simple',
      })),
  );
}
