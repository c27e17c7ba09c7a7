/*
 * Loads the featured products up to two ways and offers one filtered list. `load` runs once, on
 * the page's first `asked`, for the outlet in effect; `reload` runs in some shops each time the
 * detail record has loaded, without an outlet. Each stores its list in its own signal, and
 * `recommededProducts` prefers the reloaded one, whichever reply came last.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { take } from 'rxjs';
import { OutletService } from '../../../catalogue/outlet';
import { sortedBy } from '../../../catalogue/sorted-by';
import { Latest } from '../../../core/requests/latest';
import { productShape } from '../../../core/records/record-shapes';
import { ProductRecord } from '../../../core/records/records';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { listOf } from '../../../core/records/shapes';
import { Store } from '../../../core/shop/store';
import { ProductDetailsPage } from './product-details-page';

const request = sortedBy('id');

/**
 * The reply options that both requests share; `reload` adds `latest` to them.
 */
const asking = { read: listOf(productShape), accept: 'lenient', onFailure: 'log' } as const;

/** The shop's featured products, which some shops show as related to the open one. */
@Injectable()
export class FeaturedProducts {
  private readonly outlet = inject(OutletService);
  private readonly page = inject(ProductDetailsPage);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  private readonly reloads = new Latest();
  private readonly atOpening = signal<readonly ProductRecord[]>([]);
  /**
   * Undefined means that no reload has succeeded yet. An empty list is a result and hides the
   * opening list.
   */
  private readonly reloaded = signal<readonly ProductRecord[] | undefined>(undefined);

  /** Whether a reply has come, with products or without. */
  readonly answered = signal(false);

  /**
   * The open product is recognised by its name, not its id, so another record with the same name
   * is left out too. Until the detail record is in, nothing is left out for that reason.
   */
  readonly recommededProducts = computed(() => {
    const open = this.page.newProductDetails();
    return (this.reloaded() ?? this.atOpening())
      .filter(({ name }) => !open || name !== open.name)
      .filter(({ product_type }) => product_type !== 'Variation' || !this.store.is('Hestimor'));
  });

  constructor() {
    // A shop named here and not below, such as Salvinth, never asks, and its `answered` stays
    // false.
    if (!this.store.is('Salvinth', 'SorrelbyStore')) this.page.asked.pipe(take(1)).subscribe(() => void this.load());
    if (this.store.is('Pelvandy', 'Wendalis', 'SorrelbyStore', 'Harrowind', 'Hestimor'))
      this.page.detailLoaded.subscribe(() => void this.reload());
  }

  private async load(): Promise<void> {
    const ofOutlet = { ...request, outlet_id: this.outlet.outletInEffect() };
    // Needs no `latest`, since `take(1)` lets this run once.
    const answer = await this.services.ask('GET_FEATURED_PRODUCTS', ofOutlet, asking);
    this.answered.set(true);
    // Ostrevy shows none of them, although it sends the request
    if (answer.ok && !this.store.is('Ostrevy')) this.atOpening.set(answer.data);
  }

  private async reload(): Promise<void> {
    const answer = await this.services.ask('GET_FEATURED_PRODUCTS', request, { ...asking, latest: this.reloads });
    // An overtaken reload gives no answer and leaves everything to the newer one. A failed reload
    // counts as answered but keeps the list that was there.
    if (answer) this.answered.set(true);
    if (answer?.ok) this.reloaded.set(answer.data);
  }
}
