import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { ProductFilterComponent } from '../../filter/product-filter.component';
import { SchoolListsComponent } from './school-lists.component';

/** The choices of the book shop: what pupils need it for. */
@Component({
  selector: 'app-book-header',
  imports: [ListingHeaderComponent, ProductFilterComponent, SchoolListsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-header>
      <app-product-filter><app-school-lists /></app-product-filter>
    </app-listing-header>
  `,
})
export class BookHeaderComponent {}
