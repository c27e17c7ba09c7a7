import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  Injector,
  Output,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { meantBy } from '../core/typing/meant-by';
import { takeOnly } from './form/take-only';
import { IconComponent } from './icon.component';

/** Signs stay in the field until it is left: without its hyphen "3-4" would be 34, and without its point 1.5 would be 15. */
const noLetter = /[^\p{L}\p{M}\s]/u;

/** "1,000" is a thousand, "1,5" is 1.5 (an iPhone offers only the sign of its region), and "3-4" is no number. */
function numberIn(typed: string): number {
  if (!typed.trim()) return 0;
  const amount = /[.,\u066b]?\p{Nd}(.*\p{Nd})?/u.exec(typed)?.[0] ?? '';
  const number = meantBy.number(amount).replace(',', '.');
  return /^[\d.]+$/.test(number) ? Number(number) : NaN;
}

/**
 * Minus, quantity, plus. It changes nothing by itself: it reports what the customer wants and shows `value`.
 *
 * With `typed` the quantity is a field. Each keystroke goes out as `typing`; if the answer is a lower `value`, the field
 * takes it at once. What is too little may be the beginning of more, and an emptied field waits for its new quantity. So
 * only `settled` judges them, when the customer has left the control or presses Enter. A glance at another window, the way
 * back to the former page and a press on the buttons beside the field are no such answer. What is no number leaves the
 * quantity as it was before the typing.
 */
@Component({
  selector: 'app-stepper',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" [attr.aria-label]="'Less: ' + (label() ?? 'Quantity')" (click)="step(minus)">
      <app-icon name="minus" />
    </button>
    @if (typed()) {
      <input
        #field
        type="text"
        [attr.inputmode]="fractions() ? 'decimal' : 'numeric'"
        autocomplete="off"
        maxlength="6"
        [attr.aria-label]="label() ?? 'Quantity'"
        [value]="shown()"
        (input)="type(field.value)"
        (keydown)="takeOnly(noLetter, $event)"
        (keydown.enter)="$event.preventDefault(); settle()"
        (keydown.tab)="settle()"
        (keydown.shift.tab)="settle()"
      />
    } @else {
      <!-- of words that stand directly in it, some screen readers say only "statusbar" -->
      <output aria-atomic="true"
        ><span><span class="visually-hidden">Quantity </span>{{ shown() }}</span></output
      >
    }
    <button type="button" [attr.aria-label]="'More: ' + (label() ?? 'Quantity')" (click)="step(plus)">
      <app-icon name="plus" />
    </button>
    @if (typed()) {
      <!-- a field does not say by itself what the buttons beside it have made of its number -->
      <span class="visually-hidden" aria-live="polite" aria-atomic="true">{{ told() }}</span>
    }
  `,
  host: {
    role: 'group',
    tabindex: '-1',
    '[attr.aria-label]': 'name()',
    '(focusout)': 'leave($event)',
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
export class StepperComponent {
  /** The empty text stands for a quantity that is not set yet. */
  readonly value = input.required<number | string | null | undefined>();
  /** Names the goods in the cart for screen readers. */
  readonly label = input<string>();
  readonly typed = input(false);
  /** The field takes a decimal point too, for goods that are sold by length. */
  readonly fractions = input(false);

  readonly plus = output();
  readonly minus = output();
  /** The quantity in the field after a keystroke; 0 while it is empty. An emitter knows whether anybody listens. */
  @Output() readonly typing = new EventEmitter<number>();
  /** The typed quantity, once the customer has left the control or on Enter. */
  readonly settled = output<number>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  /** What the customer has typed. It ends with a `value` that is no answer to it, such as one from another tab. */
  private readonly draft = linkedSignal<unknown, string | null>({
    source: this.value,
    computation: (_value, former) => {
      const draft = former?.value ?? null;
      return draft !== null && this.quantityIn(draft) === this.quantity() ? draft : null;
    },
  });
  private unsettled = false;
  /** The quantity before the typing. */
  private former = 0;

  protected readonly noLetter = noLetter;
  protected readonly takeOnly = takeOnly;
  protected readonly quantity = computed(() => Number(this.value()) || 0);
  /** Heard by whoever comes to the control, as from an add button that has given way to it. */
  protected readonly name = computed(() =>
    this.label() ? `${this.label()}, in your cart: ${this.quantity()}` : 'Quantity',
  );
  /** What has changed other than by typing. */
  protected readonly told = linkedSignal<number, string>({
    source: this.quantity,
    computation: (quantity, former) => (former && this.draft() === null ? `Quantity ${quantity}` : ''),
  });
  protected readonly shown = computed(() => this.draft() ?? (this.value() === '' ? '' : String(this.quantity())));

  /** What stands half typed in the field is no quantity to step from. */
  protected step(wanted: { emit(): void }): void {
    this.draft.set(null);
    wanted.emit();
  }

  protected type(text: string): void {
    if (text === this.shown()) return;
    if (this.draft() === null) this.former = this.quantity();
    this.draft.set(text);
    this.unsettled = true;
    const typed = this.quantityIn(text);
    this.typing.emit(typed);
    if (this.typing.observed) this.afterAnswer(() => this.quantity() < typed);
  }

  protected leave({ target, relatedTarget }: FocusEvent): void {
    if (this.host.contains(relatedTarget as Node | null)) return;
    // Chrome fires it also for a control that is just being removed, and every browser when the window loses the focus
    queueMicrotask(() => {
      if (this.host.isConnected && document.activeElement !== target) this.settle();
    });
  }

  protected settle(): void {
    const draft = this.draft();
    if (draft === null || !this.unsettled) return;
    this.unsettled = false;
    if (Number.isNaN(numberIn(draft))) this.told.set(`Quantity ${this.quantity()}`);
    else this.settled.emit(this.quantityIn(draft));
    this.afterAnswer(() => true);
  }

  private quantityIn(text: string): number {
    const number = numberIn(text);
    if (Number.isNaN(number)) return this.former;
    // at least one of what was begun: 1.5 is 1 and never 15
    return this.fractions() ? number : Math.floor(number) || Math.ceil(number);
  }

  private afterAnswer(applies: () => boolean): void {
    afterNextRender(() => applies() && this.draft.set(null), { injector: this.injector });
  }
}
