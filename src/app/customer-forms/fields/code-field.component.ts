/*
 * Wraps one text input in a labelled field and binds it to a control that the caller owns, so
 * value, validators and errors stay in the caller's form. `resend` is both switch and handler:
 * without a function there is no button, and with one each click calls it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FieldComponent, FieldMessages } from '../../ui/form/field.component';
import { TypedDirective } from '../../ui/form/typed.directive';

/** A one-time code, inside a form with `appSubmit`. */
@Component({
  selector: 'app-code-field',
  imports: [ReactiveFormsModule, FieldComponent, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-field label="OTP" [hint]="hint()" [messages]="messages()">
      <div [class.inset]="resend()">
        <input
          class="form-control"
          appTyped="oneTimeCode"
          type="text"
          inputmode="numeric"
          autocomplete="one-time-code"
          [attr.placeholder]="placeholder()"
          [formControl]="control()"
        />
        @if (resend(); as again) {
          <button type="button" class="btn btn-link" (click)="again()">Resend?</button>
        }
      </div>
    </app-field>
  `,
  styles: `
    @use 'inset-button';

    :host {
      display: block;
    }
  `,
})
export class CodeFieldComponent {
  readonly control = input.required<FormControl<string>>();
  /**
   * A caller's own messages replace this object whole, so they have to bring a text for `required`
   * again.
   */
  readonly messages = input<FieldMessages>({ required: 'Please enter OTP.' });
  readonly hint = input<string>();
  /**
   * Left undefined, the attribute is not written at all.
   */
  readonly placeholder = input<string>();
  /** Puts "Resend?" into the field. A page that words it otherwise draws a button of its own. */
  readonly resend = input<() => unknown>();
}
