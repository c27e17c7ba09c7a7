/*
 * Binds a password input to the caller's control and keeps only one thing of its own, whether the
 * text can be read. The eye flips `shown`, which changes the input's type, the button's label and
 * the icon together, while the control and its value stay as they are. The browser's own reveal
 * button is hidden by the styles, so that two eyes never stand side by side.
 */
import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FieldComponent, FieldMessages } from '../../ui/form/field.component';
import { IconComponent } from '../../ui/icon.component';

/** A password with the eye that shows it, inside a form with `appSubmit`. */
@Component({
  selector: 'app-password-field',
  imports: [ReactiveFormsModule, FieldComponent, IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-field [label]="label()" [hint]="hint()" [messages]="messages()">
      <div class="inset">
        <input
          class="form-control"
          autocapitalize="none"
          spellcheck="false"
          [type]="shown() ? 'text' : 'password'"
          [autocomplete]="autocomplete()"
          [attr.placeholder]="placeholder()"
          [formControl]="control()"
        />
        @if (eye()) {
          <button
            type="button"
            class="btn btn-link"
            [attr.aria-label]="shown() ? 'Hide password' : 'Show password'"
            (click)="shown.set(!shown())"
          >
            <app-icon [name]="shown() ? 'eye' : 'eye-slash'" />
          </button>
        }
      </div>
    </app-field>
  `,
  styles: `
    @use 'inset-button';

    :host {
      --inset-width: 3rem;
      display: block;
    }
    app-icon {
      font-size: 1.25rem;
    }
    ::-ms-reveal {
      display: none;
    }
  `,
})
export class PasswordFieldComponent {
  readonly control = input.required<FormControl<string>>();
  readonly label = input.required<string>();
  /**
   * Required, so that each use tells password managers whether to fill in a stored password or to
   * offer a new one.
   */
  readonly autocomplete = input.required<'current-password' | 'new-password'>();
  readonly messages = input<FieldMessages>({});
  readonly hint = input<string>();
  readonly placeholder = input<string>();
  /**
   * With false the button is gone, and the text stays hidden, as nothing else sets `shown`.
   */
  readonly eye = input(true);

  /**
   * Kept per field, so showing one password leaves another on the page hidden.
   */
  protected readonly shown = signal(false);
}
