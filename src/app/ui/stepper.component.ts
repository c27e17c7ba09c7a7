import {
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  Injector,
  OnDestroy,
  Output,
  afterNextRender,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { IconComponent } from './icon.component';

const restMs = 1000;

/** The digits and the first point; some phones offer only a comma for it. */
function decimalIn(typed: string): string {
  const [whole, ...rest] = typed.replace(/[^\d.,]/g, '').split(/[.,]/);
  return rest.length ? `${whole || 0}.${rest.join('')}` : whole;
}

/** In whole pieces, at least one of what was begun: 1.5 is 1 and never 15. "1,000" is a thousand. */
function piecesIn(typed: string): number {
  const number = Number(decimalIn(typed.replace(/,(?=\d{3}$)/, '')));
  return Math.floor(number) || Math.ceil(number);
}

/**
 * Minus, quantity, plus. It changes nothing by itself: it reports what the customer wants and shows `value`.
 *
 * With `typed` the quantity is a field. Each keystroke goes out as `typing`; if the answer is a lower `value`, the field
 * takes it at once. Other answers show once the customer is done, so that a field emptied to type anew stays empty.
 */
@Component({
  selector: 'app-stepper',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" [attr.aria-label]="'Less: ' + label()" (click)="step(minus)">
      <app-icon name="minus" />
    </button>
    @if (typed()) {
      <input
        #field
        type="text"
        [attr.inputmode]="fractions() ? 'decimal' : 'numeric'"
        autocomplete="off"
        maxlength="6"
        [attr.aria-label]="label()"
        [value]="shown()"
        (input)="type(field)"
        (blur)="settle()"
        (keydown.enter)="$event.preventDefault(); settle()"
      />
    } @else {
      <output [attr.aria-label]="label()">{{ shown() }}</output>
    }
    <button type="button" [attr.aria-label]="'More: ' + label()" (click)="step(plus)">
      <app-icon name="plus" />
    </button>
  `,
  host: {
    role: 'group',
    tabindex: '-1',
    '[attr.aria-label]': 'label()',
  },
  styles: `
    :host {
      display: inline-flex;
      align-items: stretch;
      height: 2.75rem;
      border: 1px solid var(--shop-line);
      border-radius: var(--bs-border-radius);
      background: #fff;
      color: var(--shop-ink);
    }
    button {
      display: grid;
      place-items: center;
      width: 2.75rem;
      padding: 0;
      border: 0;
      border-radius: inherit;
      background: none;
      color: inherit;
    }
    button:hover {
      background: var(--shop-surface);
      color: var(--shop-accent-text);
    }
    input,
    output {
      display: grid;
      flex: 1 1 3rem;
      place-items: center;
      width: 3rem;
      min-width: 0;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      font-weight: 600;
      font-variant-numeric: tabular-nums;
      text-align: center;
    }
  `,
})
export class StepperComponent implements OnDestroy {
  /** The empty text stands for a quantity that is not set yet. */
  readonly value = input.required<number | string | null | undefined>();
  /** Names the goods for screen readers. */
  readonly label = input('Quantity');
  readonly typed = input(false);
  /** The field takes a decimal point too, for goods that are sold by length. */
  readonly fractions = input(false);

  readonly plus = output();
  readonly minus = output();
  /** The quantity in the field after a keystroke; 0 while it is empty. An emitter knows whether anybody listens. */
  @Output() readonly typing = new EventEmitter<number>();
  /** The typed quantity once the field is left, on Enter, or after a second without typing. */
  readonly settled = output<number>();

  private readonly injector = inject(Injector);
  /** What the customer has typed, until `value` is the answer to it. */
  private readonly draft = signal<string | null>(null);
  private unsettled = false;
  private rest?: ReturnType<typeof setTimeout>;

  protected readonly quantity = computed(() => Number(this.value()) || 0);
  protected readonly shown = computed(() => this.draft() ?? (this.value() === '' ? '' : String(this.quantity())));

  ngOnDestroy(): void {
    clearTimeout(this.rest);
    if (this.unsettled) this.settled.emit(this.drafted());
  }

  protected step(wanted: { emit(): void }): void {
    this.settle();
    wanted.emit();
  }

  protected type(field: HTMLInputElement): void {
    // the point stays until the field is left: without it the next digit would make 15 of 1.5
    const text = this.fractions() ? decimalIn(field.value) : field.value.replace(/[^\d.,]/g, '');
    if (field.value !== text) field.value = text;
    if (text === this.shown()) return;
    this.draft.set(text);
    this.unsettled = true;
    clearTimeout(this.rest);
    this.rest = setTimeout(() => this.settle(), restMs);
    const typed = this.drafted();
    this.typing.emit(typed);
    if (this.typing.observed) this.afterAnswer(() => this.quantity() < typed);
  }

  protected settle(): void {
    clearTimeout(this.rest);
    if (!this.unsettled) return;
    this.unsettled = false;
    this.settled.emit(this.drafted());
    this.afterAnswer(() => true);
  }

  private drafted(): number {
    const draft = this.draft() ?? '';
    return this.fractions() ? Number(draft) : piecesIn(draft);
  }

  private afterAnswer(applies: () => boolean): void {
    afterNextRender(
      () => {
        if (!applies()) return;
        this.draft.set(null);
        this.unsettled = false;
        clearTimeout(this.rest);
      },
      { injector: this.injector },
    );
  }
}
