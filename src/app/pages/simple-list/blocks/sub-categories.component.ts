/*
 * Lists the sub-categories of the category that is open in SimpleListPage, and draws nothing if
 * none is open or it has none. A click passes the entry's name to getProductByFilter1, and the
 * entry whose name equals the page's active one is marked as current.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SimpleListPage } from '../simple-list-page';

/** What lies below the opened category. */
@Component({
  selector: 'app-sub-categories',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let opened = page.opened();
    @if (opened && opened.subcategories?.length) {
      <ul class="plain-list" [attr.aria-label]="opened.name">
        @for (entry of opened.subcategories; track $index) {
          <li>
            <button
              type="button"
              class="list-row"
              [attr.aria-current]="entry.name === page.active()"
              (click)="page.getProductByFilter1(entry.name)"
            >
              {{ entry.name }}
            </button>
          </li>
        }
      </ul>
    }
  `,
  styleUrl: './category-rows.scss',
  styles: `
    ul {
      font-size: 0.9375rem;

      @media (min-width: 768px) {
        margin: 0.25rem 0 0.25rem 1rem;
      }
    }
  `,
})
export class SubCategoriesComponent {
  /**
   * Shared with the category list around it, whose clicks decide what is opened here.
   */
  protected readonly page = inject(SimpleListPage);
}
