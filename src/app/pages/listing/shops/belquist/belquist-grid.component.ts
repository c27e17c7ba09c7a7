/*
 * Shows the listing as wide cards, one to a row: the shell gets a single column, and each card
 * sets its picture beside a body with name, price, stars, review link and cart controls. The
 * current category from the listing page becomes the last entry handed to the grid head. A product
 * without reviews still gets the link, with a count of 0.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ProductRecord } from '../../../../core/records/records';
import { IconComponent } from '../../../../ui/icon.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPriceComponent } from '../../cards/card-price.component';
import { CartControlsComponent } from '../../cards/cart-controls.component';
import { ListingPage } from '../../listing-page';

/** One product a row. */
@Component({
  selector: 'app-belquist-grid',
  imports: [
    CardPictureComponent,
    CardPriceComponent,
    CartControlsComponent,
    GridHeadComponent,
    IconComponent,
    ListingShellComponent,
    RouterLink,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell>
      <app-grid-head [home]="false" [last]="page.category()" />
      <ng-template #cell let-product>
        <article class="card">
          <app-card-picture
            [product]="product"
            missing="assets/images/gorvella/NoImage.png"
            broken="assets/images/gorvella/NoImage.png"
          />
          <div class="card-body">
            <h2>{{ prodName(product) }}</h2>
            <app-card-price [product]="product" />
            <p class="rating">
              <app-stars [value]="product.reviews?.average" [whole]="true" />
              <span
                ><a [routerLink]="['/product-review', product.id]">{{ product.reviews?.total_reviews ?? 0 }} reviews</a>
                <app-icon name="info"
              /></span>
            </p>
            <app-cart-controls [product]="product" />
          </div>
        </article>
      </ng-template>
    </app-listing-shell>
  `,
  styles: `
    app-listing-shell {
      --cards: minmax(0, 1fr);
    }
    .card {
      flex-direction: row;
    }
    app-card-picture {
      flex: 0 0 min(14rem, 38%);
    }
    h2 {
      margin: 0;
      font-size: 1.125rem;
    }
    .rating {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0.25rem 0.625rem;
      margin: 0;
      color: var(--shop-muted);
    }
    app-cart-controls {
      align-items: flex-start;
    }
  `,
})
export class BelquistGridComponent {
  protected readonly page = inject(ListingPage);

  /**
   * Shortens the name for the card heading alone; the record keeps its full name. The default
   * covers an undefined name, which gives an empty heading, but a null would fail on its length.
   */
  protected prodName({ name = '' }: ProductRecord): string {
    // A name of 24 characters passes whole. One of 25 keeps its first 23 and gains a space and
    // three dots, 27 characters in all.
    return name.length > 24 ? `${name.slice(0, 23)} ...` : name;
  }
}
