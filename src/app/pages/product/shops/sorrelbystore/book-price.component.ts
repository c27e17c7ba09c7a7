import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The book's own price, which holds for each of its options. */
@Component({
  selector: 'app-book-price',
  imports: [PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let raw = page.newProductDetails()?.pricing?.raw;
    <app-price-box><app-price-line form="decimals" [price]="raw?.price" [was]="raw?.msrp" /></app-price-box>
  `,
})
export class BookPriceComponent {
  protected readonly page = inject(ProductDetailsPage);
}
