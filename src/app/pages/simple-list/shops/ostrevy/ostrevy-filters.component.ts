/*
 * Offers the Ostrevy filters in one of two layouts, chosen by the window width. In both, a choice
 * goes straight to SimpleListPage and loads at once, so the list behind the panel already follows
 * while the panel is open, and "Apply Filter" has nothing left to do but close it. The panel's
 * content exists only while `open` is true, and the dialog is bound to that signal in both
 * directions.
 */
import { ChangeDetectionStrategy, Component, inject, linkedSignal } from '@angular/core';
import { brandRule, titleCase } from '../../../../catalogue/words/title-case';
import { ModalDirective } from '../../../../ui/dialog/modal.directive';
import { IconComponent } from '../../../../ui/icon.component';
import { CategoryListComponent } from '../../blocks/category-list.component';
import { SubCategoriesComponent } from '../../blocks/sub-categories.component';
import { narrowWindow } from '../../narrow-window';
import { SimpleListPage } from '../../simple-list-page';
import { FacetTicksComponent } from './facet-ticks.component';

/** Categories, materials and weights: beside the products, or in a panel where the window is narrow. */
@Component({
  selector: 'app-ostrevy-filters',
  imports: [CategoryListComponent, FacetTicksComponent, IconComponent, ModalDirective, SubCategoriesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (narrow()) {
      <button type="button" class="btn btn-outline-secondary" aria-haspopup="dialog" (click)="open.set(true)">
        <app-icon name="filter" /> Filter
      </button>
      <app-sub-categories />
      <dialog class="side-panel" aria-label="Filter" [(appModal)]="open">
        @if (open()) {
          <div class="dialog-frame h-100">
            <header>
              <button type="button" class="btn px-0" (click)="clear()"><app-icon name="chevron-left" /> Back</button>
              <button type="button" class="btn btn-link" (click)="clear()">clear all</button>
            </header>
            <div class="dialog-body">
              @for (category of page.allCategories(); track $index) {
                <button
                  type="button"
                  class="list-row"
                  [attr.aria-current]="category.name === page.choice().name"
                  (click)="page.getProductByFilter(category)"
                >
                  {{ shown(category.name) }}
                </button>
              }
              <app-facet-ticks />
              <div class="dialog-actions">
                <button type="button" class="btn btn-primary w-100" (click)="open.set(false)">Apply Filter</button>
              </div>
            </div>
          </div>
        }
      </dialog>
    } @else {
      <app-category-list />
      <app-facet-ticks />
    }
  `,
  styles: `
    dialog {
      --panel-size: 20rem;
    }
    [aria-current='true'] {
      background: var(--shop-accent-soft);
      color: var(--shop-accent-text);
      font-weight: 650;
    }
  `,
})
export class OstrevyFiltersComponent {
  protected readonly page = inject(SimpleListPage);
  /**
   * Must stay a field initialiser or move to the constructor, because `narrowWindow` needs an
   * injection context.
   */
  protected readonly narrow = narrowWindow();
  /**
   * Writable like a plain signal, but set back to false whenever `narrow` changes. Opened at 700px
   * and then widened to 900px, the panel is gone; back at 700px just the button appears. A plain
   * signal would still be true and bring the panel back unasked.
   */
  protected readonly open = linkedSignal({ source: this.narrow, computation: () => false });

  /**
   * For the label alone. The row is marked and the products are asked for by the category's
   * unchanged name, so this result must not be passed on to SimpleListPage.
   */
  protected shown(name: string): string {
    return brandRule(titleCase(name));
  }

  /**
   * Shared by "Back" and "clear all": it drops the ticked materials and weights, returns the list
   * to page 1 of Decor and closes the panel.
   */
  protected clear(): void {
    this.page.clearAll();
    this.open.set(false);
  }
}
