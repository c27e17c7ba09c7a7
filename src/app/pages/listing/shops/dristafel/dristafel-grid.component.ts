/*
 * Draws cards with a picture, a name and a button, up to four in a row and one when the window is
 * 768 pixels wide or less. Pressing the name and clicking the button both end in the same call on
 * the listing page, with the product's id, so nothing is put into a cart from here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IconComponent } from '../../../../ui/icon.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { ListingPage } from '../../listing-page';

/** Seals are priced by part number on their own page, so the cards only lead there. */
@Component({
  selector: 'app-dristafel-grid',
  imports: [CardNameComponent, CardPictureComponent, GridHeadComponent, IconComponent, ListingShellComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [perRow]="{ wide: 4, narrow: 1, upTo: 768 }">
      <app-grid-head [clears]="false" />
      <ng-template #cell let-product>
        <article class="card">
          <app-card-picture [product]="product" broken="assets/images/gorvella/NoImage.png" />
          <div class="card-body">
            <app-card-name
              [product]="product"
              [opens]="true"
              [popsOver]="false"
              (pressed)="page.productDetails(product.id)"
            />
            <button type="button" class="btn btn-primary" (click)="page.productDetails(product.id)">
              <app-icon name="cart" /> Buy Now<span class="visually-hidden">: {{ product.name }}</span>
            </button>
          </div>
        </article>
      </ng-template>
    </app-listing-shell>
  `,
  styleUrl: '../../cards/row-when-narrow.scss',
  styles: ':host { grid-column: 1 / -1; }',
})
export class DristafelGridComponent {
  /**
   * Protected, not private, because the template calls it. The buttons all read Buy Now, so a
   * hidden product name after the text tells them apart for screen readers.
   */
  protected readonly page = inject(ListingPage);
}
