/*
 * Lists the product's materials under one heading when the record's type is 'Simple'. Other types,
 * and a page without a record, get no output.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NameListComponent } from '../../blocks/choice/name-list.component';
import { ProductDetailsPage } from '../../state/product-details-page';

/** What a product without variants is made of. */
@Component({
  selector: 'app-materials',
  imports: [NameListComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let product = page.newProductDetails();
    @if (product?.product_type === 'Simple') {
      <app-name-list heading="MATERIAL" [of]="product?.product_material" />
    }
  `,
})
export class MaterialsComponent {
  /**
   * Public to the template, which reads the record once into a local variable.
   */
  protected readonly page = inject(ProductDetailsPage);
}
