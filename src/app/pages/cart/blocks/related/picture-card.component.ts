/*
 * Draws a related product with its picture on top and one action below it. A variable product that
 * is not sold out gets a link to its page; any other product gets the shared slide control, which
 * decides between adding, stepping and viewing details. The price is either a range or a single
 * price, taken from the raw pricing, which may be missing.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { isSoldOut } from '../../../../cart/goes-into-cart';
import { PricePipe, rangeOrPrice } from '../../../../core/shop/price';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { PictureComponent } from '../../../../ui/picture.component';
import { RelatedProductSlide } from '../../state/related-product-slide';
import { SlideControlComponent } from './slide-control.component';

/** A card whose picture leads to the product. Options are chosen on that page. */
@Component({
  selector: 'app-picture-card',
  imports: [PictureComponent, PricePipe, ProductLinkDirective, SlideControlComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let slide = this.slide();
    <a [appProductLink]="slide.id"
      ><app-picture
        [alt]="slide.name || 'Product'"
        [src]="slide.img || store.picture('assets/images/VexorSample.png')"
        [placeholder]="store.picture('assets/images/vendor/No_Image_old.png')"
    /></a>
    <div class="card-body">
      @if (slide.product_type === 'Variable' && !isSoldOut(slide, store)) {
        <a class="btn btn-outline-primary" [appProductLink]="slide.id">SELECT OPTIONS</a>
      } @else {
        <app-slide-control pictured [slide]="slide" />
      }
      <h3 class="card-name">{{ slide.name }}</h3>
      <p class="price">{{ rangeOrPrice(slide.pricing?.raw) | price: 'decimals' }}</p>
    </div>
  `,
  host: { class: 'card' },
  styles: '.btn { min-height: 2.75rem; padding-inline: 0.5rem; }',
})
export class PictureCardComponent {
  readonly slide = input.required<RelatedProductSlide>();

  protected readonly store = inject(Store);
  /**
   * Checked before the options link is offered: a variable product that is sold out has nothing to
   * select, so it falls through to the slide control, which then offers "VIEW DETAILS".
   */
  protected readonly isSoldOut = isSoldOut;
  protected readonly rangeOrPrice = rangeOrPrice;
}
