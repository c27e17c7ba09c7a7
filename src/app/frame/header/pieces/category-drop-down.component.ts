/*
 * Lists the shop's categories in a pop-up and hands the chosen one to `HeaderNavigation`. The list
 * comes from the shared `HeaderData`, and this component asks for it only on "Try again". The
 * first load therefore has to be started elsewhere, by `followCategories` or `getAllCategories`;
 * until then the pop-up says "Loading…".
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { titleCase } from '../../../catalogue/words/title-case';
import { IconComponent } from '../../../ui/icon.component';
import { HeaderData } from '../header-data';
import { HeaderNavigation } from '../header-navigation';
import { HeaderSearch } from '../../search/header-search';
import { PopUpDirective } from '../../pop-up.directive';

/** All categories of the shop, beside the search box. */
@Component({
  selector: 'app-category-drop-down',
  imports: [IconComponent, PopUpDirective],
  template: `
    <div class="header-drop" appPopUp #menu="popUp">
      <button
        type="button"
        class="header-entry"
        [attr.aria-expanded]="menu.isOpen()"
        (click)="search.closePrelist(); menu.toggle()"
      >
        {{ label() }}<app-icon name="chevron-down" />
      </button>
      <div class="header-pop-up" [class.open]="menu.isOpen()">
        @if (data.categoriesFailed()) {
          <p class="header-note">
            The categories could not be loaded.
            <button type="button" class="btn btn-link" (click)="data.getAllCategories()">Try again</button>
          </p>
        } @else {
          <ul class="plain-list header-list">
            @for (category of data.allCategories(); track $index) {
              <li>
                <button
                  type="button"
                  class="list-row"
                  (click)="menu.close(); chosen.emit(); navigation.navigateToList(category)"
                >
                  {{ shown(category.name) }}
                </button>
              </li>
            } @empty {
              <li class="header-note">{{ data.allCategories() ? 'There are no categories yet.' : 'Loading…' }}</li>
            }
          </ul>
        }
      </div>
    </div>
  `,
  styles: `
    .header-drop {
      height: 100%;
    }
    .header-entry {
      height: 100%;
      border: 1px solid var(--shop-line);
      border-right: 0;
      border-radius: var(--search-start, 0.5rem) 0 0 var(--search-start, 0.5rem);
      background: var(--shop-surface);
      font-weight: 500;
    }
    app-icon {
      font-size: 1rem;
    }
    @media (max-width: 600px) {
      .header-entry {
        gap: 0.25rem;
        padding: 0 0.5rem;
        font-size: 0.875rem;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategoryDropDownComponent {
  /**
   * `allCategories` is undefined while nothing has loaded and an empty array when the shop has
   * none, and the two get different notes. `getAllCategories` clears both the list and the failure
   * first, so "Try again" leads back to "Loading…".
   */
  protected readonly data = inject(HeaderData);
  /**
   * On a choice the menu closes and `chosen` goes out before `navigateToList` runs, so the parent
   * is told even if the guest gate then stops the listing.
   */
  protected readonly navigation = inject(HeaderNavigation);
  /**
   * Each press of the button closes the prelist first, so that it does not stay open beside this
   * menu.
   */
  protected readonly search = inject(HeaderSearch);
  readonly label = input('All Categories');
  /**
   * Affects the wording on screen only: `navigateToList` gets the record itself, with its `name`
   * unchanged.
   */
  readonly inTitleCase = input(false);
  readonly chosen = output();

  protected shown(name: string): string {
    if (!this.inTitleCase()) return name;
    // The match ignores case and may sit anywhere in the name, and the fixed wording replaces the
    // whole of it: "pp flute board 3mm" is shown as "PP Flute Board". Other names go through
    // `titleCase`.
    return /pp flute board/i.test(name) ? 'PP Flute Board' : titleCase(name);
  }
}
