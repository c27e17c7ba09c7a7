import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  booleanAttribute,
  computed,
  contentChild,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { AbstractControl, NgControl, Validators } from '@angular/forms';
import { SubmitDirective } from './submit.directive';

/** A form's own messages by error key, in the order in which they show below the field. */
export type FieldMessages = Readonly<Record<string, string>>;

let fields = 0;

/** Label, hint and messages around one input, select or textarea of a form with `appSubmit`. */
@Component({
  selector: 'app-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <label #caption class="form-label" [class.visually-hidden]="hideLabel()" [for]="id">
      <span>{{ label() }}</span>
      @if (needed()) {
        <span class="star" aria-hidden="true">*</span>
      }
    </label>
    <ng-content />
    @if (hint()) {
      <div class="form-text" [id]="id + '-hint'">{{ hint() }}</div>
    }
    <div aria-live="polite" [id]="id + '-faults'">
      @for (text of faults(); track $index) {
        <p>{{ text }}</p>
      }
    </div>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      margin-bottom: 1rem;
    }
    .star {
      margin-left: 0.125em;
      color: var(--bs-danger);
    }
    p {
      width: fit-content;
      margin: 0.375rem 0 0;
      padding: 0.125rem 0.625rem;
      border-radius: 0.375rem;
      /* a ground of its own keeps it readable in a dark footer too */
      background: #fde7e7;
      color: #8f1d14;
      font-size: 0.9375rem;
    }
  `,
})
export class FieldComponent {
  private readonly form = inject(SubmitDirective);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly label = input.required<string>();
  /** The label is only read aloud. */
  readonly hideLabel = input(false, { transform: booleanAttribute });
  readonly hint = input<string>();
  /** An error without a message still marks the field. A message that several errors share shows once. */
  readonly messages = input<FieldMessages>({});
  /** Overrules the mark "*", which otherwise follows `Validators.required`. */
  readonly required = input<boolean>();
  /** A needed field that the customer empties says so at once, not only after an attempt to send. */
  readonly marksEmptied = input(false, { transform: booleanAttribute });
  /** What is wrong shows at once, not only after an attempt to send. */
  readonly live = input(false, { transform: booleanAttribute });
  /** For an element that cannot carry `formControlName`, such as a file input. */
  readonly control = input<AbstractControl>();

  protected readonly id = `field-${++fields}`;
  private readonly bound = contentChild(NgControl);
  private readonly caption = viewChild.required<ElementRef<HTMLLabelElement>>('caption');

  /** A control changes in place, so each of the form's events counts as a new one. */
  private readonly state = computed(
    () => {
      this.form.changed();
      this.form.formGroup();
      return this.control() ?? this.bound()?.control;
    },
    { equal: () => false },
  );
  protected readonly needed = computed(() => this.required() ?? !!this.state()?.hasValidator(Validators.required));
  private readonly emptied = computed(() => !!this.state()?.dirty && !!this.state()?.hasError('required'));
  private readonly wrong = computed(
    () => ((this.live() || this.form.marked()) && !!this.state()?.invalid) || (this.marksEmptied() && this.emptied()),
  );
  protected readonly faults = computed(() => {
    const broken = Object.entries(this.messages()).filter(([key]) => this.wrong() && this.state()?.hasError(key));
    return [...new Set(broken.map(([, text]) => text))];
  });

  constructor() {
    afterRenderEffect({ write: () => this.wire() });
  }

  private wire(): void {
    // another element may have taken the place of the last one
    this.state();
    const element = this.host.querySelector('input, select, textarea');
    if (!element) return;
    this.caption().nativeElement.htmlFor = element.id ||= this.id;
    element.classList.toggle('is-invalid', this.wrong());
    const describing = [this.hint() && `${this.id}-hint`, this.faults().length && `${this.id}-faults`];
    const aria = {
      'aria-invalid': this.wrong(),
      'aria-required': this.needed(),
      'aria-describedby': describing.filter(Boolean).join(' '),
    };
    for (const [name, value] of Object.entries(aria)) {
      if (value) element.setAttribute(name, String(value));
      else element.removeAttribute(name);
    }
  }
}
