import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProductCardComponent } from '../cards/product-card.component';
import { GridHeadComponent } from './grid-head.component';
import { ListingShellComponent } from './listing-shell.component';

/** The products of every shop without a layout of its own. */
@Component({
  selector: 'app-default-grid',
  imports: [GridHeadComponent, ListingShellComponent, ProductCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell>
      <app-grid-head />
      <ng-template let-product><app-product-card [product]="product" /></ng-template>
    </app-listing-shell>
  `,
})
export class DefaultGridComponent {}
