import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { companyShape } from '../../../catalogue/member';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { MemberCardComponent } from '../../../showcase/cards/member-card.component';
import { ProductBoxOneComponent } from '../../../showcase/cards/product-box-one.component';
import { ProductStripComponent } from '../../../showcase/product-strip.component';
import { longestOf } from '../../../ui/carousel/drawn-slides';
import { SliderOptions } from '../../../ui/carousel/slider-options';
import { MissingPartComponent } from '../../../ui/missing-part.component';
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
  imports: [MemberCardComponent, MissingPartComponent, ProductBoxOneComponent, ProductStripComponent],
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
          @if (members) {
            <!-- the cards of two directories, which no other shop has to download -->
            @defer (on immediate) {
              <app-product-strip
                label="Featured products"
                arrows="below"
                [products]="products"
                [options]="strip"
                [longest]="longest()"
              >
                <ng-template let-member let-index="index">
                  <app-member-card [product]="member" [index]="index" />
                </ng-template>
              </app-product-strip>
            } @placeholder {
              <div class="waiting"></div>
            } @error {
              <app-missing-part>The companies could not be loaded.</app-missing-part>
            }
          } @else {
            <app-product-strip
              label="Featured products"
              [arrows]="true"
              [products]="products"
              [options]="strip"
              [longest]="longest()"
            >
              <ng-template let-product><app-product-box-one [product]="product" /></ng-template>
            </app-product-strip>
          }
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
  protected readonly longest = computed(() =>
    longestOf(this.page.recommededProducts() ?? [], (goods) =>
      this.members ? (JSON.stringify(companyShape(goods)) ?? '') : (goods.name ?? ''),
    ),
  );
}
