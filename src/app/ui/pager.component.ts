import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, output } from '@angular/core';
import { IconComponent } from './icon.component';

/** First, last and the pages around the current one; null stands for a gap of two pages or more. */
export function pagesToOffer(current: number, count: number, around = 1): (number | null)[] {
  const pages: (number | null)[] = [];
  // Near an end the window keeps its size, so the buttons stay where they are.
  const from = Math.max(1, Math.min(current - around, count - 2 * around - 2));
  const to = Math.min(count, Math.max(current + around, 2 * around + 3));
  if (from > 1) pages.push(1);
  if (from === 3) pages.push(2);
  else if (from > 3) pages.push(null);
  for (let page = from; page <= to; page++) pages.push(page);
  if (to === count - 2) pages.push(count - 1);
  else if (to < count - 2) pages.push(null);
  if (to < count) pages.push(count);
  return pages;
}

/** Previous, page numbers, next. A button that leads nowhere keeps the focus with which it has been pressed. */
@Component({
  selector: 'app-pager',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <nav [attr.aria-label]="worded() ? 'page navigation example' : 'Pages'">
      <button
        type="button"
        [attr.aria-label]="worded() ? null : 'Previous page'"
        [attr.aria-disabled]="current() <= 1"
        (click)="choose(current() - 1)"
      >
        @if (worded()) {
          « Previous
        } @else {
          <app-icon name="chevron-left" />
        }
      </button>
      @for (entry of pages(); track $index) {
        @if (entry === null) {
          <span aria-hidden="true">…</span>
        } @else {
          <button
            type="button"
            [attr.aria-label]="'Page ' + entry"
            [attr.aria-current]="entry === current() ? 'page' : null"
            (click)="choose(entry)"
          >
            {{ entry }}
          </button>
        }
      }
      <button
        type="button"
        [attr.aria-label]="worded() ? null : 'Next page'"
        [attr.aria-disabled]="current() >= count()"
        (click)="choose(current() + 1)"
      >
        @if (worded()) {
          Next »
        } @else {
          <app-icon name="chevron-right" />
        }
      </button>
    </nav>
  `,
  styles: `
    :host {
      display: block;
      margin-block: 2rem;
    }
    nav {
      display: flex;
      flex-wrap: wrap;
      justify-content: var(--pager-place, center);
      gap: 0.25rem;
    }
    button,
    span {
      display: grid;
      place-items: center;
      min-width: 2.75rem;
      height: 2.75rem;
      padding: 0 0.25rem;
      border: 1px solid transparent;
      border-radius: var(--bs-border-radius);
      background: none;
      color: var(--shop-ink);
      font-variant-numeric: tabular-nums;
    }
    span {
      min-width: 1.5rem;
      color: var(--shop-muted);
    }
    button:not([aria-disabled='true'], [aria-current]):hover {
      border-color: var(--shop-line);
      background: var(--shop-surface);
    }
    button[aria-disabled='true'] {
      opacity: 0.35;
      cursor: default;
    }
    button[aria-current] {
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-weight: 600;
    }
    @media (max-width: 400px) {
      nav {
        gap: 0;
      }
      button {
        min-width: 2.5rem;
      }
    }
  `,
})
export class PagerComponent {
  readonly total = input.required<number>();
  readonly pageSize = input(25);
  /** Counted from 1. Before the first load it is 0, which counts as 1. */
  readonly page = input(1);
  /** Words in place of arrows, and every page by its number. The current one can be chosen again, to load it anew. */
  readonly worded = input(false, { transform: booleanAttribute });
  readonly pageChange = output<number>();

  protected readonly count = computed(() => Math.max(1, Math.ceil(this.total() / this.pageSize())));
  protected readonly current = computed(() => Math.min(this.count(), Math.max(1, this.page())));
  protected readonly pages = computed(() => {
    if (!this.worded()) return pagesToOffer(this.current(), this.count());
    return Array.from({ length: this.total() > 0 ? this.count() : 0 }, (_, index) => index + 1);
  });

  protected choose(page: number): void {
    if (page < 1 || page > this.count()) return;
    if (page !== this.current() || this.worded()) this.pageChange.emit(page);
  }
}
