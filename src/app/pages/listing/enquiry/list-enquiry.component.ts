import { ChangeDetectionStrategy, Component, OnDestroy, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { EnquiryDialogComponent } from '../../../customer-forms/enquiry/enquiry-dialog.component';
import { ListEnquiry } from './list-enquiry';

/** The dialog of every shop whose cards take enquiries. What is written in it ends with the page. */
@Component({
  selector: 'app-list-enquiry',
  imports: [EnquiryDialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-enquiry-dialog [closeOnBack]="closeOnBack" [(enquiry)]="enquiry.open" />',
  // takes no cell of the page's grid
  styles: ':host { position: absolute; }',
})
export class ListEnquiryComponent implements OnDestroy {
  protected readonly enquiry = inject(ListEnquiry);
  protected readonly closeOnBack = inject(Store).is('Kestrune');

  ngOnDestroy(): void {
    this.enquiry.open.set(undefined);
  }
}
