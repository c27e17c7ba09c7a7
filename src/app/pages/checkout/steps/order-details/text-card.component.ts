/*
 * Shows a button that unfolds a text area for a control owned by the parent. The area is open if
 * the customer opened it or if the control holds a text, so a text that is present stays visible
 * whatever the button does.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FieldComponent } from '../../../../ui/form/field.component';
import { SubmitDirective } from '../../../../ui/form/submit.directive';

/** An optional text behind a button. Whoever empties the field may be about to write another text, so it stays open. */
@Component({
  selector: 'app-text-card',
  imports: [FieldComponent, ReactiveFormsModule],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" class="plain-button" [attr.aria-expanded]="open()" (click)="opened.set(!open())">
      {{ heading() }}
    </button>
    @if (open()) {
      <app-field [label]="label()" [messages]="{ maxlength: tooLong() }">
        <textarea class="form-control" [rows]="rows()" [formControl]="control()" (input)="opened.set(true)"></textarea>
      </app-field>
    }
  `,
  styles: `
    :host {
      display: block;
      margin-top: 0.75rem;
      border: 1px solid var(--shop-line);
      border-radius: var(--bs-border-radius);
    }
    button {
      width: 100%;
      min-height: 2.75rem;
      padding: 0.5rem var(--side);
      border-radius: inherit;
      color: var(--shop-accent-text);
      font-weight: 600;
      text-align: left;
    }
    app-field {
      padding: 0 var(--side);
    }
  `,
})
export class TextCardComponent {
  private readonly form = inject(SubmitDirective);

  readonly control = input.required<FormControl<string>>();
  readonly heading = input.required<string>();
  readonly label = input.required<string>();
  readonly tooLong = input.required<string>();
  readonly rows = input(3);

  /**
   * Typing sets it too. A card that is open only because of its text would otherwise close as soon
   * as that text is deleted.
   */
  protected readonly opened = signal(false);
  protected readonly open = computed(() => {
    // The value of a `FormControl` is not a signal. This read, whose result is not used, makes the
    // computed run again when the form changes.
    this.form.changed();
    return this.opened() || !!this.control().value;
  });
}
