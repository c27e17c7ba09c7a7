/*
 * Turns a `wish` into an open enquiry: an effect watches the signal, builds the enquiry by the
 * shop's rule and puts it into `open`. The dialog is bound to `open` both ways, so it can also
 * write there.
 */
import { ChangeDetectionStrategy, Component, effect, inject, signal, untracked } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { EnquiryDialogComponent } from '../../../customer-forms/enquiry/enquiry-dialog.component';
import { Enquiry } from '../../../customer-forms/enquiry/enquiry-form';
import { EnquiryOpener } from '../../../customer-forms/enquiry/enquiry-opener';
import { ListEnquiry } from './list-enquiry';
import { listEnquiryRule } from './list-enquiry-rules';

/** The enquiry that the customer is writing about a listed product. */
@Component({
  selector: 'app-list-enquiry-dialog',
  imports: [EnquiryDialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-enquiry-dialog [closeOnBack]="closeOnBack" [(enquiry)]="open" />',
})
export class ListEnquiryDialogComponent {
  private readonly store = inject(Store);
  protected readonly closeOnBack = this.store.is('Kestrune');
  protected readonly open = signal<Enquiry | undefined>(undefined);

  constructor() {
    const opener = inject(EnquiryOpener);
    const { wish } = inject(ListEnquiry);
    effect(() => {
      const asked = wish();
      // Without `untracked`, signals read while the enquiry is built would become triggers too,
      // and their changes could replace a form already being filled in. An empty wish leaves the
      // dialog as it is.
      if (asked) untracked(() => this.open.set(opener.about(asked.product, listEnquiryRule(this.store.title))));
    });
  }
}
