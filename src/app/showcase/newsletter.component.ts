import { ChangeDetectorRef, Component, ElementRef, inject, input, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { Busy } from '../core/requests/busy';
import { FailureService, unknownReason } from '../core/requests/failure.service';
import { Store } from '../core/shop/store';

const messages = [
  { rule: 'required', text: 'Email Id is required.' },
  { rule: 'pattern', text: 'Enter correct Email Id.' },
  { rule: 'maxlength', text: "Email can't be more than 50 characters long." },
];

let forms = 0;

/** Signs an e-mail address up for the shop's newsletter. Heading and room around it are the host's. */
@Component({
  selector: 'app-newsletter',
  imports: [ReactiveFormsModule],
  template: `
    <form [formGroup]="subscribeForm" (ngSubmit)="subscribe()" novalidate>
      <label class="visually-hidden" [for]="id">E-mail address for the newsletter</label>
      <input
        #field
        type="email"
        formControlName="email"
        class="form-control"
        autocomplete="email"
        autocapitalize="off"
        spellcheck="false"
        [id]="id"
        [placeholder]="placeholder()"
        [class.is-invalid]="marked"
        [attr.aria-invalid]="marked"
        [attr.aria-describedby]="marked ? id + '-faults' : null"
      />
      <button type="submit" class="btn btn-primary" [attr.aria-disabled]="sending.running()">{{ button() }}</button>
    </form>
    <div [id]="id + '-faults'" aria-live="polite">
      @if (marked) {
        @for (message of messages; track message.rule) {
          @if (email.hasError(message.rule)) {
            <p>{{ message.text }}</p>
          }
        }
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
    form {
      display: flex;
      gap: 0.5rem;
    }
    .form-control {
      flex: 1 1 12rem;
      min-width: 0;
    }
    p {
      width: fit-content;
      margin: 0.5rem 0 0;
      padding: 0.125rem 0.625rem;
      border-radius: 0.375rem;
      background: #fde7e7;
      color: #8f1d14;
      font-size: 0.9375rem;
    }
  `,
})
export class NewsletterComponent {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly failures = inject(FailureService);
  private readonly store = inject(Store);

  readonly placeholder = input('Enter your mail..');
  readonly button = input('SUBSCRIBE');

  protected readonly id = `newsletter-${++forms}`;
  protected readonly messages = messages;
  protected readonly sending = new Busy();
  protected readonly email = new FormControl('', {
    nonNullable: true,
    validators: [
      Validators.required,
      Validators.maxLength(50),
      Validators.email,
      Validators.pattern('^[a-z0-9+_.-]+@[a-z0-9]+[.][a-z+]+$'),
    ],
  });
  protected readonly subscribeForm = new FormGroup({ email: this.email });
  /** Set by an attempt with an invalid address. */
  protected validateForm = false;
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected get marked(): boolean {
    return this.validateForm && this.email.invalid;
  }

  protected async subscribe(): Promise<void> {
    this.validateForm = this.email.invalid;
    if (this.validateForm) return this.field().nativeElement.focus();
    await this.sending.run(() => this.send(this.email.value));
    this.changes.markForCheck();
  }

  private async send(email: string): Promise<void> {
    const body = this.app.envelope({
      payload: { customerSubcribe: { has_also_subscribed: true, email } },
      extras: { find: { email } },
    });
    try {
      const { success, message } = await this.app.postApiCall(body, this.store.endpoints.SUBSCRIBE);
      if (success !== 1) return this.alerts.warn(message || unknownReason);
      window.scrollTo(0, 0);
      this.alerts.success('Subscribed Succesfully!');
      this.subscribeForm.reset();
    } catch (failure) {
      await this.failures.show(failure);
    }
  }
}
