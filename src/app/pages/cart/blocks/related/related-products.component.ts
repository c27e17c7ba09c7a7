/*
 * Shows the related products below the cart as a carousel, and nothing at all while there are
 * none. Each slide holds a flip card and, in some shops, a second card below it. The slides come
 * from `RelatedProducts`. The carousel writes its position into `firstInView`, `drawnSlides`
 * derives from it which slides need content, and the template fills only those.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { isSoldOut } from '../../../../cart/goes-into-cart';
import { CartService } from '../../../../cart/cart.service';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { Store } from '../../../../core/shop/store';
import { CarouselComponent } from '../../../../ui/carousel/carousel.component';
import { drawnSlides } from '../../../../ui/carousel/drawn-slides';
import { SliderOption } from '../../../../ui/carousel/slider-options';
import { FlipCardComponent } from '../../../../showcase/cards/flip-card.component';
import { ListCardComponent } from './list-card.component';
import { PictureCardComponent } from './picture-card.component';
import { RelatedProducts } from '../../state/related-products';
import { relatedInSight } from '../../state/related-request';
import { SimpleCardComponent } from './simple-card.component';
import { SlideControlComponent } from './slide-control.component';

/** The card that stands below the flip card of each slide. */
const secondCards: Partial<Record<ShopTitle, 'simple' | 'picture' | 'list'>> = {
  Ostrevy: 'simple',
  Belquist: 'simple',
  Pomberlin: 'picture',
  Zorvik: 'picture',
  Gorvella: 'list',
};

/**
 * A slide that is not drawn keeps its empty `div`, so the carousel still has one child for each
 * product and its positions stay right. Tracking by `$index` reuses a slide's elements when the
 * list is replaced: the card at position 0 gets a new product as input and is not built anew.
 */
@Component({
  selector: 'app-cart-related-products',
  imports: [
    CarouselComponent,
    FlipCardComponent,
    ListCardComponent,
    PictureCardComponent,
    SimpleCardComponent,
    SlideControlComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (slides().length) {
      <section>
        <h2>Customers Also Selected</h2>
        <app-carousel label="Customers Also Selected" arrows="below" [options]="customOptions" [(index)]="firstInView">
          @for (slide of slides(); track $index) {
            <div class="slide">
              @if (drawn().has($index)) {
                <app-flip-card
                  [product]="slide"
                  [eager]="$index < inSight"
                  [style.--about-lines]="isSoldOut(slide, store) ? 2 : null"
                  ><app-slide-control [slide]="slide"
                /></app-flip-card>
                @switch (secondCard) {
                  @case ('simple') {
                    <app-simple-card [slide]="slide" />
                  }
                  @case ('picture') {
                    <app-picture-card [slide]="slide" />
                  }
                  @case ('list') {
                    <app-list-card [slide]="slide" />
                  }
                }
              }
            </div>
          }
        </app-carousel>
      </section>
    }
  `,
  styles: `
    @use '../../column' as *;

    section {
      @include column;
      margin-top: clamp(2rem, 5vw, 3rem);
    }
    h2 {
      margin-bottom: 1rem;
      font-size: 1.375rem;
    }
    .slide {
      display: grid;
      grid-template: 1fr / minmax(0, 1fr);
      gap: 1rem;
    }
  `,
})
export class RelatedProductsComponent {
  protected readonly slides = inject(RelatedProducts).slidesStore;
  protected readonly store = inject(Store);
  private readonly title = this.store.title;
  protected readonly isSoldOut = isSoldOut;
  protected readonly secondCard = secondCards[this.title];
  /**
   * Worked out once from the cart as it is at creation; later changes to the lines do not alter
   * it. Slides with a lower index load eagerly: a value of 3 would cover the indexes 0, 1 and 2.
   */
  protected readonly inSight = relatedInSight(this.title, inject(CartService).lines());
  protected readonly customOptions: SliderOption = {
    items: { 0: 1, 400: 2, 740: 3, 940: 4 },
    gap: 16,
    speed: 300,
    autoplay: 5000,
  };
  /**
   * Has to be declared before `drawn`, which receives the signal itself while the fields are being
   * initialised. The count and the options are passed as functions and read later, so the set
   * follows a list that arrives after creation.
   */
  protected readonly firstInView = signal(0);
  protected readonly drawn = drawnSlides({
    count: () => this.slides().length,
    options: () => this.customOptions,
    first: this.firstInView,
  });
}
