/*
 * Lays out a listing by handing the shell two things: a heading with a breadcrumb, and a `#cell`
 * template that the shell draws once for each product. The products themselves do not pass through
 * here, since the shell takes them from the same ListingPage that gives the category for the
 * breadcrumb.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { ProductCardComponent } from '../cards/product-card.component';
import { ListingPage } from '../listing-page';
import { GridHeadComponent } from './grid-head.component';
import { ListingShellComponent } from './listing-shell.component';

/** The products of every shop without a layout of its own. */
@Component({
  selector: 'app-default-grid',
  imports: [GridHeadComponent, ListingShellComponent, ProductCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell>
      <app-grid-head [note]="note" [home]="false" [last]="page.category()" />
      <ng-template #cell let-product><app-product-card [product]="product" /></ng-template>
    </app-listing-shell>
  `,
})
export class DefaultGridComponent {
  protected readonly page = inject(ListingPage);
  /**
   * The shop is asked once, when the component is created. The double quotes inside the string are
   * part of the text on the page.
   */
  protected readonly note = inject(Store).is('Elstoven') ? '"INCLUDING TEXT PRINT CHARGES"' : '';
}
