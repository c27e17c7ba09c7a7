/*
 * Shows a form with one field, sends a valid address as a SUBSCRIBE request and tells the outcome
 * in an alert. The template hands the subscribe function to appSubmit, which decides when it runs:
 * subscribe itself checks neither the validity nor whether a request is still open. The field is
 * emptied after a success, unless its content has changed since, and when the customer goes; after
 * a refusal or a failure the address stays for another try.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { AlertService, briefly } from '../core/messages/alert.service';
import { unknownReason } from '../core/requests/failure.service';
import { ServiceRequests } from '../core/requests/service-requests';
import { whenCustomerGoes } from '../core/storage/when-customer-goes';
import { emailPattern } from '../core/typing/email-pattern';
import { FieldComponent } from '../ui/form/field.component';
import { LateTyping } from '../ui/form/late-typing';
import { SubmitDirective } from '../ui/form/submit.directive';
import { TypedDirective } from '../ui/form/typed.directive';

/** Signs an e-mail address up for the shop's newsletter. Heading and room around it are the host's. */
@Component({
  selector: 'app-newsletter',
  imports: [FieldComponent, ReactiveFormsModule, SubmitDirective, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="subscribeForm" [appSubmit]="subscribe">
      <app-field label="E-mail address for the newsletter" hideLabel [messages]="messages">
        <input
          type="email"
          formControlName="email"
          class="form-control"
          appTyped="lowerCaseEmail"
          autocomplete="email"
          autocapitalize="off"
          spellcheck="false"
          [placeholder]="placeholder()"
        />
      </app-field>
      <button type="submit" class="btn btn-primary">{{ button() }}</button>
    </form>
  `,
  styles: `
    :host {
      display: block;
    }
    form {
      display: flex;
      flex-wrap: var(--newsletter-wrap, nowrap);
      justify-content: var(--newsletter-place, center);
      align-items: start;
      gap: 0.5rem;
    }
    app-field {
      flex: 1 1 15rem;
      min-width: 0;
      margin: 0;
    }
    .btn {
      padding-inline: min(1.25rem, 6.5vw);
    }
    /* a phone with much larger letters */
    @media (max-width: 17em) {
      form {
        flex-wrap: wrap;
      }
    }
  `,
})
export class NewsletterComponent {
  private readonly alerts = inject(AlertService);
  private readonly lateTyping = inject(LateTyping);
  private readonly requests = inject(ServiceRequests);

  readonly placeholder = input('Enter your mail..');
  readonly button = input('SUBSCRIBE');

  /**
   * The other validators let an empty value pass, so required alone reports it. A length of 50 is
   * accepted, 51 is not. With nonNullable a reset returns to the initial value and not to null, so
   * the address is always a string.
   */
  protected readonly subscribeForm = new FormGroup({
    email: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(50), Validators.email, Validators.pattern(emailPattern)],
    }),
  });
  /**
   * The keys are the error names that Angular's validators report, hence maxlength in small
   * letters although the validator is called maxLength.
   */
  protected readonly messages = {
    required: 'Email Id is required.',
    pattern: 'Enter correct Email Id.',
    maxlength: "Email can't be more than 50 characters long.",
  };

  constructor() {
    // A typed address is not to outlast the customer who typed it. The reset also clears the
    // touched and dirty marks.
    whenCustomerGoes(() => this.subscribeForm.reset());
  }

  /**
   * An arrow function in a field, because the template passes it on as a value; a plain method
   * would lose its this there.
   */
  protected readonly subscribe = async (): Promise<void> => {
    const { email } = this.subscribeForm.getRawValue();
    // The address goes out twice, in the payload and in find, and both have to stay the same.
    const request = { payload: { customerSubcribe: { has_also_subscribed: true, email } }, find: { email } };
    // Has to begin before the request is awaited, since it later tells whether the form still
    // holds what was sent. Someone who types another address while the answer is on its way keeps
    // it after the success.
    const isAsSent = this.lateTyping.watch(this.subscribeForm);
    // subscribing needs no session, so a 403 is told like any other failure and leads nowhere
    const answer = await this.requests.ask('SUBSCRIBE', request, { onFailure: 'quiet' });
    if (answer.ok) {
      // The component may stand far down a page, so the view goes to the top along with the
      // message.
      window.scrollTo(0, 0);
      this.alerts.success('Subscribed Succesfully!', briefly);
      if (isAsSent()) this.subscribeForm.reset();
    } else if (answer.failure.refusal) {
      // A refusal is a reply that says no, such as success 0, and gets a warning; other failures
      // get an error below. In both cases an empty message is replaced by the general reason, just
      // as a missing one is.
      this.alerts.warn(answer.message || unknownReason, briefly);
    } else {
      this.alerts.error(answer.message || unknownReason, briefly);
    }
  };
}
