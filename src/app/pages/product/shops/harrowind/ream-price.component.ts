/*
 * Fills the shared price box with a single price line marked as per ream. The price is derived
 * from the detail record and follows it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { singlePrice } from '../../blocks/price/prices';
import { ProductDetailsPage } from '../../state/product-details-page';

/** Paper is priced by the ream. */
@Component({
  selector: 'app-ream-price',
  imports: [PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: ` <app-price-box><app-price-line gap=" " [price]="price()">(per Ream)</app-price-line></app-price-box> `,
})
export class ReamPriceComponent {
  private readonly page = inject(ProductDetailsPage);

  /**
   * Stays undefined if singlePrice finds no price; the line is still drawn and receives that
   * undefined.
   */
  protected readonly price = computed(() => singlePrice(this.page.newProductDetails())?.price);
}
