import { Injectable, computed, inject, signal } from '@angular/core';
import { CardProduct, chooseOn, prepareOrPlain } from '../../cart/variants/card-choice';
import { AppService } from '../../core/requests/app.service';
import { Latest } from '../../core/requests/latest';
import { productShape } from '../../core/records/record-shapes';
import { FacetEntry } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import type { PickedVariant } from '../../showcase/variant-picker.component';
import { listRequest } from './list-request';

const productsIn = (data: unknown) => (Array.isArray(data) ? listOf(productShape)(data) : undefined);

/** The products that the list shows, with their facets and pages. All loads form one series: only the newest counts. */
@Injectable()
export class ListedProducts {
  private readonly services = inject(ServiceRequests);
  private readonly loads = new Latest();
  /** The other shops have menu rows, which show everything at once and have the pager all the same. */
  private readonly onCards = inject(Store).is('Gorvella', 'Zorvik', 'Ostrevy');

  readonly countPerPage = 24;
  readonly products = signal<readonly CardProduct[]>([]);
  readonly productList = computed(() => this.products().filter(({ product_type }) => product_type !== 'Variation'));
  readonly totalProductLength = computed(() => this.productList().length);
  /** What the service has counted; unset until a reply has come. */
  readonly totalLength = signal<number | undefined>(undefined);
  readonly material = signal<readonly FacetEntry[]>([]);
  readonly weight = signal<readonly FacetEntry[]>([]);
  readonly loading = signal(false);
  readonly failed = signal(false);
  /** The products that the menu rows count as in the cart. */
  readonly cartData = signal<readonly number[] | undefined>(inject(AppService).productIdinCart());

  readonly currentPageInPagination = signal(1);
  readonly pagedLength = computed(() => (this.onCards ? this.totalProductLength() : (this.totalLength() ?? 0)));
  readonly cards = computed(() => {
    const end = this.currentPageInPagination() * this.countPerPage;
    return this.productList().slice(end - this.countPerPage, end);
  });

  /** A failure, or a reply without products, leaves what is shown. */
  async load(
    endpoint: 'GET_FILTER_PRODUCTS' | 'GET_SEARCH_RESULT',
    choice: Record<string, unknown>,
    page: number,
    most: number,
  ): Promise<void> {
    this.expectOthers();
    const answer = await this.services.ask(endpoint, listRequest(choice, most), {
      read: productsIn,
      accept: 'lenient',
      onFailure: 'log',
      latest: this.loads,
    });
    if (!answer) return;
    if (!answer.ok || !answer.data) return this.giveUp();
    const sold = answer.data.filter(({ variant, product_type }) => variant || product_type === 'Simple');
    const facets = answer.filters.length >= 12 ? answer.filters : [];
    this.products.set(sold.map(prepareOrPlain));
    this.material.set(facets.at(10)?.['product_material'] ?? []);
    this.weight.set(facets.at(11)?.['weight'] ?? []);
    this.totalLength.set(answer.total);
    const lastPage = Math.ceil(this.pagedLength() / this.countPerPage) || 1;
    this.currentPageInPagination.set(Math.min(page, lastPage));
    this.loading.set(false);
  }

  /** Pending loads no longer count. */
  expectOthers(): void {
    this.loads.void();
    this.loading.set(true);
    this.failed.set(false);
  }

  giveUp(): void {
    this.loading.set(false);
    this.failed.set(true);
  }

  showPrice([option, , id]: PickedVariant): void {
    this.products.update((cards) => chooseOn(cards, id, option));
  }
}
