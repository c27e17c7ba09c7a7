/*
 * Draws a tick box for each entry of `boxes` and keeps no state: whether a box is ticked is asked
 * of `ProductFilter`, and a change is reported back to it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductFilter } from './product-filter';
import { TickedDirective } from './ticked.directive';

/** Sold-out goods too, or new ones only. */
@Component({
  selector: 'app-availability',
  imports: [TickedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h3>Availability</h3>
    @for (box of boxes; track box.id) {
      @if (box.heading) {
        <h4>{{ box.heading }}</h4>
      }
      <label class="form-check">
        <input
          class="form-check-input"
          type="checkbox"
          [id]="box.id"
          [appTicked]="filter.isTicked('stock', box.name)"
          (change)="filter.tickStock(box.name, $any($event.target).checked)"
        />
        {{ box.name }}
      </label>
    }
  `,
  styleUrl: './tick-rows.scss',
  styles: `
    :host {
      display: block;
      padding-top: 1rem;
    }
    h3 {
      font-size: 1rem;
    }
    h4 {
      margin: 0.75rem 0 0.25rem;
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
  `,
})
export class AvailabilityComponent {
  protected readonly filter = inject(ProductFilter);
  /**
   * `name` is both the label on the screen and the key given to `isTicked` and `tickStock`, so
   * rewording it changes the key too. `id` serves the element and the loop's tracking. A heading
   * stands above its own box, so "New Arrivals" comes before the 90 days and covers the 30 days by
   * position.
   */
  protected readonly boxes = [
    { id: 'outOfStock', name: 'Include Out of Stock' },
    { id: 'day90', name: 'Last 90 days', heading: 'New Arrivals' },
    { id: 'day30', name: 'Last 30 days' },
  ];
}
