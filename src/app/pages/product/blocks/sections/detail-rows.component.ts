/*
 * Builds the rows of label and value for the details section and hands them to the sections
 * component as a single section. The rows start from the fields configured in one group of the
 * product facts, and the shop's title decides whether these are shown alone, extended or replaced.
 * Values come from two records of the page, so the rows are computed again as either of them
 * arrives.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MetaDataMapService } from '../../../../catalogue/metadata-map.service';
import { namesOf } from '../../../../catalogue/words/names-of';
import { FieldRecord } from '../../../../catalogue/product-field-definitions';
import { text } from '../../../../core/records/shapes';
import { rangeOrPrice } from '../../../../core/shop/price';
import { Store } from '../../../../core/shop/store';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { Fact, withUnit } from './section';
import { SectionsComponent } from './sections.component';

/** Category, SKU and the other fields of the "Product Details" group, and the rows that a shop has of its own. */
@Component({
  selector: 'app-detail-rows',
  imports: [SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (group.showondetailpage) {
      <app-sections [sections]="[{ heading, facts: rows() }]" />
    }
  `,
})
export class DetailRowsComponent {
  private readonly facts = inject(ProductFacts);
  private readonly fields = inject(MetaDataMapService);
  private readonly page = inject(ProductDetailsPage);
  private readonly store = inject(Store);

  /**
   * Taken by position: the order of the groups decides which one this is. Its flag switches the
   * whole section, rows special to a shop included.
   */
  protected readonly group = this.facts.groups[4];
  protected readonly heading = this.store.is('Tovrin') ? 'COURSE DETAILS' : 'PRODUCT DETAILS';

  protected readonly rows = computed((): Fact[] => {
    // Either may still be undefined, hence the optional chaining below; a label then stands
    // without its value until the record is there.
    const [record, product] = [this.page.newProductDetails(), this.page.product()];
    const configured = this.group.fields.map((field): Fact => [`${field.labelname}: `, this.valueOf(field)]);
    const brand: Fact = ['Brand: ', record?.brand?.name];
    // Salvinth and Yarrowin add to the configured rows, Harrowind, Tovrin and Trelmont replace
    // them, and other shops show them as they are. A field newly configured for one of the three
    // replacing shops therefore doesn't appear by itself.
    switch (this.store.title) {
      case 'Harrowind':
        return [
          brand,
          ...(this.store.texts('productDetails').facts ?? []).map(({ label, value }): Fact => [label, value]),
        ];
      case 'Salvinth':
        return [
          ...configured,
          brand,
          ['Color: ', withUnit(namesOf(record?.color).join(', '), ' gms')],
          ['Material: ', namesOf(record?.product_material).join(', ')],
          ['Type: ', namesOf(record?.type).join(', ')],
        ];
      case 'Tovrin':
        return [
          ['Category: ', this.category()],
          ['Duration: ', withUnit(product?.course_duration?.duration_in_months, 'Months')],
          ['CTC:', product?.course_duration?.min_course_placement_package],
        ];
      case 'Trelmont':
        return [
          ['Category: ', product?.categories?.[0]?.categories],
          ['Stock Status: ', product?.stock_status],
        ];
      case 'Yarrowin':
        return [...configured, brand];
      default:
        return configured;
    }
  });

  private valueOf({ labelname, nestedinfo }: FieldRecord): string | undefined {
    // Goes by the label and comes before the type checks, so a sale price is treated alike
    // whatever its field type. Where no price text results, the row reads 'Enquiry'.
    if (labelname === 'Sale Price') return text(rangeOrPrice(this.page.newProductDetails()?.pricing?.raw)) ?? 'Enquiry';
    if (nestedinfo.type === 'object') return text(this.fields.findData(this.page.newProductDetails(), nestedinfo));
    // Of the array fields, just 'Category' has a value here; another one keeps its label with
    // nothing beside it.
    return nestedinfo.type === 'array' && labelname === 'Category' ? this.category() : undefined;
  }

  /**
   * Three sources: the list from the facts for Ostrevy, the categories of the detailed record for
   * Marvolt Cosmetics, and the first category name of the other record elsewhere.
   */
  private category(): string | undefined {
    if (this.store.is('Ostrevy')) return this.facts.listcategory().join(',');
    if (!this.store.is('Marvolt Cosmetics')) return this.page.product()?.categorynames?.[0]?.name;
    // The empty array makes flatMap drop entries without a name: A, none, B becomes "A, B" with no
    // stray comma.
    return this.page
      .newProductDetails()
      ?.categories?.flatMap(({ categories }) => categories || [])
      .join(', ');
  }
}
