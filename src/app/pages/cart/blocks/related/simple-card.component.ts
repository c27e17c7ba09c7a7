import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { OwnPricePipe } from '../../../../showcase/cards/own-price.pipe';
import { PictureComponent } from '../../../../ui/picture.component';
import { RelatedProductSlide } from '../../state/related-product-slide';
import { SlideControlComponent } from './slide-control.component';

/** Picture, name, price and button. */
@Component({
  selector: 'app-simple-card',
  imports: [OwnPricePipe, PictureComponent, SlideControlComponent],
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
      <p class="price">{{ slide | ownPrice: ' ' }}</p>
      <app-slide-control [slide]="slide" />
    </div>
  `,
  host: { class: 'card' },
  styles: 'app-picture { height: 185px; }',
})
export class SimpleCardComponent {
  readonly slide = input.required<RelatedProductSlide>();

  protected readonly store = inject(Store);
}
