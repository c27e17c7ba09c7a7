/*
 * Lays out the code field, the resend line and the confirm button, and leaves the work to the
 * parent. The form comes in as an input, so the parent owns the typed code: ChangePasswordPage
 * reads it to verify and clears it on a reset.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { CodeFieldComponent } from '../../customer-forms/fields/code-field.component';
import { ResendLineComponent } from '../../customer-forms/fields/resend-line.component';
import { SubmitDirective } from '../../ui/form/submit.directive';

/** Asks for the code that confirms a change. Its content stands beside "Confirm". */
@Component({
  selector: 'app-code-form',
  imports: [CodeFieldComponent, ReactiveFormsModule, ResendLineComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form()" [appSubmit]="confirm()">
      <app-code-field
        placeholder="Enter OTP"
        [control]="form().controls.otp"
        [messages]="{ required: 'Please enter the OTP.' }"
      />
      <app-resend-line (resend)="resend.emit()" />
      <div class="d-flex gap-2">
        <button type="submit" class="btn btn-primary">Confirm</button>
        <ng-content />
      </div>
    </form>
  `,
  styles: `
    :host {
      display: block;
      max-width: 26rem;
      padding: 1.25rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
    app-resend-line {
      margin-block: -0.5rem 0.5rem;
    }
  `,
})
export class CodeFormComponent {
  readonly form = input.required<FormGroup<{ otp: FormControl<string> }>>();
  /**
   * The template's `confirm()` reads the input and passes the function on; it does not run it. The
   * function is called without its owner, so it should be an arrow property, as in
   * ChangePasswordPage.
   */
  readonly confirm = input.required<() => unknown>();
  readonly resend = output();
}
