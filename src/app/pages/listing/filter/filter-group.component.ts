/*
 * Shows one group of the filter panel: a heading button and, below it, a tree, price handles or
 * checkboxes, as the group's layout entry says. A click sends the reversed state to ProductFilter,
 * which holds the headings of the open groups; the icon, aria-expanded and the hidden body all
 * follow from there.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { IconComponent } from '../../../ui/icon.component';
import { CategoryRowsComponent } from './category-rows.component';
import { FacetBoxesComponent } from './facet-boxes.component';
import { FacetGroup } from './filter-layout';
import { PriceHandlesComponent } from './price-handles.component';
import { ProductFilter } from './product-filter';

/** A heading that opens and closes what there is to choose below it. */
@Component({
  selector: 'app-filter-group',
  imports: [CategoryRowsComponent, FacetBoxesComponent, IconComponent, PriceHandlesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let choices = filter.choices(group().list);
    @if (group().always || choices.length) {
      <h3 [class.capitals]="group().capitals">
        <button
          type="button"
          class="plain-button"
          [attr.aria-expanded]="open()"
          (click)="filter.setOpen(group().heading, !open())"
        >
          {{ group().heading }}
          <app-icon [name]="group().icon && !open() ? 'plus' : 'chevron-down'" />
        </button>
      </h3>
      <div [hidden]="!open()">
        @switch (group().shows) {
          @case ('tree') {
            <app-category-rows [categories]="choices" />
          }
          @case ('prices') {
            <app-price-handles />
          }
          @default {
            <app-facet-boxes [list]="group().list" />
          }
        }
      </div>
    }
  `,
  styleUrl: './group-heading.scss',
  styles:
    '.capitals button { padding-block: 0.5rem; font-size: 0.875rem; text-align: start; text-transform: uppercase; }',
})
export class FilterGroupComponent {
  /**
   * Without `always`, the list decides whether the group appears at all. This goes for the price
   * handles too, although they take their scale from constants and not from the list.
   */
  readonly group = input.required<FacetGroup>();
  protected readonly filter = inject(ProductFilter);
  /**
   * The heading serves as the key, so two groups with the same heading would open and close
   * together.
   */
  protected readonly open = computed(() => this.filter.isOpen(this.group().heading));
}
