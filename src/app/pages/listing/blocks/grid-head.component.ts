import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { ListingPage } from '../listing-page';
import { SortComponent } from './sort.component';

/** Heading and way back of the standard grid. */
@Component({
  selector: 'app-grid-head',
  imports: [SortComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div>
      <h1 class="section-heading">
        Products
        @if (withNote) {
          <small>"INCLUDING TEXT PRINT CHARGES"</small>
        }
      </h1>
      <nav aria-label="Breadcrumb">
        / <button type="button" class="plain-button" (click)="page.clearAll()">Products</button>
        @if (page.category()) {
          / <span>{{ page.category() }}</span>
        }
      </nav>
    </div>
    @if (sorts) {
      <app-sort class="wide" />
    }
    @if (page.categoryDescription()) {
      <p>{{ page.categoryDescription() }}</p>
    }
  `,
  styleUrl: './grid-head.scss',
})
export class GridHeadComponent {
  protected readonly page = inject(ListingPage);
  protected readonly withNote = inject(Store).is('Elstoven');
  protected readonly sorts = inject(Store).is('Pelvandy');
}
