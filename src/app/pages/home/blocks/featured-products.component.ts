import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { ProductBoxOneComponent } from '../../../showcase/cards/product-box-one.component';
import { CarouselComponent } from '../../../ui/carousel/carousel.component';
import { SliderOptions } from '../../../ui/carousel/slider-options';
import { gradually } from '../../../ui/gradually';
import { HomePage } from '../home-page';

const headings: Partial<Record<ShopTitle, string>> = {
  Quelmar: 'Popular Listings',
  Trelmont: 'Popular Listings',
  Trombey: 'Our Featured Products',
  Vindrakol: 'Our Featured Products',
  Yarrowin: 'Our Featured Products',
  Palvestro: 'Our Featured Products',
  Kestrune: 'Our Featured Products',
  Elstoven: 'Our Featured Cards',
  Umbrel: '',
};

/** The featured products side by side; without any there is no such section. */
@Component({
  selector: 'app-featured-products',
  imports: [CarouselComponent, ProductBoxOneComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.recommededProducts(); as products) {
      @if (products.length) {
        <section class="container section" [class.invisible]="drawn().length < products.length">
          @if (heading !== '') {
            <h2 class="section-heading text-center">{{ heading ?? 'Our Collections & Featured Design' }}</h2>
          }
          @if (heading === undefined) {
            <p class="text-center">Passion for Designing</p>
          }
          <app-carousel class="astride" label="Featured products" [options]="strip" [arrows]="members ? 'below' : true">
            @for (product of drawn(); track product) {
              <app-product-box-one [product]="product" [index]="$index" />
            }
          </app-carousel>
        </section>
      }
    } @else {
      <div class="waiting" aria-hidden="true"></div>
    }
  `,
  styles: `
    .section-heading:has(+ p) {
      margin-bottom: 0.25rem;
    }
    p {
      margin-bottom: clamp(1rem, 2.5vw, 1.75rem);
      color: var(--shop-muted);
    }
    /* Holds the room until the products are here. */
    .waiting {
      height: 38rem;
    }
  `,
})
export class FeaturedProductsComponent {
  protected readonly page = inject(HomePage);
  private readonly store = inject(Store);
  protected readonly heading = headings[this.store.title];
  protected readonly members = this.store.has('memberDirectory');
  protected readonly strip = SliderOptions.ProductSliderConfig;
  /** They show together: a taller card that came later would move the buttons of the first. */
  protected readonly drawn = gradually(
    () => this.page.recommededProducts() ?? [],
    () => 3,
    3,
  );
}
