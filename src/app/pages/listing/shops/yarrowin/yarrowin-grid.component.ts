import { Component, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/money';
import { StarsComponent } from '../../../../ui/stars.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { ListingPage } from '../../listing-page';
import { YarrowinHeadComponent } from './yarrowin-head.component';

/** Gifts are made on their own page, so the cards only lead there. */
@Component({
  selector: 'app-yarrowin-grid',
  imports: [CardNameComponent, CardPictureComponent, ListingShellComponent, MoneyPipe, StarsComponent, YarrowinHeadComponent],
  template: `
    <app-listing-shell>
      <app-yarrowin-head />
      <ng-template let-product>
        <div class="cell">
          @for (promotion of product.discounts_text; track $index) {
            @if (promotion?.product_card_view_promotion) {
              <p class="promotion">{{ promotion.product_card_view_promotion }}</p>
            }
          }
          <article class="card">
            <app-card-picture [product]="product" />
            <div class="card-body">
              <app-card-name [product]="product" [opens]="true" (pressed)="page.productDetails(product.id)" />
              <p class="price">{{ product.pricing?.raw?.price | money }}</p>
              <app-stars [value]="product.reviews?.average" [whole]="true" />
              <button type="button" class="btn btn-primary" (click)="page.productDetails(product.id)">GO TO DETAILS</button>
            </div>
          </article>
        </div>
      </ng-template>
    </app-listing-shell>
  `,
  styles: `
    app-listing-shell { --cards: repeat(3, minmax(0, 1fr)); }
    .cell { display: flex; flex-direction: column; height: 100%; }
    .card { flex: 1; height: auto; }
    .promotion { margin: 0 0 0.375rem; color: var(--shop-accent-text); font-size: 0.875rem; font-weight: 600; }
    @media (max-width: 767.98px) { app-listing-shell { --cards: repeat(2, minmax(0, 1fr)); } }
  `,
})
export class YarrowinGridComponent {
  protected readonly page = inject(ListingPage);
}
