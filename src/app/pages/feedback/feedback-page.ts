/*
 * Keeps the feedback form and sends it. `sendData` reads the values, uploads the picture, sends
 * the record with the upload's result and, on success, empties the form and raises `thanking`. The
 * form is also emptied when the customer goes.
 */
import { Injectable, inject, signal } from '@angular/core';
import { FormControl, NonNullableFormBuilder, Validators } from '@angular/forms';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { pictureField } from '../../customer-forms/enquiry/enquiry-fields';
import { EnquiryRow } from '../../customer-forms/enquiry/enquiry-form';
import { LetterSender } from '../../customer/enquiries/letter-sender';
import { PictureUpload } from '../../customer/enquiries/picture-upload';
import { SignedInCustomerService } from '../../customer/signed-in-customer.service';
import { LateTyping } from '../../ui/form/late-typing';
import { filledTo, notBlank } from '../../ui/form/not-blank';

@Injectable()
export class FeedbackPage {
  private readonly customer = inject(SignedInCustomerService);
  private readonly lateTyping = inject(LateTyping);
  private readonly letters = new LetterSender('FEEDBACK_CREATE');
  private readonly upload = inject(PictureUpload);

  /**
   * Non-nullable, so a reset brings the text fields back to '' and not to null.
   */
  readonly feedbackFormNew = inject(NonNullableFormBuilder).group({
    name: ['', [Validators.required, notBlank]],
    email: ['', [Validators.required, notBlank]],
    contactno: ['', [Validators.required, filledTo(10)]],
    queries: ['', [Validators.required, filledTo(3)]],
    imageFile: new FormControl<unknown>(null),
  });
  /**
   * Shares its control with the form, so a picture chosen in this row is part of what `sendData`
   * reads.
   */
  readonly picture = signal<EnquiryRow>({
    field: pictureField('imageFile', 'Feedback Image'),
    control: this.feedbackFormNew.controls.imageFile,
    choices: [],
  });
  readonly thanking = signal(false);

  constructor() {
    whenCustomerGoes(() => this.empty());
  }

  readonly sendData = async (): Promise<void> => {
    // Values and both checks are taken before the first await, since they stand for the moment of
    // sending.
    const { name, email, contactno, queries, imageFile } = this.feedbackFormNew.getRawValue();
    const isHere = this.customer.presence();
    const isAsSent = this.lateTyping.watch(this.feedbackFormNew);
    // the upload service is called without a picture too
    const urls = await this.upload.send(new Map(imageFile instanceof File ? [['imageFile', imageFile]] : []));
    // Without an upload result, or once the check on the customer fails, nothing is sent.
    if (!urls || !isHere()) return;
    // Spread last, so an upload entry would replace a field of the same name.
    const record = { customer_name: name, phone_number: contactno, email, queries, ...Object.fromEntries(urls) };
    // If isAsSent() fails after a successful send, the fields stay as they are and no thanks
    // appear.
    if (!(await this.letters.send({ create_feedback: record })) || !isAsSent()) return;
    this.empty();
    this.thanking.set(true);
  };

  /** Empties the fields. Unlike a reset it leaves their marks switched on after a refused attempt. */
  cancelData(): void {
    // Goes first, because clearValidators does not recheck the control; the setValue below does.
    this.feedbackFormNew.controls.imageFile.clearValidators();
    this.feedbackFormNew.setValue({ name: '', email: '', contactno: '', queries: '', imageFile: null });
    // the picker forgets the file's name when it gets a new row
    this.picture.update((row) => ({ ...row }));
  }

  /**
   * The reset adds what cancelData leaves out: it also clears the touched and dirty marks.
   */
  private empty(): void {
    this.cancelData();
    this.feedbackFormNew.reset();
  }
}
