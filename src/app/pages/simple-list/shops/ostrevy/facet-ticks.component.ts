/*
 * Draws a group of checkboxes for material and one for weight, leaving out a group without
 * entries. The entries come from ListedProducts, while the ticked names live in SimpleListPage. A
 * change calls `tick`, which updates those names, goes back to page 1 and loads again, and the new
 * reply may in turn change the entries.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListedProducts } from '../../listed-products';
import { SimpleListPage } from '../../simple-list-page';

/** The materials and weights of the latest reply. A tick acts at once. */
@Component({
  selector: 'app-facet-ticks',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (facet of facets; track facet.ticked) {
      @if (facet.entries().length) {
        <fieldset>
          <legend>{{ facet.legend }}</legend>
          @for (entry of facet.entries(); track entry.name) {
            <label class="list-row">
              <input
                #box
                type="checkbox"
                class="form-check-input m-0"
                [checked]="page[facet.ticked]().includes(entry.name)"
                (change)="page.tick(facet.ticked, entry.name, box.checked)"
              />&nbsp;{{ entry.name }}{{ facet.unit }}
            </label>
          }
        </fieldset>
      }
    }
  `,
  styles: `
    fieldset {
      margin-top: 0.75rem;
      padding-top: 0.75rem;
      border-top: 1px solid var(--shop-line);
    }
    legend {
      padding-inline: 0.75rem;
      font-size: 1rem;
      font-weight: 650;
    }
    label {
      cursor: pointer;
    }
  `,
})
export class FacetTicksComponent {
  protected readonly page = inject(SimpleListPage);
  private readonly listed = inject(ListedProducts);

  /**
   * `ticked` is both the key of the signal on SimpleListPage and the facet argument of `tick`, so
   * `as const` must keep it a literal type. `entries` holds the signals themselves, which the
   * template calls, so this array need not be rebuilt after a reply. The unit is for display: an
   * entry named 5 reads "5kg", but 5 is what gets ticked.
   */
  protected readonly facets = [
    { legend: 'Material', entries: this.listed.material, ticked: 'materialarr', unit: '' },
    { legend: 'Weight', entries: this.listed.weight, ticked: 'weightarr', unit: 'kg' },
  ] as const;
}
