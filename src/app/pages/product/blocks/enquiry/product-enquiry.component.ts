import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { EnquiryDialogComponent } from '../../../../customer-forms/enquiry/enquiry-dialog.component';
import { ProductEnquiry } from './product-enquiry';

/** Every shop has it, with or without a button: the way back from signing in opens it too. */
@Component({
  selector: 'app-product-enquiry',
  imports: [EnquiryDialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-enquiry-dialog closeOnBack markedAtFirst [(enquiry)]="enquiry.open" />',
})
export class ProductEnquiryComponent {
  protected readonly enquiry = inject(ProductEnquiry);
}
