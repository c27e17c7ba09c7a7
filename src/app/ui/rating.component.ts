import { ChangeDetectionStrategy, Component, booleanAttribute, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { StarsComponent } from './stars.component';

/** Five stars, filled up to the whole part of the average, and behind them the number of reviews if it is given. */
@Component({
  selector: 'app-rating',
  imports: [RouterLink, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-stars [whole]="true" [value]="average() ?? 0" />
    @if (count() !== undefined) {
      @let words = count() + ' ' + text();
      @if (reviewsOf(); as id) {
        <a [routerLink]="['/product-review', id]">{{ words }}</a>
      } @else if (pressable()) {
        <button type="button" class="plain-button" (click)="pressed.emit()">{{ words }}</button>
      } @else {
        <span>{{ words }}</span>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 0.5rem;
    }
    a,
    button,
    span {
      color: var(--shop-muted);
      font-size: 0.9375em;
    }
    a,
    button {
      margin-block: -0.625rem;
      padding-block: 0.625rem;
      text-decoration: underline;
      text-underline-offset: 0.2em;
    }
    :is(a, button):hover {
      color: var(--shop-accent-text);
    }
  `,
})
export class RatingComponent {
  readonly average = input<number | string | null>();
  readonly count = input<number | string>();
  readonly text = input('customer reviews');
  /** A product's id: the count is a link to the page of its reviews. */
  readonly reviewsOf = input<number | string>();
  /** The count is a button that emits `pressed`. */
  readonly pressable = input(false, { transform: booleanAttribute });
  readonly pressed = output();
}
