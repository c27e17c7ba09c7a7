/*
 * Holds the enquiry on show and carries its sending through to the end. `saveForm` takes the
 * enquiry as it stands at SUBMIT, waits for the reply, and only then drops the draft and closes
 * the dialog. During that wait the dialog may have come to show newer words or another enquiry, so
 * both are checked afterwards.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  booleanAttribute,
  inject,
  input,
  linkedSignal,
  model,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { Drafts } from '../../customer/drafts';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { FieldComponent } from '../../ui/form/field.component';
import { LateTyping } from '../../ui/form/late-typing';
import { NumberDirective } from '../../ui/form/number.directive';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { TypedDirective } from '../../ui/form/typed.directive';
import { Enquiry } from './enquiry-form';
import { EnquiryPictureComponent } from './enquiry-picture.component';

/**
 * Draws an enquiry from its fields. It is open while it has one, which ends as a draft once all that was typed has been
 * accepted.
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
    TypedDirective,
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

  /**
   * Asked after the wait in `saveForm`, since a model throws when it is set in a destroyed
   * component.
   */
  private readonly destroyed = inject(DestroyRef);
  private readonly drafts = inject(Drafts);
  private readonly lateTyping = inject(LateTyping);
  /**
   * Takes the value of `markedAtFirst` again whenever that changes; until then the false from
   * `saveForm` stays.
   */
  protected readonly validateForm = linkedSignal(() => this.markedAtFirst());

  /**
   * The rule of `meantBy` for a kind of field. Numbers, long texts, choices and pictures have no
   * entry.
   */
  protected readonly typedKinds = { text: 'text', fixed: 'text', email: 'lowerCaseEmail', tel: 'mobile' } as const;
  protected readonly saveForm = async () => {
    const submitted = this.enquiry();
    if (!submitted) return;
    this.validateForm.set(false);
    // Has to begin before the request: words typed during the wait would otherwise go unnoticed.
    const isAsSent = this.lateTyping.watch(submitted.form.group);
    // After a failed sending, or when words have been typed since SUBMIT, the draft and the dialog
    // stay, as those words still have to be sent.
    if (!(await submitted.send()) || !isAsSent()) return;
    // The draft of the form that was sent, whichever enquiry is on show by now.
    this.drafts.drop(submitted.form);
    // the customer may have closed it meanwhile, and be writing another one
    if (!this.destroyed.destroyed && this.enquiry()?.form === submitted.form) this.enquiry.set(undefined);
  };

  constructor() {
    whenCustomerGoes(() => this.enquiry.set(undefined));
  }
}
