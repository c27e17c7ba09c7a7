import { Injectable, inject } from '@angular/core';
import { ProductRecord } from '../../../../core/requests/records';
import { Store } from '../../../../core/shop/store';
import { EnquiryReturn } from '../../../../customer/enquiry-return';
import { Enquiry } from '../../../../customer-forms/enquiry/enquiry-form';
import { EnquiryOpener } from '../../../../customer-forms/enquiry/enquiry-opener';
import { perProduct } from '../../state/per-product';
import { ProductDetailsPage } from '../../state/product-details-page';
import { enquiryRules } from './enquiry-rules';

/** The enquiry that the customer is writing about the product. */
@Injectable()
export class ProductEnquiry {
  private readonly opener = inject(EnquiryOpener);
  private readonly store = inject(Store);

  readonly open = perProduct<Enquiry | undefined>(undefined);

  constructor() {
    const back = inject(EnquiryReturn);
    // Tovrin's application opens by its button alone
    inject(ProductDetailsPage).basicLoaded.subscribe((product) => {
      if (back.take()) this.submitEnquiry(product, this.ruleOf('Dunmerrow', 'Yestrum'));
    });
  }

  submitEnquiry(product: ProductRecord, rule = this.ruleOf('Dunmerrow', 'Yestrum', 'Tovrin')): void {
    this.open.set(this.opener.about(product, rule));
  }

  private ruleOf(...shops: Exclude<keyof typeof enquiryRules, 'generic'>[]) {
    return enquiryRules[shops.find((shop) => this.store.is(shop)) ?? 'generic'];
  }
}
