/*
 * Shows a product with a note and an enquiry button where other cards have a price. The button
 * hands the whole product to the enquiry service, and pressing the name opens the details page.
 * Lines of this product that are already in the cart still get a stepper, so their quantity can be
 * changed here.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardStepperComponent } from '../../cards/card-stepper.component';
import { ListEnquiry } from '../../enquiry/list-enquiry';
import { ListCart } from '../../list-cart';
import { ListingPage } from '../../listing-page';

/** Goods that are made to order: an enquiry in place of price and add button. */
@Component({
  selector: 'app-made-to-order-card',
  imports: [CardNameComponent, CardPictureComponent, CardStepperComponent, KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card">
      <app-card-picture opens="nothing" broken="assets/images/gorvella/NoImage.png" [product]="product()" />
      <app-card-name [product]="product()" [opens]="true" (pressed)="page.productDetails(product().id)" />
      <div class="card-body">
        <p class="m-0 text-body-secondary">{{ note }}</p>
        <div class="actions" appKeepFocus>
          <button
            type="button"
            class="btn btn-outline-primary"
            aria-haspopup="dialog"
            (click)="enquiry.submitEnquiry(product())"
          >
            Submit Enquiry<span class="visually-hidden">: {{ product().name }}</span>
          </button>
          @for (line of cart.linesOf(product().id); track line.product_id) {
            <app-card-stepper [line]="line" [typed]="true" />
          }
        </div>
      </div>
    </article>
  `,
  styleUrl: './dunmerrow-card.scss',
})
export class MadeToOrderCardComponent {
  /**
   * Required, so the parent must bind it; reading it before that throws.
   */
  readonly product = input.required<ProductRecord>();

  /**
   * Asked for lines by product id. With no such line the loop draws nothing and the enquiry button
   * stands alone.
   */
  protected readonly cart = inject(ListCart);
  protected readonly enquiry = inject(ListEnquiry);
  protected readonly page = inject(ListingPage);
  /**
   * Looked up once, on creation, since the text belongs to the store and not to the product.
   */
  protected readonly note = inject(Store).texts('listing').madeToOrder;
}
