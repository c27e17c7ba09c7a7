/*
 * Draws an average out of 5, whatever the parent projects beside it, and a row for each bar. The
 * row's content is written once as a template and put either into a button or into a plain box,
 * depending on whether its number of stars is in the pressable list. The component holds no
 * selection itself: a press goes out as an event, and the parent has to pass the new choice back
 * in for a bar to be marked. Left without a pressable list, it is a plain display with lower rows.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { ReviewBar } from '../../state/reviews/review-summary';

/** The average with the stars that are put into this component, and a bar for each number of stars. */
@Component({
  selector: 'app-review-figures',
  imports: [NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="average">
      <p>
        <strong>{{ average() }}</strong> out of 5
      </p>
      <ng-content />
    </div>
    <ul class="plain-list">
      @for (bar of bars(); track bar.stars) {
        <li>
          <ng-template #line>
            <span>{{ bar.label }}</span>
            <span class="track"><span [style.width.%]="bar.width"></span></span>
            <span class="count">{{ bar.count }}</span>
          </ng-template>
          @if (pressable().includes(bar.stars)) {
            <button
              type="button"
              class="plain-button bar"
              [attr.aria-current]="bar.stars === chosen()"
              (click)="pressed.emit(bar.stars)"
            >
              <ng-container [ngTemplateOutlet]="line" />
            </button>
          } @else {
            <div class="bar"><ng-container [ngTemplateOutlet]="line" /></div>
          }
        </li>
      }
    </ul>
  `,
  host: { '[class.roomy]': 'pressable().length' },
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: 1rem 1.5rem;
      padding: 1.25rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
    .average {
      display: grid;
      justify-items: center;
      gap: 0.5rem;
      min-width: 8rem;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
      text-align: center;
    }
    strong {
      display: block;
      color: var(--shop-ink);
      font-size: 3rem;
      line-height: 1.1;
    }
    ul {
      flex: 1 1 15rem;
    }
    .bar {
      display: grid;
      grid-template-columns: 5rem 1fr minmax(1.5rem, auto);
      align-items: center;
      gap: 0.5rem;
      width: 100%;
      min-height: 2rem;
      padding-inline: 0.5rem;
      border-radius: 0.5rem;
    }
    :host(.roomy) .bar {
      min-height: 2.75rem;
    }
    button > :first-child {
      text-decoration: underline;
      text-underline-offset: 0.2em;
    }
    button:hover,
    [aria-current='true'] {
      background: #fff;
      box-shadow: inset 0 0 0 1px var(--shop-accent);
    }
    .track {
      display: flex;
      height: 0.5rem;
      overflow: hidden;
      border-radius: 0.25rem;
      background: var(--shop-line);
    }
    .track > span {
      background: var(--shop-star);

      @media (forced-colors: active) {
        background: CanvasText;
        forced-color-adjust: none;
      }
    }
    .count {
      font-variant-numeric: tabular-nums;
      text-align: right;
    }
  `,
})
export class ReviewFiguresComponent {
  /**
   * Printed as it comes, without rounding here, so the caller decides on the decimals.
   */
  readonly average = input.required<number>();
  /**
   * Shown in the order given. The number of stars identifies a row, so it must not occur twice.
   * Each width is taken as a percentage of the track: 40 fills two fifths of it.
   */
  readonly bars = input.required<readonly ReviewBar[]>();
  /** The numbers of stars whose bars are buttons. */
  readonly pressable = input<readonly number[]>([]);
  /**
   * Marks a bar if that bar is also pressable: with 4 chosen and 5 and 4 pressable, the button for
   * 4 gets aria-current true and the one for 5 gets false. Undefined marks none.
   */
  readonly chosen = input<number>();
  /**
   * Sends the number of stars of the pressed bar, also when that bar is the chosen one already, so
   * a parent can treat a second press as taking the choice back.
   */
  readonly pressed = output<number>();
}
