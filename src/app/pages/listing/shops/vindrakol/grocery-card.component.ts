/*
 * Shows a product with its variants, price and purchase button, all following the option that is
 * picked. A pick goes to ListChoice; the option, price, unit and stock state are computed from the
 * product record. When the product counts as sold out, a notice takes the place of the price and
 * the purchase block is told that nothing can be added.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { SharedVariantsComponent, pickedOption } from '../../../../showcase/variant-picker.component';
import { IconComponent } from '../../../../ui/icon.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListChoice } from '../../list-choice';
import { salesUnit } from './sales-unit';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** Sells the product, or the option that is checked. */
@Component({
  selector: 'app-grocery-card',
  imports: [
    CardPictureComponent,
    CardPromotionsComponent,
    CardPurchaseComponent,
    IconComponent,
    LivePriceDirective,
    PriceRowComponent,
    SharedVariantsComponent,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article appLivePrice class="card alone">
      <div class="picture">
        <app-card-promotions [product]="product()" />
        <app-card-picture [product]="product()" [missing]="noImage" [broken]="noImage" />
      </div>
      <div class="card-body">
        <h2 class="card-name" [attr.title]="product().name">{{ product().name }}</h2>
        <app-stars [value]="product().reviews?.average" [whole]="true" />
        <app-shared-variants [product]="product()" (selectEmitter)="choice.selectOption(product(), $event[1])" />
        <div class="d-grid gap-2">
          @if (outOfStock()) {
            <p class="stock">Out of Stock</p>
          } @else {
            <app-price-row [price]="price()" [unit]="unit()" />
          }
          <app-card-purchase [product]="product()" [variant]="option()" [addable]="!outOfStock()"
            >ADD <app-icon name="cart"
          /></app-card-purchase>
        </div>
      </div>
    </article>
  `,
  styleUrl: '../../cards/option-card.scss',
  styles: `
    app-shared-variants:empty {
      display: none;
    }
  `,
})
export class GroceryCardComponent {
  readonly product = input.required<ProductRecord>();

  /**
   * Stands in both for a product without a picture and for one whose picture fails to load. The
   * space is part of the file name.
   */
  protected readonly noImage = 'assets/images/no img.png';
  /**
   * Receives only the second element of what the variant picker emits, together with the product.
   */
  protected readonly choice = inject(ListChoice);
  /**
   * May be missing; then the product itself supplies the price and the unit is read from its SKU.
   */
  protected readonly option = computed(() => pickedOption(this.product()));
  /**
   * A picked option wins even if it has no price; the product's price is not used in its stead. An
   * undefined result must stay distinct from zero, because outOfStock lets undefined pass but
   * takes "0", null or text that is no number as sold out.
   */
  protected readonly price = computed(() => (this.option() ?? this.product()).pricing?.raw?.price);
  /** The price of "25 kg" is not one by the kilogram. */
  protected readonly unit = computed(() => (this.option() ? '' : salesUnit(this.product().sku)));
  /** A record without any price field does not count as sold out for that. */
  protected readonly outOfStock = computed(
    () => this.product().stock_status !== 'Available' || (this.price() !== undefined && !(Number(this.price()) > 0)),
  );
}
