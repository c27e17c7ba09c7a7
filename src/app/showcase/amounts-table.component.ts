import {
  ChangeDetectionStrategy,
  Component,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  signal,
} from '@angular/core';
import { MoneyForm, MoneyPipe, amountText } from '../core/shop/money';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';

/** One row of the amounts of an order. `Summary` is the record that the page reads them from. */
export interface AmountRow<Summary> {
  /** A line break in it is kept. Without one the amount stands alone. */
  readonly label?: string | ((summary: Summary) => string | undefined);
  readonly amount: keyof Summary;
  readonly form: MoneyForm;
  /** Stands before the currency sign. */
  readonly minus?: '-' | '- ';
  /** A blank follows the currency sign, or there is no sign at all. */
  readonly sign?: 'spaced' | 'none';
  /** A highlighted word in place of the amount, while it gives one. */
  readonly word?: (summary: Summary) => string | undefined;
  readonly look?: 'highlighted' | 'highlighted-amount' | 'total';
  readonly shops?: readonly ShopTitle[];
  readonly except?: readonly ShopTitle[];
  readonly when?: (summary: Summary) => boolean;
  /** Else on every screen. */
  readonly screens?: 'wide' | 'narrow';
}

/** Amounts that change together come within this time, in milliseconds. */
const restMs = 250;
/** By then it has been heard, and nobody who reads on needs it a second time. */
const saidMs = 10_000;

@Component({
  selector: 'app-amounts-table',
  providers: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (shown().length) {
      <table role="table" aria-label="Order amounts">
        <tbody role="rowgroup">
          @for (line of shown(); track line.row) {
            <tr
              role="row"
              [attr.aria-hidden]="!line.label || null"
              [class]="line.row.look"
              [class.desktop-only]="line.row.screens === 'wide'"
              [class.mobile-only]="line.row.screens === 'narrow'"
            >
              @if (line.label) {
                <th scope="row" role="rowheader">{{ line.label }}</th>
              } @else {
                <td role="cell"></td>
              }
              <td role="cell" [class.word]="line.word">{{ line.told }}</td>
            </tr>
          }
        </tbody>
      </table>
    }
    @if (tellsChanges()) {
      <p class="visually-hidden" aria-live="polite" aria-atomic="true">{{ news() }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    table,
    tbody {
      display: block;
    }
    /* an amount for which large letters leave no room stands below its label */
    tr {
      display: flex;
      flex-wrap: wrap;
      column-gap: 1rem;
      padding-block: 0.4rem;
    }
    th {
      flex: 1 1 min-content;
      min-width: 0;
      font-weight: inherit;
      white-space: pre-line;
      overflow-wrap: break-word;
    }
    td {
      margin-left: auto;
      text-align: right;
      white-space: nowrap;
      font-variant-numeric: tabular-nums;
    }
    .highlighted,
    .highlighted-amount td,
    .word {
      color: var(--shop-accent-text);
    }
    .word {
      font-weight: 600;
    }
    tr:has(+ .total) {
      padding-bottom: 0.8rem;
    }
    .total {
      padding-block: 0.8rem 0;
      border-top: 1px solid var(--bs-border-color);
      font-size: 1.125rem;
      font-weight: 700;
    }
  `,
})
export class AmountsTableComponent<Summary> {
  private readonly money = inject(MoneyPipe);
  private readonly store = inject(Store);

  readonly summary = input.required<Summary>();
  readonly rows = input.required<readonly AmountRow<Summary>[]>();
  /** A screen reader says what has changed, in one message: of several new rows some say only the last. */
  readonly tellsChanges = input(false, { transform: booleanAttribute });

  protected readonly shown = computed(() => {
    const summary = this.summary();
    return (
      this.rows()
        .filter(({ shops, except = [] }) => (!shops || this.store.is(...shops)) && !this.store.is(...except))
        .filter(({ when }) => !when || when(summary))
        // an old order may lack some
        .filter(({ amount, word }) => word?.(summary) || amountText(summary[amount]))
        .map((row) => {
          const label = typeof row.label === 'function' ? row.label(summary) : row.label;
          const word = row.word?.(summary);
          const told = word || (row.minus ?? '') + this.written(summary[row.amount], row);
          return { row, label, word, told };
        })
    );
  });

  protected readonly news = signal('');
  private known: readonly string[] = [];

  constructor() {
    effect((onCleanup) => {
      if (!this.tellsChanges()) return;
      const amounts = this.shown().flatMap(({ label, told }) => (label ? `${label} ${told}` : []));
      const timers = [setTimeout(() => this.tell(amounts), restMs), setTimeout(() => this.news.set(''), saidMs)];
      onCleanup(() => timers.forEach(clearTimeout));
    });
  }

  private tell(amounts: readonly string[]): void {
    const changed = amounts.filter((amount) => !this.known.includes(amount));
    if (changed.length) this.news.set(changed.join(', '));
    this.known = amounts;
  }

  private written(amount: unknown, { form, sign }: AmountRow<Summary>): string {
    return sign === 'none' ? amountText(amount, form) : this.money.transform(amount, form, sign ? ' ' : '');
  }
}
