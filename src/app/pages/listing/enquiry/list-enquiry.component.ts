import { ChangeDetectionStrategy, Component, OnDestroy, inject } from '@angular/core';
import { MissingDialogComponent } from '../../../ui/dialog/missing-dialog.component';
import { ListEnquiry } from './list-enquiry';
import { ListEnquiryDialogComponent } from './list-enquiry-dialog.component';

/** The dialog of every shop whose cards take enquiries. What is written in it ends with the page. */
@Component({
  selector: 'app-list-enquiry',
  imports: [ListEnquiryDialogComponent, MissingDialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <!-- the first screen does not wait for the forms -->
    @defer (when enquiry.wish(); prefetch on idle) {
      <app-list-enquiry-dialog />
    } @error {
      <app-missing-dialog what="The form" [wanted]="!!enquiry.wish()" (told)="enquiry.wish.set(undefined)" />
    }
  `,
  // takes no cell of the page's grid
  styles: ':host { position: absolute; }',
})
export class ListEnquiryComponent implements OnDestroy {
  protected readonly enquiry = inject(ListEnquiry);

  ngOnDestroy(): void {
    this.enquiry.wish.set(undefined);
  }
}
