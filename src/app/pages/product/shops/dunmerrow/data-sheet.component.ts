import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { fields, listOf, text } from '../../../../core/requests/shapes';
import { PictureComponent } from '../../../../ui/picture.component';
import { DividerComponent } from '../../blocks/divider.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';

const sectionsShape = listOf(
  fields({ section_title: text, attr: listOf(fields({ attr_name: text, attr_value: text })) }),
);

/** The size chart and the technical data. */
@Component({
  selector: 'app-data-sheet',
  imports: [DividerComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.chartImages(); as chart) {
      <app-picture ratio="4 / 3" alt="Size chart" [src]="chart" />
    }
    @if (page.newProductDetails()?.product_type === 'Variable') {
      <app-divider />
    }
    @for (section of sections(); track $index) {
      <section>
        <h2>{{ section.section_title }} :</h2>
        <dl>
          @for (row of section.attr; track $index) {
            <dt>{{ row.attr_name }} :</dt>
            <dd>{{ row.attr_value }}</dd>
          }
        </dl>
      </section>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }

    dl {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 0.25rem 1rem;
      margin: 0;
    }
    dt {
      color: var(--shop-muted);
      font-weight: 400;
    }
    dd {
      margin: 0;
    }
  `,
})
export class DataSheetComponent {
  protected readonly facts = inject(ProductFacts);
  protected readonly page = inject(ProductDetailsPage);

  protected readonly sections = computed(() => sectionsShape(this.page.product()?.['attributes']));
}
