import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { CategoryListComponent } from '../../filter/category-list.component';

/** How many companies there are, and their categories. */
@Component({
  selector: 'app-directory-header',
  imports: [CategoryListComponent, ListingHeaderComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-listing-header><app-category-list /></app-listing-header>',
})
export class DirectoryHeaderComponent {}
