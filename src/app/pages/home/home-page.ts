import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { StoredCart } from '../../cart/stored-cart';
import { AppService } from '../../core/requests/app.service';
import { CategoryLoader } from '../../catalogue/category-loader';
import { NewNavbarService } from '../../core/messages/event-buses';
import { Latest } from '../../core/requests/latest';
import { ListingChoice, ListingOpener } from '../../catalogue/listing-opener';
import { MetadataService } from '../../core/navigation/metadata.service';
import { OutletService } from '../../catalogue/outlet';
import { CategoryRecord, ProductRecord, RequestExtras } from '../../core/requests/records';
import { Store } from '../../core/shop/store';
import { totalOf } from '../../core/requests/total';
import { GuestGateService } from '../../customer/guest-gate.service';

interface ProductPage {
  products: ProductRecord[];
  total: number;
}

/** What the home page shows and loads. A list is unset until its reply arrives, and empty when the load fails. */
@Injectable()
export class HomePage {
  private readonly app = inject(AppService);
  private readonly gate = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly outlet = inject(OutletService).outletInEffect();

  recommededProducts?: ProductRecord[];
  newArrival?: ProductRecord[];
  allCategories?: CategoryRecord[];
  /** The products of the newest filtered load, and how many there are in all. */
  products?: ProductRecord[];
  totalLength = 0;
  /** The category chosen last in Palvestro's strip. */
  active?: string;
  /** Palvestro's strip: its vegetables and fruits. */
  allCategoriespalvo: CategoryRecord[] = [];
  /** The featured products of one category of Yestrum. */
  allproducts1?: ProductRecord[];
  /** Salvinth's rows: "Packaging" and "Disposable Cutlery". */
  ProductsbasedonCategory?: ProductRecord[];
  ProductsbasedonCategory1?: ProductRecord[];

  private readonly newestProducts = new Latest();
  private readonly newestOfCategory = new Latest();

  constructor() {
    inject(MetadataService).describe('HOME');
    window.scrollTo(0, 0);
    if (this.store.is('Umbrel')) inject(NewNavbarService).updateAdminFormEvent({ name: 'categoryData' });
    // The start of the app has just handed the cart over.
    if (this.router.navigated) inject(StoredCart).resaveCart();
    this.load(inject(CategoryLoader));
  }

  /** Opens products of a brand or category, or all of them. Some shops send guests to sign in first, and back here. */
  openListing(choice: ListingChoice = {}): void {
    const passes = this.gate.mayPass({ queryParams: { url: this.router.url }, notice: this.store.is('Vindrakol') });
    if (passes) void this.listing.openListing(choice, 'homeTiles');
  }

  /** Palvestro: the products of a category in place of those that show. */
  getFilterByProduct({ name }: CategoryRecord): void {
    this.active = name;
    this.showProducts([name]);
  }

  /** Yestrum: the featured products of a category. */
  getCategory(name: string): void {
    const request = this.newestOfCategory.of(this.loadFiltered([name.toUpperCase()]));
    void this.settle(request, (page) => {
      if (page) this.allproducts1 = page.products.filter((product) => product.is_featured_products === true);
    });
  }

  /** Each section fills when its own reply arrives; a load that fails leaves the others alone. */
  private load(categories: CategoryLoader): void {
    const { GET_FEATURED_PRODUCTS, GET_NEW_ARRIVAL, GET_ALL_PRODUCTS } = this.store.endpoints;
    const list = { find: {}, pagination: true, paginationDetails: { limit: 1, pagesize: 300 }, sorting: true };

    const featured = this.loadProducts(
      GET_FEATURED_PRODUCTS,
      { ...list, sortingDetails: { sortfield: 'name', sortorder: -1 } },
      true,
    );
    void this.settle(featured, (page) => (this.recommededProducts = page?.products ?? []));
    void this.settle(categories.load({ outlet_id: this.outlet, sortfield: 'sort_order' }), (found) =>
      this.showCategories(found ?? []),
    );
    if (!this.store.is('Trelmont')) this.showProducts([], true);
    const arrivals = this.loadProducts(GET_NEW_ARRIVAL, {
      ...list,
      sortingDetails: { sortfield: 'id', sortorder: -1 },
    });
    void this.settle(arrivals, (page) => (this.newArrival = page?.products ?? []));
    if (!this.store.is('Harrowind')) {
      // asked for at every opening, though no section shows the reply
      const extras: RequestExtras = {
        find: {},
        pagination: true,
        paginationDetails: { pagesize: 25 },
        sorting: true,
        sortingDetails: { sortfield: 'name', sortorder: 1 },
        subcategoryfilter: false,
      };
      void this.settle(this.loadProducts(GET_ALL_PRODUCTS, extras, !this.store.is('Yestrum')), () => undefined);
    }
    if (this.store.is('Yestrum')) this.getCategory('Vacuum Forming');
    if (this.store.is('Salvinth')) {
      void this.settle(
        this.loadFiltered(['Disposable Cutlery']),
        (page) => (this.ProductsbasedonCategory1 = page?.products ?? []),
      );
      void this.settle(
        this.loadFiltered(['Packaging']),
        (page) => (this.ProductsbasedonCategory = page?.products ?? []),
      );
    }
  }

  private showCategories(categories: CategoryRecord[]): void {
    this.allCategories = categories.filter((category) => !!category);
    if (!this.store.is('Palvestro')) return;
    this.allCategoriespalvo = this.allCategories.filter(({ name }) => /^(vegetables|fruits)$/i.test(name));
    const [first] = this.allCategoriespalvo;
    if (first) this.showProducts([first.name]);
  }

  /** Only the newest request counts: products never stand under another category's name. */
  private showProducts(categories: string[], withOutlet = false): void {
    void this.settle(this.newestProducts.of(this.loadFiltered(categories, withOutlet)), (page) => {
      if (!page) return;
      this.products = page.products;
      this.totalLength = page.total;
    });
  }

  private loadFiltered(category: string[], withOutlet = false): Promise<ProductPage> {
    const find = {
      brand: [],
      category,
      theme: [],
      finish: [],
      feature: [],
      price: [],
      size: [],
      thickness: [],
      color: [],
      type: [],
      product_material: [],
      last90days: false,
      last30days: false,
      includeoutofstock: false,
    };
    const extras: RequestExtras = {
      find,
      pagination: true,
      paginationDetails: { limit: 0, pagesize: 77 },
      sorting: true,
      sortingDetails: { sortfield: 'name', sortorder: -1 },
      subcategoryfilter: false,
    };
    return this.loadProducts(this.store.endpoints.GET_FILTER_PRODUCTS, extras, withOutlet);
  }

  private async loadProducts(address: string, extras: RequestExtras, withOutlet = false): Promise<ProductPage> {
    const scope = withOutlet ? { outlet_id: this.outlet } : {};
    const body = { domain_name: this.store.identity.DOMAIN_NAME, user_id: null, ...scope, extras };
    const { result } = await this.app.postApiCall<ProductRecord[]>(body, address);
    const products = Array.isArray(result?.data) ? result.data.filter((product) => !!product) : [];
    return { products, total: totalOf(result?.total) };
  }

  /** Hands over nothing when the request fails: the page goes on without that section. */
  private async settle<T>(request: Promise<T>, use: (reply: T | undefined) => unknown): Promise<void> {
    let reply: T | undefined;
    try {
      reply = await request;
    } catch (failure) {
      console.warn('A part of the home page could not be loaded.', failure);
    }
    use(reply);
  }
}
