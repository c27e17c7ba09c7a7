/*
 * Turns each wish from ProductEnquiry into an enquiry and shows it in a dialog. The dialog is
 * bound both ways to `open`, so it can also change or clear what is held here.
 */
import { ChangeDetectionStrategy, Component, effect, inject, untracked } from '@angular/core';
import { EnquiryDialogComponent } from '../../../../customer-forms/enquiry/enquiry-dialog.component';
import { Enquiry } from '../../../../customer-forms/enquiry/enquiry-form';
import { EnquiryOpener } from '../../../../customer-forms/enquiry/enquiry-opener';
import { perProduct } from '../../state/per-product';
import { enquiryRules } from './enquiry-rules';
import { ProductEnquiry } from './product-enquiry';

/** The enquiry that the customer is writing about the product. */
@Component({
  selector: 'app-product-enquiry',
  imports: [EnquiryDialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-enquiry-dialog closeOnBack markedAtFirst [(enquiry)]="open" />',
})
export class ProductEnquiryComponent {
  protected readonly open = perProduct<Enquiry | undefined>(undefined);

  constructor() {
    const opener = inject(EnquiryOpener);
    const { wish } = inject(ProductEnquiry);
    effect(() => {
      const asked = wish();
      // `about` may read signals of its own; untracked, they cannot run the effect again and
      // replace a half-written enquiry. It gives undefined for a guest at some shops, and then no
      // dialog opens.
      if (asked) untracked(() => this.open.set(opener.about(asked.product, enquiryRules[asked.rule])));
    });
  }
}
