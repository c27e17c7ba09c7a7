import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ProductRecord } from '../../../../core/requests/records';
import { SharedVariantsComponent } from '../../../../showcase/variant-picker.component';
import { IconComponent } from '../../../../ui/icon.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { PriceRowComponent } from '../../cards/price-row.component';
import { salesUnit } from './sales-unit';

/** Price and button are those of the product itself, whichever option is picked. */
@Component({
  selector: 'app-grocery-card',
  imports: [
    CardPictureComponent,
    CardPromotionsComponent,
    CardPurchaseComponent,
    IconComponent,
    PriceRowComponent,
    SharedVariantsComponent,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card alone">
      <div class="picture">
        <app-card-promotions [product]="product()" />
        <app-card-picture [product]="product()" [missing]="noImage" [broken]="noImage" />
      </div>
      <div class="card-body">
        <h2 class="card-name" [attr.title]="product().name">{{ product().name }}</h2>
        <app-stars [value]="product().reviews?.average" [whole]="true" />
        <app-shared-variants [product]="product()" />
        <div class="d-grid gap-2">
          @if (outOfStock()) {
            <p class="stock">Out of Stock</p>
          } @else {
            <app-price-row [price]="price()" [unit]="unit()" />
          }
          <app-card-purchase [product]="product()" [addable]="!outOfStock()"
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

  protected readonly noImage = 'assets/images/no img.png';
  protected readonly price = computed(() => this.product().pricing?.raw?.price);
  protected readonly unit = computed(() => salesUnit(this.product().sku));
  /** A record that does not speak of a price at all is not called sold out for that. */
  protected readonly outOfStock = computed(
    () => this.product().stock_status !== 'Available' || (this.price() !== undefined && !(Number(this.price()) > 0)),
  );
}
