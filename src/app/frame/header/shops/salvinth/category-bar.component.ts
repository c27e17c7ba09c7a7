import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { HeaderData } from '../../header-data';
import { HeaderEntry, categoryEntry, contactUs } from '../../pieces/header-entries';
import { MenuEntryComponent } from '../../pieces/menu-entry.component';

/** The menu of the wide bar: every top category, then two pages. It appears whole, so that no entry moves aside. */
@Component({
  selector: 'app-category-bar',
  imports: [MenuEntryComponent],
  template: `
    @if (data.allCategories() || data.categoriesFailed()) {
      <nav aria-label="Main" [class.many]="entries().length > 7">
        @for (entry of entries(); track $index) {
          <app-menu-entry [entry]="entry" />
        }
      </nav>
    }
  `,
  styles: `
    /* takes what the logo and the icons leave, however much it holds */
    :host {
      flex: 1 1 0;
      width: 0;
    }
    /* a long name takes two lines, which leaves the bar as high as it was */
    nav {
      --header-wrap: normal;
      display: flex;
      align-items: center;
      line-height: 1.25;
      justify-content: center;
      font-size: clamp(0.8125rem, 1.15vw, 1rem);
    }
    .many {
      flex-wrap: wrap;
    }
    /* in letters: only large ones fill a bar so soon */
    @media (max-width: 68em) {
      nav {
        flex-wrap: wrap;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategoryBarComponent {
  protected readonly data = inject(HeaderData);
  protected readonly entries = computed<HeaderEntry[]>(() => [
    ...(this.data.allCategories() ?? []).map(({ name, subcategories }) => ({
      ...categoryEntry(name),
      category: subcategories && name,
    })),
    { label: 'Size CHART', link: '/sizechart' },
    contactUs,
  ]);
}
