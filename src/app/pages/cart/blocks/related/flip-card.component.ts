/*
 * Draws one related product as two stacked sides, with picture and name on the front and text,
 * price and cart control on the back. The class holds no record of which side is up, so the
 * turning is left to the style sheet. Name and type are repeated on the back but hidden from
 * screen readers there, which therefore meet them once.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { RelatedProductSlide } from '../../state/related-product-slide';
import { SlideControlComponent } from './slide-control.component';

/** Shows the product, and turns to its price and button under the pointer or the keyboard. */
@Component({
  selector: 'app-flip-card',
  imports: [MoneyPipe, PictureComponent, SlideControlComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let slide = this.slide();
    <div class="card front">
      <app-picture
        alt=""
        [src]="slide.img || store.picture('assets/images/No_Image_old.png')"
        [placeholder]="store.picture('assets/images/vendor/No_Image_old.png')"
      />
      <div class="card-body">
        <h3 class="card-name">{{ slide.name }}</h3>
        <p class="aside">{{ slide.backtype }}</p>
      </div>
    </div>
    <div class="card back">
      <div class="card-body">
        <p class="card-name repeated" aria-hidden="true">{{ slide.name }}</p>
        <p class="about">{{ slide.backpara }}</p>
        <p class="aside repeated" aria-hidden="true">{{ slide.backtype }}</p>
        <div class="offer">
          <p class="price">{{ slide.pricing?.raw?.price | money: 'plain' : ' ' }}</p>
          <p class="aside">5 Points</p>
        </div>
        <app-slide-control [slide]="slide" />
      </div>
    </div>
  `,

  styleUrl: './flip-card.component.scss',
})
export class FlipCardComponent {
  /**
   * A required input cannot be read before the parent has bound it: doing so in the constructor or
   * a field initialiser throws. Read it in the template or in a `computed`.
   */
  readonly slide = input.required<RelatedProductSlide>();

  protected readonly store = inject(Store);
}
