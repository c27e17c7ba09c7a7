/*
 * Draws one row of product cards and the banner that belongs to its position. The heading,
 * products and position come in from the block that uses it, the banners from the shop's home
 * texts. The two parts do not depend on each other: a row that is left out for want of products
 * still shows its banner.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { ProductBoxOneComponent } from '../../../../showcase/cards/product-box-one.component';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { windowUpTo } from '../../../../ui/window-width';

/** A row of products, left out without any, and the banner below it. */
@Component({
  selector: 'app-salvinth-row',
  imports: [WholePictureComponent, ProductBoxOneComponent, ProductStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (products()?.length !== 0) {
      <section class="container section" [class.invisible]="!products()">
        <h2 class="section-heading text-center">{{ heading() }}</h2>
        <app-product-strip [label]="heading()" [products]="products()" [options]="strip">
          <ng-template let-product><app-product-box-one [product]="product" /></ng-template>
        </app-product-strip>
      </section>
    }
    @if (banners[position()]; as banner) {
      <app-whole-picture
        class="section"
        [src]="narrow() ? banner.narrow : banner.wide"
        [ratio]="narrow() ? '1' : '20 / 7'"
        alt=""
      />
    }
  `,
})
export class SalvinthRowComponent {
  readonly heading = input.required<string>();
  /**
   * Undefined and empty differ: undefined passes the test for a length other than 0, so the
   * section is drawn with the class invisible, while an empty list leaves it out.
   */
  readonly products = input.required<readonly ProductRecord[] | undefined>();
  /** The row's place on the page, from 0. */
  readonly position = input.required<number>();

  /**
   * Looked up by position: with two banners, positions 0 and 1 find one, and position 2 gets
   * undefined and draws none.
   */
  protected readonly banners = inject(Store).texts('home', { banners: [] }).banners;
  /**
   * Chooses image and ratio together: a square up to 600, above that 20 / 7, so 1000 px of width
   * gives 350 px of height.
   */
  protected readonly narrow = windowUpTo(600);
  protected readonly strip = SliderOptions.ProductSliderConfig1;
}
