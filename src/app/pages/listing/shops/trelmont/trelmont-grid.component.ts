/*
 * Lays out the listing as a grid of size cards below a heading taken from the category. The shell
 * receives the card as a template and passes each product into it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { titleCase } from '../../../../catalogue/words/title-case';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { ListingPage } from '../../listing-page';
import { SizeChoice } from './size-choice';
import { TrelmontCardComponent } from './trelmont-card.component';

/**
 * Provides SizeChoice here, so the cards drawn from the template share one instance that lives as
 * long as the grid.
 */
@Component({
  selector: 'app-trelmont-grid',
  imports: [GridHeadComponent, ListingShellComponent, TrelmontCardComponent],
  providers: [SizeChoice],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell empty="backButton">
      <app-grid-head [last]="firstCategory()" />
      <ng-template #cell let-product><app-trelmont-card [product]="product" /></ng-template>
    </app-listing-shell>
  `,
})
export class TrelmontGridComponent {
  private readonly page = inject(ListingPage);
  /**
   * Only the part before the first comma is used: "cakes,pies" gives "cakes" before titleCase.
   * Even an empty category splits into one part, so index 0 is a string.
   */
  protected readonly firstCategory = computed(() => titleCase(this.page.category().split(',')[0]));
}
