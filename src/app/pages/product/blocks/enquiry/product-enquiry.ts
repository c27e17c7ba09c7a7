import { Injectable, computed, inject } from '@angular/core';
import { goesIntoCart, isOnEnquiry } from '../../../../cart/goes-into-cart';
import { ProductRecord } from '../../../../core/requests/records';
import { Store } from '../../../../core/shop/store';
import { EnquiryReturn } from '../../../../customer/enquiry-return';
import { perProduct } from '../../state/per-product';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import type { enquiryRules } from './enquiry-rules';

interface Wish {
  readonly product: ProductRecord;
  readonly rule: keyof typeof enquiryRules;
}

/** What the customer wants to ask about the product. `ProductEnquiryComponent` has the form for it, and comes later. */
@Injectable()
export class ProductEnquiry {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);
  private readonly store = inject(Store);

  /** The latest press or return, also after its dialog has closed. */
  readonly wish = perProduct<Wish | undefined>(undefined);

  /** What the button says, for goods that are asked about instead of bought. */
  readonly words = computed(() => {
    const product = this.page.newProductDetails();
    if (!product) return undefined;
    if (this.store.is('Tovrin')) return 'APPLY NOW';
    if (!this.store.is('Kestrune')) return isOnEnquiry(product, this.store) ? 'Submit Enquiry' : undefined;
    const priced = [product, this.choice.sizeVariable() ?? product].every((each) => goesIntoCart(each, this.store));
    return priced ? undefined : 'Enquiry';
  });

  constructor() {
    const back = inject(EnquiryReturn);
    // Tovrin's application opens by its button alone
    this.page.basicLoaded.subscribe((product) => {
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
