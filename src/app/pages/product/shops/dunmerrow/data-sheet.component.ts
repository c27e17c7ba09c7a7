/*
 * Shows the size chart and turns the product's raw attributes into titled sections of name and
 * value pairs. The attributes are untyped, so they pass through a shape check before the computed
 * list reads them. Chart, divider and sections are decided separately, and a product may show any
 * mix of them.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { fields, listOf, text } from '../../../../core/records/shapes';
import { PictureComponent } from '../../../../ui/picture.component';
import { DividerComponent } from '../../blocks/divider.component';
import { Section } from '../../blocks/sections/section';
import { SectionsComponent } from '../../blocks/sections/sections.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';

/**
 * Describes the nested attributes: a list of titled sections, each with its own list of pairs.
 */
const sectionsShape = listOf(
  fields({ section_title: text, attr: listOf(fields({ attr_name: text, attr_value: text })) }),
);

/** The size chart and the technical data. */
@Component({
  selector: 'app-data-sheet',
  imports: [DividerComponent, PictureComponent, SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.chartImages(); as chart) {
      <app-picture ratio="4 / 3" alt="Size chart" [src]="chart" />
    }
    @if (page.newProductDetails()?.product_type === 'Variable') {
      <app-divider />
    }
    @if (sections().length) {
      <app-sections [sections]="sections()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    app-picture {
      --picture-background: var(--shop-surface);
      border-radius: 0.75rem;
    }
  `,
})
export class DataSheetComponent {
  protected readonly facts = inject(ProductFacts);
  /**
   * The divider hangs on the Variable type alone, not on whether a chart or sections are there.
   */
  protected readonly page = inject(ProductDetailsPage);

  /**
   * A section titled Fabric with the pair Width and 44 becomes the heading "Fabric :" and the fact
   * "Width :", 44. Absent attributes give an empty list, which draws no block.
   */
  protected readonly sections = computed(() =>
    (sectionsShape(this.page.product()?.['attributes']) ?? []).map(({ section_title = '', attr = [] }): Section => ({
      heading: `${section_title} :`,
      facts: attr.map(({ attr_name = '', attr_value }) => [`${attr_name} :`, attr_value]),
      joined: true,
    })),
  );
}
