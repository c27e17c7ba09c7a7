/*
 * Renders the categories as buttons and places the sub-categories: inside the opened row in a wide
 * window, in one block after the list in a narrow one. A click passes the category to the page's
 * getProductByFilter and then stores its index, which highlights the row. What is opened, active
 * or selected is kept in SimpleListPage and read back from there, so this component holds no
 * selection of its own. After a render in a narrow window it scrolls the strip until the marked
 * category shows.
 */
import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, inject, viewChild } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { PictureComponent } from '../../../ui/picture.component';
import { narrowWindow } from '../narrow-window';
import { SimpleListPage } from '../simple-list-page';
import { SubCategoriesComponent } from './sub-categories.component';

/** The menu of categories: with pictures at Moribel, below a "Clear" elsewhere. */
@Component({
  selector: 'app-category-list',
  imports: [PictureComponent, SubCategoriesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (!pictured && !narrow()) {
      <div class="clear">
        @if (page.active()?.trim()) {
          <button type="button" class="btn btn-link" (click)="page.clearAll()">Clear</button>
        }
      </div>
    }
    <nav aria-label="Categories of the list">
      <ul class="plain-list" #rows>
        @for (category of page.allCategories(); track $index) {
          @let opened = category.name === page.opened()?.name;
          <li [class.touched]="$index === page.selectedIndex()">
            <button
              type="button"
              class="list-row"
              [attr.aria-current]="opened || category.name === page.active()"
              (click)="page.getProductByFilter(category); page.selectedIndex.set($index)"
            >
              @if (pictured) {
                <app-picture alt="" fit="cover" [src]="category.category_icon" [placeholder]="usualPicture" />
              }
              {{ category.name }}
            </button>
            @if (opened && !narrow()) {
              <app-sub-categories />
            }
          </li>
        }
      </ul>
      @if (narrow()) {
        <app-sub-categories />
      }
    </nav>
  `,
  styleUrl: './category-rows.scss',
  styles: `
    .clear {
      min-height: 2.75rem;

      .btn {
        padding-inline: 0.75rem;
      }
    }
    app-picture {
      flex: none;
      width: 2rem;
      border-radius: 50%;
    }
    @media (min-width: 768px) {
      li {
        margin-bottom: 0.125rem;
        border-radius: 0.5rem;
      }
      .touched {
        background: var(--shop-surface);
      }
    }
  `,
})
export class CategoryListComponent {
  protected readonly page = inject(SimpleListPage);
  private readonly store = inject(Store);
  private readonly rows = viewChild.required<ElementRef<HTMLElement>>('rows');

  protected readonly narrow = narrowWindow();
  protected readonly pictured = this.store.is('Moribel');
  protected readonly usualPicture = this.store.picture('CommonAsset/canape.jpg');

  constructor() {
    // in the strip, the marked category may lie beyond the edge
    afterRenderEffect(() => {
      // These two reads are there for tracking: the effect must run again when the categories
      // arrive or the choice changes, although the marked row itself is looked up in the DOM.
      this.page.allCategories();
      this.page.choice();
      const rows = this.rows().nativeElement;
      // The template sets aria-current on the buttons. In a narrow window the sub-categories lie
      // outside this list, so a match is a category, and the first one is taken. In a wide window
      // the null ends the effect.
      const marked = this.narrow() ? rows.querySelector<HTMLElement>('[aria-current="true"]') : null;
      if (!marked) return;
      const { offsetLeft, offsetWidth } = marked;
      // Both edges must be visible. offsetLeft counts from the nearest positioned ancestor, so
      // comparing it with scrollLeft relies on the styles putting that origin at the start of the
      // strip.
      const inView = offsetLeft >= rows.scrollLeft && offsetLeft + offsetWidth <= rows.scrollLeft + rows.clientWidth;
      // Centres the button. In a strip 300 wide, a button at 500 with width 100 gives 500 - (300 -
      // 100) / 2 = 400, so it shows from 100 to 200. A negative result, as for a button near the
      // start, is clamped to 0 by the browser.
      if (!inView) rows.scrollLeft = offsetLeft - (rows.clientWidth - offsetWidth) / 2;
    });
  }
}
