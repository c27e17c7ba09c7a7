/*
 * Draws a checkbox for each name that the filter offers in one list and hands a change back as
 * list, name and new state. The ticks are read from the filter's signals, so a choice made
 * elsewhere shows here too.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FacetList } from '../load/facet-lists';
import { ProductFilter } from './product-filter';
import { TickedDirective } from './ticked.directive';

/** One box for each name that a list offers. */
@Component({
  selector: 'app-facet-boxes',
  imports: [TickedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (entry of filter.choices(list()); track entry.name) {
      <label class="form-check" [class.brand]="list() === 'brand'">
        <input
          class="form-check-input"
          type="checkbox"
          [id]="entry.name"
          [appTicked]="filter.isTicked(list(), entry.name)"
          (change)="filter.tick(list(), entry.name, $any($event.target).checked)"
        />
        <span>{{ entry.name }}</span>
      </label>
    }
  `,
  styleUrl: './tick-rows.scss',
  styles: `
    :host {
      display: block;
      max-height: 20rem;
      overflow-y: auto;
      padding: 0.125rem 0 0.5rem;
    }
    span {
      min-width: 0;
      overflow-wrap: anywhere;
      text-transform: uppercase;
      font-size: 0.875rem;
    }
    .brand span {
      font-weight: 600;
      text-transform: none;
      font-size: inherit;
    }
  `,
})
export class FacetBoxesComponent {
  /**
   * A name counts within its list only: "A" ticked among the brands leaves "A" among the sizes
   * unticked. The value 'brand' also changes the look, as brand names keep their own case and the
   * others appear in capitals.
   */
  readonly list = input.required<FacetList>();
  protected readonly filter = inject(ProductFilter);
}
