import { Injectable, WritableSignal, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { StoredCart } from '../../cart/stored-cart';
import { CategoryLoader } from '../../catalogue/category-loader';
import { NewNavbarService } from '../../core/messages/event-buses';
import { Latest } from '../../core/requests/latest';
import { ListingChoice, ListingOpener } from '../../catalogue/listing-opener';
import { MetadataService } from '../../core/navigation/metadata.service';
import { OutletService } from '../../catalogue/outlet';
import { sortedBy } from '../../catalogue/sorted-by';
import { CategoryRecord, ProductRecord } from '../../core/records/records';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { productShape } from '../../core/records/record-shapes';
import { ServiceRequest, ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { catalogue, filtered } from './home-requests';

type Products = readonly ProductRecord[];

/** A load that fails costs its own section, and nothing else. */
const asking = { read: listOf(productShape), accept: 'lenient', onFailure: 'log' } as const;

/** What the home page shows and loads. A list is unset until its reply arrives, and empty when the load fails. */
@Injectable()
export class HomePage {
  private readonly categories = inject(CategoryLoader);
  private readonly gate = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);
  private readonly outlet = inject(OutletService).outletInEffect();

  readonly recommededProducts = signal<Products | undefined>(undefined);
  readonly newArrival = signal<Products | undefined>(undefined);
  readonly allCategories = signal<readonly CategoryRecord[] | undefined>(undefined);
  /** The products of the newest filtered load, and how many there are in all. */
  readonly products = signal<Products | undefined>(undefined);
  readonly totalLength = signal(0);
  /** Until a filtered load has ended, well or not. */
  readonly productsAwaited = signal(true);
  /** The category chosen last in Palvestro's strip. */
  readonly active = signal<string | undefined>(undefined);
  /** Palvestro's strip: its vegetables and fruits. */
  readonly allCategoriespalvo = computed(
    () => this.allCategories()?.filter(({ name }) => /^(vegetables|fruits)$/i.test(name)) ?? [],
  );
  /** The featured products of one category of Yestrum. */
  readonly allproducts1 = signal<Products | undefined>(undefined);
  /** Salvinth's rows: "Packaging" and "Disposable Cutlery". */
  readonly ProductsbasedonCategory = signal<Products | undefined>(undefined);
  readonly ProductsbasedonCategory1 = signal<Products | undefined>(undefined);

  private readonly newestProducts = new Latest();
  private readonly newestOfCategory = new Latest();

  constructor() {
    inject(MetadataService).describe('HOME');
    window.scrollTo(0, 0);
    if (this.store.is('Umbrel')) inject(NewNavbarService).updateAdminFormEvent({ name: 'categoryData' });
    // The start of the app has just handed the cart over.
    if (this.router.navigated) inject(StoredCart).resaveCart();
    this.load();
  }

  /** Opens products of a brand or category, or all of them. Some shops send guests to sign in first, and back here. */
  openListing(choice: ListingChoice = {}): void {
    const passes = this.gate.mayPass({ queryParams: { url: this.router.url }, notice: this.store.is('Vindrakol') });
    if (passes) void this.listing.openListing(choice, 'homeTiles');
  }

  /** Palvestro: the products of a category in place of those that show. */
  getFilterByProduct({ name }: CategoryRecord): void {
    this.active.set(name);
    void this.showProducts(filtered([name]));
  }

  /** Yestrum: the featured products of a category. */
  async getCategory(name: string): Promise<void> {
    const request = filtered([name.toUpperCase()]);
    const answer = await this.services.ask('GET_FILTER_PRODUCTS', request, {
      ...asking,
      latest: this.newestOfCategory,
    });
    if (answer?.ok) this.allproducts1.set(answer.data.filter((product) => product.is_featured_products));
    else if (answer) this.allproducts1.update((shown) => shown ?? []);
  }

  /** Each section fills when its own reply arrives. */
  private load(): void {
    const outlet = { outlet_id: this.outlet };
    void this.fill(this.recommededProducts, 'GET_FEATURED_PRODUCTS', { ...sortedBy('name'), ...outlet });
    void this.loadCategories();
    if (!this.store.is('Trelmont')) void this.showProducts({ ...filtered([]), ...outlet });
    void this.fill(this.newArrival, 'GET_NEW_ARRIVAL', sortedBy('id'));
    // Asked for at every opening, though no section shows the reply.
    if (!this.store.is('Harrowind'))
      void this.services.ask('GET_ALL_PRODUCTS', this.store.is('Yestrum') ? catalogue : { ...catalogue, ...outlet }, {
        ...asking,
        read: undefined,
      });
    if (this.store.is('Yestrum')) void this.getCategory('Vacuum Forming');
    if (this.store.is('Salvinth')) {
      void this.fill(this.ProductsbasedonCategory1, 'GET_FILTER_PRODUCTS', filtered(['Disposable Cutlery']));
      void this.fill(this.ProductsbasedonCategory, 'GET_FILTER_PRODUCTS', filtered(['Packaging']));
    }
  }

  private async fill(
    list: WritableSignal<Products | undefined>,
    endpoint: EndpointKey,
    request: ServiceRequest,
  ): Promise<void> {
    const answer = await this.services.ask(endpoint, request, asking);
    list.set(answer.ok ? answer.data : []);
  }

  private async loadCategories(): Promise<void> {
    try {
      this.allCategories.set(await this.categories.load({ outlet_id: this.outlet, sortfield: 'sort_order' }));
    } catch (failure) {
      console.warn('The home page goes without its categories.', failure);
      this.allCategories.set([]);
    }
    const first = this.allCategoriespalvo().at(0);
    if (first && this.store.is('Palvestro')) await this.showProducts(filtered([first.name]));
  }

  /** Only the newest request counts: products never stand under another category's name. */
  private async showProducts(request: ServiceRequest): Promise<void> {
    const answer = await this.services.ask('GET_FILTER_PRODUCTS', request, { ...asking, latest: this.newestProducts });
    if (answer) this.productsAwaited.set(false);
    if (!answer?.ok) return;
    this.products.set(answer.data);
    this.totalLength.set(answer.total);
  }
}
