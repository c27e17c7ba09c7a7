/*
 * Draws one product card whose price and purchase rows follow the options marked as default. A
 * simple product runs through the same loops by way of a single undefined entry, so the template
 * needs no second branch for it. Picking an option button hands the product and the pick to the
 * list choice service. Being sold out overrides the rest: the card is dimmed, its picture and name
 * no longer open the product, and a stock line replaces the purchase controls.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { goesIntoCart, isSoldOut } from '../../../../cart/goes-into-cart';
import { OptionRecord, ProductRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { OptionButtonsComponent } from '../../../../showcase/choice/option-buttons.component';
import { IconComponent } from '../../../../ui/icon.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { ListChoice } from '../../list-choice';
import { ListingPage } from '../../listing-page';
import { PackPriceComponent } from './pack-price.component';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** A product that is sold as it is, or by the option that its buttons choose. */
@Component({
  selector: 'app-pack-card',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPromotionsComponent,
    CardPurchaseComponent,
    IconComponent,
    LivePriceDirective,
    OptionButtonsComponent,
    PackPriceComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article appLivePrice class="card alone" [class.sold-out]="soldOut()">
      <div class="picture">
        <app-card-promotions [product]="product()" />
        <app-card-picture
          [product]="product()"
          [opens]="soldOut() ? 'nothing' : 'product'"
          [missing]="noImage"
          [broken]="noImage"
        />
      </div>
      <div class="card-body">
        <app-card-name [product]="product()" [opens]="!soldOut()" (pressed)="page.productDetails(product().id)" />
        @for (option of sold(); track $index) {
          <app-pack-price [product]="product()" [option]="option" />
        }
        @if (options().length) {
          <app-option-buttons
            [label]="(product().variant?.name ?? 'Options') + ' :'"
            [options]="options()"
            [byMarks]="true"
            (picked)="choice.selectOption(product(), $event)"
          />
        }
        @if (soldOut()) {
          <p class="stock">Out Of Stock</p>
        } @else if (product().stock_status === 'Available') {
          @for (option of sold(); track $index) {
            @if (hasPrice(option)) {
              <app-card-purchase [product]="product()" [variant]="option" [typed]="true"
                >ADD TO CART <app-icon name="cart"
              /></app-card-purchase>
            } @else {
              <button type="button" class="btn btn-outline-primary" (click)="page.productDetails(product().id)">
                View Details<span class="visually-hidden">: {{ product().name }}</span>
              </button>
            }
          }
        }
      </div>
    </article>
  `,
  styleUrl: '../../cards/option-card.scss',
  styles: `
    .sold-out {
      color: var(--shop-muted);
      cursor: not-allowed;
    }
    .sold-out app-card-picture {
      opacity: 0.5;
    }
    .stock {
      line-height: 2.75rem;
      text-align: center;
    }
  `,
})
export class PackCardComponent {
  readonly product = input.required<ProductRecord>();

  /**
   * Receives the picks of the option buttons; this component keeps no selection of its own and
   * reads the marks on the options instead.
   */
  protected readonly choice = inject(ListChoice);
  protected readonly page = inject(ListingPage);
  private readonly store = inject(Store);
  /**
   * Serves both for a product without a picture and for a picture that fails to load.
   */
  protected readonly noImage = 'assets/images/gorvella/NoImage.png';

  /**
   * Checked in the template before the stock status, so a sold-out product shows "Out Of Stock"
   * even if its status is "Available". With any other status and not sold out, the card shows
   * neither the stock line nor a purchase control.
   */
  protected readonly soldOut = computed(() => isSoldOut(this.product(), this.store));
  /**
   * The match is exact: any other product type is treated as sold as it is, even if its record
   * carries option values.
   */
  private readonly variable = computed(() => this.product().product_type === 'Variable');
  /**
   * Falls back to an empty list for products that are not variable and for variable ones without
   * option values. The template tests its length, so no buttons appear then.
   */
  protected readonly options = computed(() => (this.variable() && this.product().variant?.option_values) || []);
  /** The marked options; for a product without options one entry that names none. */
  protected readonly sold = computed(() =>
    this.variable() ? this.options().filter((option) => option.is_default) : [undefined],
  );

  /**
   * Chooses between the purchase control and the "View Details" button for one row. The option is
   * judged when there is one, otherwise the product, so two marked options of the same product can
   * end up with different controls.
   */
  protected hasPrice(option: OptionRecord | undefined): boolean {
    return goesIntoCart(option ?? this.product(), this.store);
  }
}
