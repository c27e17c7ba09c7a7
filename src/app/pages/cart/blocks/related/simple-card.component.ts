/*
 * Draws a related product as a plain card: picture, name, price, and the shared slide control,
 * placed as one that is on the picture's side. Nothing in the card links to the product by itself;
 * the way there, where one is needed, comes from the slide control.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { GoodsPriceComponent } from '../../../../showcase/cards/goods-price.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { RelatedProductSlide } from '../../state/related-product-slide';
import { SlideControlComponent } from './slide-control.component';

/** Picture, name, price and button. */
@Component({
  selector: 'app-simple-card',
  imports: [GoodsPriceComponent, PictureComponent, SlideControlComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let slide = this.slide();
    <app-picture
      alt="Card image cap"
      ratio="auto"
      [src]="slide.img"
      [placeholder]="store.picture('assets/images/gorvella/NoImage.png')"
    />
    <div class="card-body">
      <h3 class="card-name">{{ slide.name }}</h3>
      <p class="price"><app-goods-price gap=" " [goods]="slide" /></p>
      <app-slide-control pictured [slide]="slide" />
    </div>
  `,
  host: { class: 'card' },
  styles: 'app-picture { height: 185px; }',
})
export class SimpleCardComponent {
  readonly slide = input.required<RelatedProductSlide>();

  /**
   * Used only to resolve the placeholder's path for the current shop. It is `protected` because
   * the template cannot reach a private member.
   */
  protected readonly store = inject(Store);
}
