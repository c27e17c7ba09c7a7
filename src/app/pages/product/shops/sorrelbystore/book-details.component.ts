/*
 * Hands facts.contentOtherDesc() to the sections block as the single markup entry of one section,
 * without checking first whether there is any content.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SectionsComponent } from '../../blocks/sections/sections.component';
import { ProductFacts } from '../../state/product-facts';

@Component({
  selector: 'app-book-details',
  imports: [SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<app-sections [sections]="[{ heading: 'Book Details :', markup: [facts.contentOtherDesc()] }]" />`,
})
export class BookDetailsComponent {
  protected readonly facts = inject(ProductFacts);
}
