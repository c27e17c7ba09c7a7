import { Injectable, inject } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { EnquiryReturn } from '../../../../customer/enquiries/enquiry-return';
import { perProduct } from '../../state/per-product';
import { ProductDetailsPage } from '../../state/product-details-page';
import type { enquiryRules } from './enquiry-rules';

interface Wish {
  readonly product: ProductRecord;
  readonly rule: keyof typeof enquiryRules;
}

/** What the customer wants to ask about the product. The form for it is `ProductEnquiryComponent`. */
@Injectable()
export class ProductEnquiry {
  private readonly store = inject(Store);

  /** The latest one, also after its form has closed. */
  readonly wish = perProduct<Wish | undefined>(undefined);

  constructor() {
    const back = inject(EnquiryReturn);
    // Tovrin's application opens by its button alone
    inject(ProductDetailsPage).basicLoaded.subscribe((product) => {
      if (back.take()) this.submitEnquiry(product, this.ruleOf('Dunmerrow', 'Yestrum'));
    });
  }

  submitEnquiry(product: ProductRecord, rule = this.ruleOf('Dunmerrow', 'Yestrum', 'Tovrin')): void {
    this.wish.set({ product, rule });
  }

  private ruleOf(...shops: Exclude<Wish['rule'], 'generic'>[]): Wish['rule'] {
    return shops.find((shop) => this.store.is(shop)) ?? 'generic';
  }
}
