/*
 * Draws one card and settles what its action area offers, in a fixed order: an enquiry for goods
 * that cannot go into the cart, then the sold-out note, then the options of a variable product,
 * then a plain add button. The first that fits wins. The steppers for lines already in the cart
 * come after this and do not depend on it, so a sold-out product in the cart can still have its
 * quantity changed.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { goesIntoCart } from '../../../../cart/goes-into-cart';
import { isVariable } from '../../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../../core/records/records';
import { number } from '../../../../core/records/shapes';
import { Store } from '../../../../core/shop/store';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { IconComponent } from '../../../../ui/icon.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { CardStepperComponent } from '../../cards/card-stepper.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { SelectOptionsComponent } from '../../cards/select-options.component';
import { ListEnquiry } from '../../enquiry/list-enquiry';
import { ListCart } from '../../list-cart';
import { ListingPage } from '../../listing-page';

/** Sells what has a price, and takes enquiries about the rest. */
@Component({
  selector: 'app-kestrune-card',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPromotionsComponent,
    CardStepperComponent,
    IconComponent,
    KeepFocusDirective,
    OpeningPricesPipe,
    PriceRowComponent,
    SelectOptionsComponent,
    SoldOutComponent,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-card-promotions [product]="product()" />
    <article class="card">
      <app-card-picture
        missing="assets/images/gorvella/NoImage.png"
        broken="assets/images/gorvella/NoImage.png"
        [product]="product()"
      />
      <div class="card-body">
        <app-card-name [product]="product()" [opens]="true" (pressed)="page.productDetails(product().id)" />
        <app-price-row [price]="onEnquiry() ? undefined : (product() | openingPrices)?.price" />
        <app-stars [value]="product().reviews?.average" [whole]="true" />
        <div class="actions" appKeepFocus>
          @if (onEnquiry()) {
            <button
              type="button"
              class="btn btn-outline-primary"
              aria-haspopup="dialog"
              (click)="enquiry.submitEnquiry(product())"
            >
              SUBMIT ENQUIRY<span class="visually-hidden">: {{ product().name }}</span>
            </button>
          } @else if (cart.isSoldOut(product())) {
            <app-sold-out />
          } @else if (variable()) {
            <app-select-options [product]="product()" />
          } @else if (!cart.linesOf(product().id).length) {
            <button type="button" class="btn btn-primary" (click)="cart.addToCart(product())">
              <app-icon name="cart" /> ADD TO CART<span class="visually-hidden">: {{ product().name }}</span>
            </button>
          }
          @for (line of lines(); track line.product_id) {
            <app-card-stepper [line]="line" [goods]="line.product_id === product().id ? product() : undefined" />
          }
        </div>
      </div>
    </article>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      height: 100%;
    }
    .actions {
      display: grid;
      gap: 0.5rem;
      padding-top: 0.25rem;
    }
    .btn {
      min-height: 2.75rem;
      padding-inline: 0.25rem;
      font-size: 0.875rem;
    }
  `,
})
export class KestruneCardComponent {
  /**
   * Everything computed below starts from this input. Computed values run when first read, which
   * is why they may be declared before the parent has bound it.
   */
  readonly product = input.required<ProductRecord>();

  /**
   * Answers for the sold-out note, the add button and the steppers. The add button looks only at
   * lines under the product's own id, so a line of the variant does not hide it.
   */
  protected readonly cart = inject(ListCart);
  protected readonly enquiry = inject(ListEnquiry);
  protected readonly page = inject(ListingPage);
  private readonly store = inject(Store);

  /**
   * Sends a variable product to the option control. Without this branch it would reach the add
   * button, which passes the product on with no choice made.
   */
  protected readonly variable = computed(() => isVariable(this.product()));
  /**
   * Decides two things at once: the price row gets no price, and the enquiry button takes the
   * place of all cart actions. It is tested first, so goods without a way into the cart never show
   * as sold out.
   */
  protected readonly onEnquiry = computed(() => !goesIntoCart(this.product(), this.store));
  /** Only the catalogue names a variant: the card offers no choice. */
  private readonly variantId = computed(() => number(this.product()['checkVariantInCart']));
  /**
   * Gathers the lines of the product and of the named variant, the product's own first. The set
   * drops a repeated id: 7 and 12 ask the cart twice, 7 and 7 only once. Otherwise the same line
   * would appear twice, under one tracking key. In the template, only a line with the product's
   * own id is given the product as goods.
   */
  protected readonly lines = computed(() =>
    [...new Set([this.product().id, this.variantId()])].flatMap((id) => this.cart.linesOf(id)),
  );
}
