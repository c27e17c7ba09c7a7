/*
 * Shows a product without selling it on the card: a press on the icon or on the name ends in
 * `open`, which hands the product's id to `ListingPage`. The badge appears where `is_new_arrival`
 * is exactly the number 1, so `true` or a text "1" would not bring it. It lets the pointer
 * through, so that a press on it reaches what lies beneath.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { ListingPage } from '../listing-page';
import { CardNameComponent } from './card-name.component';
import { CardPictureComponent } from './card-picture.component';
import { CartIconComponent } from './cart-icon.component';

/** A card whose picture, cart icon and name all open the product. The layout gives the price line as content. */
@Component({
  selector: 'app-preview-card',
  imports: [CardNameComponent, CardPictureComponent, CartIconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card">
      <app-card-picture [product]="product()" broken="assets/images/gorvella/NoImage.png" />
      @if (product().is_new_arrival === 1) {
        <span class="badge">NEW</span>
      }
      <app-cart-icon [label]="'Choose and buy: ' + (product().name ?? '')" (pressed)="open()" />
      <div class="card-body">
        <app-card-name [product]="product()" [opens]="true" (pressed)="open()" />
        <ng-content />
      </div>
    </article>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
    .badge {
      position: absolute;
      top: 0.625rem;
      left: 0.625rem;
      background: var(--shop-ink);
      letter-spacing: 0.05em;
      pointer-events: none;
    }
  `,
})
export class PreviewCardComponent {
  readonly product = input.required<ProductRecord>();
  private readonly page = inject(ListingPage);

  /**
   * Reads the id at the moment of the press, so a card that has been given another product opens
   * the one it now shows.
   */
  protected open(): void {
    this.page.productDetails(this.product().id);
  }
}
