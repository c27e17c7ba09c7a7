import {
  ChangeDetectionStrategy,
  Component,
  booleanAttribute,
  input,
  linkedSignal,
  model,
  output,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { FieldComponent } from '../../ui/form/field.component';
import { NumberDirective } from '../../ui/form/number.directive';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { Enquiry } from './enquiry-form';
import { EnquiryPictureComponent } from './enquiry-picture.component';

/**
 * Draws an enquiry from its fields. It is open while it has one, and keeps it until it has been accepted or its customer
 * has gone.
 */
@Component({
  selector: 'app-enquiry-dialog',
  imports: [
    DialogComponent,
    EnquiryPictureComponent,
    FieldComponent,
    NumberDirective,
    ReactiveFormsModule,
    SubmitDirective,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './enquiry-dialog.component.html',
  styles: `
    .fields {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      column-gap: 1rem;
    }
    .whole {
      grid-column: 1 / -1;
    }
    @media (max-width: 600px) {
      .fields > :not(.short) {
        grid-column: 1 / -1;
      }
    }
  `,
})
export class EnquiryDialogComponent {
  readonly enquiry = model.required<Enquiry | undefined>();
  readonly closeOnBack = input(false, { transform: booleanAttribute });
  readonly closeOnBackdrop = input(true);
  /** What is wrong shows before the first SUBMIT. */
  readonly markedAtFirst = input(false, { transform: booleanAttribute });
  readonly discarded = output();

  protected readonly validateForm = linkedSignal(() => this.markedAtFirst());

  protected readonly saveForm = async () => {
    const submitted = this.enquiry();
    this.validateForm.set(false);
    // the customer may have closed it meanwhile, and be writing another one
    if ((await submitted?.send()) && this.enquiry() === submitted) this.enquiry.set(undefined);
  };

  constructor() {
    whenCustomerGoes(() => this.enquiry.set(undefined));
  }
}
