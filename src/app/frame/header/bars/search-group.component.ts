/*
 * Joins the category drop-down and the search box in one line, centred and at most 44rem wide.
 * `categoriesLast` moves the drop-down from before the box into the content of the box.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SearchBoxComponent } from '../../search/search-box.component';
import { HeaderData } from '../header-data';
import { CategoryDropDownComponent } from '../pieces/category-drop-down.component';
import { SearchGroupRow } from './header-row';

/** A search box with the shop's categories before it, or between the field and its button. */
@Component({
  selector: 'app-search-group',
  imports: [CategoryDropDownComponent, SearchBoxComponent],
  template: `
    @let row = this.row();
    @if (!row.categoriesLast) {
      <app-category-drop-down [label]="row.categories" [inTitleCase]="true" />
    }
    <app-search-box [placeholder]="row.placeholder">
      @if (row.categoriesLast) {
        <app-category-drop-down [label]="row.categories" [inTitleCase]="true" />
      }
    </app-search-box>
  `,
  styles: `
    :host {
      display: flex;
      width: min(44rem, 100%);
      margin-inline: auto;
    }
    app-search-box {
      flex: 1 1 auto;
    }
    app-category-drop-down + app-search-box,
    app-search-box app-category-drop-down {
      --search-start: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchGroupComponent {
  /**
   * Both conditions in the template read `categoriesLast`, so the drop-down stands in exactly one
   * place. Left out, it counts as false and the categories come first.
   */
  readonly row = input.required<SearchGroupRow>();

  constructor() {
    // Called in the constructor because `inject` needs an injection context.
    inject(HeaderData).followCategories();
  }
}
