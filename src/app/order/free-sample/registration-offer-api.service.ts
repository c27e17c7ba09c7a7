import { Injectable, inject, signal } from '@angular/core';
import { OutletLoader, OutletRecord } from '../../catalogue/outlet-loader';
import { productById } from '../../catalogue/product-by-id';
import { AppService } from '../../core/requests/app.service';
import { Latest } from '../../core/requests/latest';
import { productShape } from '../../core/records/record-shapes';
import { ProductRecord } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, firstOf, flag, listOf, number, text } from '../../core/records/shapes';
import type { CustomerAddressRecord } from '../../customer/addresses/customer-address';
import { RegistrationOfferInitiationService } from './registration-offer-initiation.service';

/** A shop's free sample for new customers. */
export interface RegistrationOfferRecord {
  readonly available: boolean;
  /** Whether it is open to individual customers. The misspelling is kept throughout. */
  readonly inidividual: boolean;
  readonly business: boolean;
  readonly product_ids: readonly number[];
}

const noOffer: RegistrationOfferRecord = { available: false, inidividual: false, business: false, product_ids: [] };

const promotionShape = fields({
  has_usage_limit: flag,
  customertype: listOf(text),
  new_registration_discount: fields({
    choose_free_product: fields({ select_free_product: listOf(fields({ id: number }, 'id')) }),
  }),
});

function offerOf(promotion: Read<typeof promotionShape> = {}): RegistrationOfferRecord {
  const types = (promotion.customertype ?? []).map((type) => type.toUpperCase());
  const products = promotion.new_registration_discount?.choose_free_product?.select_free_product ?? [];
  return {
    available: !!promotion.has_usage_limit,
    inidividual: types.includes('INDIVIDUAL CUSTOMER'),
    business: types.includes('BUSINESS CUSTOMER'),
    product_ids: products.map(({ id }) => id),
  };
}

/** The offer, its products and their address. Every registration loads this file, so prices are computed elsewhere. */
@Injectable({ providedIn: 'root' })
export class RegistrationOfferApiService {
  private readonly app = inject(AppService);
  private readonly initiation = inject(RegistrationOfferInitiationService);
  private readonly outlets = inject(OutletLoader);
  private readonly services = inject(ServiceRequests);

  private readonly reads = new Latest();
  private products: Promise<readonly ProductRecord[]> = Promise.resolve([]);

  /** An offer without products is none: there would be nothing to order. */
  readonly registrationOffer = signal(noOffer);
  readonly selectedAddress = signal<CustomerAddressRecord | undefined>(undefined);

  /** Does not wait for the products. A failure counts as no offer. */
  async getRegistrationOffer(): Promise<void> {
    const asking = { read: firstOf(promotionShape), onFailure: 'log', latest: this.reads } as const;
    const answer = await this.services.ask('REGISTRATION_OFFER', {}, asking);
    if (!answer) return;
    const offer = offerOf(answer.ok ? answer.data : undefined);
    this.registrationOffer.set(offer.product_ids.length ? offer : noOffer);
    this.products = this.getProductDetails(offer.product_ids);
  }

  /** Those of the latest read that could be loaded, once all have ended. If none could, they are asked for again. */
  async productDetails(): Promise<readonly ProductRecord[]> {
    if (!(await this.products).length) this.products = this.getProductDetails(this.registrationOffer().product_ids);
    return this.products;
  }

  /** The customer's outlet, else the shop's first; nothing when it cannot be read. */
  async getOutletDetails(): Promise<OutletRecord | undefined> {
    const id = Number(this.app.outletId());
    return (await this.outlets.load(id ? { id } : {}).catch(() => [])).at(0);
  }

  /** Forgets the address and the order prepared for it; the offer remains. */
  clearFreeSample(): void {
    this.selectedAddress.set(undefined);
    this.initiation.clearOrderObj();
  }

  clearOnChange(): void {
    this.clearFreeSample();
    this.reads.void();
    this.registrationOffer.set(noOffer);
    this.products = Promise.resolve([]);
  }

  private async getProductDetails(ids: readonly number[]): Promise<ProductRecord[]> {
    const asking = { read: firstOf(productShape), onFailure: 'log' } as const;
    const answers = await Promise.all(ids.map((id) => this.services.ask('PRODUCT_DETAILS', productById(id), asking)));
    return answers.flatMap((answer) => (answer.ok && answer.data ? [answer.data] : []));
  }
}
