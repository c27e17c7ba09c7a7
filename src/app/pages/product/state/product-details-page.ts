import { DestroyRef, Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { Subject, auditTime, combineLatest, asapScheduler } from 'rxjs';
import { StoredCart } from '../../../cart/stored-cart';
import { withPicksOf } from '../../../cart/variants/variant-choice';
import { OutletService } from '../../../catalogue/outlet';
import { productById } from '../../../catalogue/product-by-id';
import { LoaderService } from '../../../core/messages/loader.service';
import { handedOver } from '../../../core/navigation/handed-over';
import { MetadataService } from '../../../core/navigation/metadata.service';
import { FailureService } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { productShape } from '../../../core/records/record-shapes';
import { ProductRecord } from '../../../core/records/records';
import { Answer, ServiceRequest, ServiceRequests } from '../../../core/requests/service-requests';
import { firstOf } from '../../../core/records/shapes';
import { Store } from '../../../core/shop/store';
import { EnquiryReturn } from '../../../customer/enquiries/enquiry-return';

/** Nothing when a newer load has followed. */
type Loaded = Answer<ProductRecord | undefined> | undefined;

const noProduct: Loaded = { ok: true, data: undefined, message: '', total: 0, filters: [] };

/** Which product the URL names, and its two records. The page's other controllers build on it. */
@Injectable()
export class ProductDetailsPage {
  private readonly failures = inject(FailureService);
  private readonly loader = inject(LoaderService);
  private readonly metadata = inject(MetadataService);
  private readonly outlet = inject(OutletService);
  private readonly route = inject(ActivatedRoute);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  private readonly basicLoads = new Latest();
  private readonly detailLoads = new Latest();
  private readonly basicRecord = signal<ProductRecord | undefined>(undefined);
  private readonly detailRecord = signal<ProductRecord | undefined>(undefined);
  private readonly url = signal(this.readUrl());
  /** The id of the URL under which the shown records were asked for. */
  private shownFor?: string;

  /** The product of the URL. While another product loads, the records are still those of the former one. */
  readonly id = computed(() => this.url().id);
  /** The variant to preselect. */
  readonly cid = computed(() => this.url().cid);
  /** The category for the breadcrumb, from the URL. */
  readonly bcrumbs_category = computed(() => this.url().category);
  /** The customer has come back from signing in to send an enquiry. */
  readonly customerLogin = inject(EnquiryReturn).expected;
  /** The customer comes from the edit button of a personalised cart line. */
  readonly checkoutRedirectFlag = this.store.is('Yarrowin') && handedOver()['checkoutRedirect'] === true;

  /** The outlet's record of the product, with the customer's picks; a reload of the same product keeps them. */
  readonly product = linkedSignal<ProductRecord | undefined, ProductRecord | undefined>({
    source: this.basicRecord,
    computation: (fresh, old) => (fresh && old?.value?.id === fresh.id ? withPicksOf(fresh, old.value) : fresh),
  });
  /** The record that most blocks show and that goes into the cart. */
  readonly newProductDetails = this.detailRecord.asReadonly();
  /** The id of the shown product. State that belongs to one product is made by `perProduct`. */
  readonly newId = computed(() => (this.detailRecord() ?? this.basicRecord())?.id);
  /** The product whose pictures the customer wants to edit. It is set by that press alone, not by Back or a reload. */
  readonly toEdit = signal(this.checkoutRedirectFlag ? this.id() : undefined);
  /** Why there is no product to show. */
  readonly trouble = signal<'unknown' | 'failed' | undefined>(undefined);

  /** Both requests for a product have been sent. */
  readonly asked = new Subject<void>();
  readonly basicLoaded = new Subject<ProductRecord>();
  readonly detailLoaded = new Subject<ProductRecord>();
  /** Both loads have ended and brought the detail record. `product` is missing only where the outlet has no such product. */
  readonly bothLoaded = new Subject<ProductRecord>();

  constructor() {
    this.metadata.describe('PRODUCT_DETAILS');
    inject(StoredCart).resaveCart();
    // one navigation may change path and query; the wait also lets the other controllers subscribe first
    combineLatest([this.route.params, this.route.queryParams])
      .pipe(auditTime(0, asapScheduler), takeUntilDestroyed())
      .subscribe(() => void this.load());
    inject(DestroyRef).onDestroy(() => {
      this.basicLoads.void();
      this.detailLoads.void();
    });
  }

  /** Loads the product of the URL. */
  async load(): Promise<void> {
    const url = this.readUrl();
    // to the router another product is the same page
    if (url.id !== this.id()) this.loader.uncover();
    this.url.set(url);
    this.trouble.set(undefined);
    const loads = Promise.all([this.getProductDetails(url.id), this.getProductDetailsById(url.id)]);
    this.asked.next();
    const [basic, detail] = await loads;
    if (!basic || !detail) return;
    if (detail.ok && detail.data) {
      // it replaces the outlet's record in everything but the outlet's own stock
      if (!basic.ok && !this.basicRecord()) this.takeBasicRecord(detail.data);
      this.bothLoaded.next(detail.data);
      if (!basic.ok) await this.failures.show(basic.failure);
    } else if (this.detailRecord() && url.id === this.shownFor) {
      await this.failures.show(detail.ok ? undefined : detail.failure);
    } else {
      // the former product goes too: its card for this URL would open nothing, because the router skips an open URL
      this.turnTo(url.id);
      this.trouble.set(detail.ok || detail.failure.status === 404 ? 'unknown' : 'failed');
    }
  }

  private async getProductDetails(id: string | undefined): Promise<Loaded> {
    const request = { ...productById(Number(id), 'sort_order'), outlet_id: this.outlet.outletInEffect() };
    const answer = await this.ask(request, this.basicLoads);
    if (answer?.ok && answer.data) {
      this.turnTo(id);
      this.takeBasicRecord(answer.data);
    }
    return answer;
  }

  private takeBasicRecord(product: ProductRecord): void {
    this.basicRecord.set(product);
    this.basicLoaded.next(product);
  }

  private async getProductDetailsById(id: string | undefined): Promise<Loaded> {
    const answer = await (id
      ? this.ask(productById(Number(id)), this.detailLoads)
      : this.detailLoads.of(Promise.resolve(noProduct)));
    if (answer?.ok && answer.data) {
      this.turnTo(id);
      this.detailRecord.set(answer.data);
      this.describe(answer.data);
      this.detailLoaded.next(answer.data);
    }
    return answer;
  }

  private ask(request: ServiceRequest, latest: Latest): Promise<Loaded> {
    return this.services.ask('PRODUCT_DETAILS', request, { read: firstOf(productShape), onFailure: 'log', latest });
  }

  /** The first record of another product replaces both old ones: the page never mixes two products. */
  private turnTo(id: string | undefined): void {
    if (id === this.shownFor) return;
    this.shownFor = id;
    this.basicRecord.set(undefined);
    this.detailRecord.set(undefined);
  }

  private describe({ description = {} }: ProductRecord): void {
    const { meta_title, meta_description = '', meta_keywords = '' } = description;
    if (meta_title && !this.store.is('Pelvandy'))
      this.metadata.configureMetadata(meta_description, meta_keywords, meta_title);
    else this.metadata.describe('PRODUCT_DETAILS');
  }

  private readUrl() {
    const { paramMap: path, queryParamMap: query } = this.route.snapshot;
    return {
      id: path.get('id') ?? (this.store.is('Marvolt Cosmetics') ? query.get('id') : null) ?? undefined,
      cid: Number(path.get('cid')) || undefined,
      category: query.get('url') ?? undefined,
    };
  }
}
