/*
 * Draws three product rows in one component, each followed by the banner with the same index.
 * Every row pairs a heading with a product source of HomePage, which the template calls, so each
 * row follows its own products. The loop runs over what gradually makes of the rows, not over the
 * rows themselves.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductBoxOneComponent } from '../../../../showcase/cards/product-box-one.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { gradually } from '../../../../ui/gradually';
import { PictureComponent } from '../../../../ui/picture.component';
import { windowUpTo } from '../../../../ui/window-width';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';

/** Three rows of products with a banner between each two. A row without products is left out. */
@Component({
  selector: 'app-salvinth-rows',
  imports: [PictureComponent, ProductBoxOneComponent, ProductStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (row of drawn(); track row) {
      @if (row.products()?.length !== 0) {
        <section class="container section" [class.invisible]="!row.products()">
          <h2 class="section-heading text-center">{{ row.heading }}</h2>
          <app-product-strip [label]="row.heading" [products]="row.products()" [options]="strip">
            <ng-template let-product let-index="index"
              ><app-product-box-one [product]="product" [index]="index"
            /></ng-template>
          </app-product-strip>
        </section>
      }
      @if (banners[$index]; as banner) {
        <app-picture
          class="section"
          fit="cover"
          [src]="narrow() ? banner.narrow : banner.wide"
          [ratio]="narrow() ? '1' : '20 / 7'"
          alt=""
        />
      }
    }
  `,
})
export class SalvinthRowsComponent {
  /**
   * Must be set before rows, whose initializer reads it.
   */
  private readonly page = inject(HomePage);
  /**
   * Found by the row's index, also when the row itself is left out, so banners do not move up.
   * With two banners the third row has none after it.
   */
  protected readonly banners = inject(Store).texts('home', { banners: [] }).banners;
  protected readonly narrow = windowUpTo(600);
  protected readonly strip = SliderOptions.ProductSliderConfig1;
  /**
   * The sources are stored uncalled; calling them here would fix the products at their state on
   * creation. The row objects are made once, which keeps them steady as track keys.
   */
  private readonly rows = [
    { heading: 'New Arrival Products', products: this.page.newArrival },
    { heading: 'Stand - up Pouch', products: this.page.ProductsbasedonCategory },
    { heading: 'Disposable Cutlery', products: this.page.ProductsbasedonCategory1 },
  ];
  /**
   * Comes after rows, so that rows is set even if gradually calls the first function at once.
   */
  protected readonly drawn = gradually(
    () => this.rows,
    () => 1,
    1,
  );
}
