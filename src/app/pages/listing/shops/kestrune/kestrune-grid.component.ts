/*
 * Lays out product cards in the shared listing shell under a heading line made from the page's
 * current search term. The listing page service supplies the term, and the shell hands each
 * product to the cell template.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { ListingPage } from '../../listing-page';
import { KestruneCardComponent } from './kestrune-card.component';

@Component({
  selector: 'app-kestrune-grid',
  imports: [GridHeadComponent, KestruneCardComponent, ListingShellComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell>
      <app-grid-head [crumb]="crumb()" [clears]="false" />
      <ng-template #cell let-product><app-kestrune-card [product]="product" /></ng-template>
    </app-listing-shell>
  `,
})
export class KestruneGridComponent {
  /**
   * A single term "Shoes" gives "Shoes Products", a list ["A", "B"] gives "A Products", and no
   * term or an empty list gives "Products", since the trim drops the leading space.
   */
  private readonly page = inject(ListingPage);

  /** The URL's first term: a category, a search text, or the brands of a combined URL. */
  protected readonly crumb = computed(() => `${[this.page.bbcrumb()].flat().at(0) ?? ''} Products`.trim());
}
