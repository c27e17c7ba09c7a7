import { Injectable, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { CardProduct, chooseOn, prepareOrPlain } from '../../cart/variants/card-choice';
import { CartNewService } from '../../cart/cart-new.service';
import { StoredCart } from '../../cart/stored-cart';
import { CategoryLoader, fromZToA } from '../../catalogue/category-loader';
import { filledToFour } from '../../catalogue/filled-to-four';
import { sortedBy } from '../../catalogue/sorted-by';
import { openPage } from '../../core/navigation/open-page';
import { contentRequest } from '../../core/requests/content-request';
import { productShape } from '../../core/records/record-shapes';
import { CategoryRecord } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { HomeTexts } from '../../core/shop/shop-texts';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import type { PickedVariant } from '../../showcase/variant-picker.component';

/** What the food shops' home page loads. A list is unset until its reply arrives, and empty when the load fails. */
@Injectable()
export class FoodHomePage {
  private readonly categories = inject(CategoryLoader);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  readonly products = signal<readonly CardProduct[] | undefined>(undefined);
  readonly allCategories = signal<readonly CategoryRecord[] | undefined>(undefined);
  readonly reviews = signal<NonNullable<HomeTexts['reviews']>>([]);
  /** The products that the dishes' cards count as in the cart: none until one of them adds something. */
  readonly cartData = signal<readonly number[] | undefined>([]);

  constructor() {
    openPage({ metadata: 'HOME', clearSearchTerm: true });
    // The start of the app has just handed the cart over.
    if (inject(Router).navigated) inject(StoredCart).resaveCart();
    // Only where there is none: what another tab has stored, even unreadable, stays.
    if (this.store.has('packageCart') && !inject(LocalService).text('cart')) inject(CartNewService).updateToCart([]);
    void this.loadCategories();
    void this.loadReviews();
    void this.loadFeatured();
  }

  showPrice([option, , id]: PickedVariant): void {
    this.products.update((cards) => cards && chooseOn(cards, id, option));
  }

  private async loadFeatured(): Promise<void> {
    const answer = await this.services.ask('GET_FEATURED_PRODUCTS', sortedBy('id'), {
      read: listOf(productShape),
      accept: 'lenient',
      onFailure: 'log',
    });
    const featured = answer.ok ? answer.data.filter(({ product_type }) => product_type !== 'Variation') : [];
    this.products.set(filledToFour(featured.map(prepareOrPlain)));
  }

  private async loadCategories(): Promise<void> {
    try {
      const categories = await this.categories.load();
      this.allCategories.set(this.store.is('Ostrevy') ? fromZToA(categories) : categories);
    } catch (failure) {
      console.warn('The home page goes without its categories.', failure);
      this.allCategories.set([]);
    }
  }

  /** The one shop that shows reviews shows those of its settings, whatever the reply holds. */
  private async loadReviews(): Promise<void> {
    const answer = await this.services.ask('GETALLREVIEW', contentRequest, { onFailure: 'session' });
    if (answer.ok || answer.failure.refusal) this.reviews.set(this.store.texts('home', { reviews: [] }).reviews);
  }
}
