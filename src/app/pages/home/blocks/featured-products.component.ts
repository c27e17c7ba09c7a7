import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, computed, contentChild, inject, input } from '@angular/core';
import { ProductRecord } from '../../../core/requests/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { ProductBoxOneComponent } from '../../../showcase/cards/product-box-one.component';
import { ProductStripComponent } from '../../../showcase/product-strip.component';
import { longestOf } from '../../../ui/carousel/drawn-slides';
import { SliderOptions } from '../../../ui/carousel/slider-options';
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

/** The featured products side by side; without any there is no such section. A template put in draws them in its way. */
@Component({
  selector: 'app-featured-products',
  imports: [NgTemplateOutlet, ProductBoxOneComponent, ProductStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.recommededProducts(); as products) {
      @if (products.length) {
        <section class="container section">
          @if (heading !== '') {
            <h2 class="section-heading text-center">{{ heading ?? 'Our Collections & Featured Design' }}</h2>
          }
          @if (heading === undefined) {
            <p class="text-center">Passion for Designing</p>
          }
          <app-product-strip
            label="Featured products"
            [products]="products"
            [options]="strip"
            [arrows]="ownCard() ? 'below' : true"
            [longest]="longest()"
          >
            <ng-template let-product let-index="index">
              @if (ownCard(); as card) {
                <ng-container *ngTemplateOutlet="card; context: { $implicit: product, index }" />
              } @else {
                <app-product-box-one [product]="product" />
              }
            </ng-template>
          </app-product-strip>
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
  /** What makes one card higher than another. */
  readonly words = input((product: ProductRecord) => product.name ?? '');
  protected readonly ownCard = contentChild(TemplateRef);

  protected readonly page = inject(HomePage);
  protected readonly heading = headings[inject(Store).title];
  protected readonly strip = SliderOptions.ProductSliderConfig;
  protected readonly longest = computed(() => longestOf(this.page.recommededProducts() ?? [], this.words()));
}
