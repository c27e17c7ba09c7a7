/*
 * Shows what a product is made of in one of two forms, by its product_type. A Variable product
 * gets colours, as swatches where its variants have children and as a list of names otherwise, and
 * the measures of the chosen variant in two columns. A Simple product gets three lists of names.
 * For other types, and until the product is loaded, nothing is drawn. A picked swatch goes to
 * ProductChoice, and the columns are worked out again when the choice there changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { titleCase } from '../../../../catalogue/words/title-case';
import { Dimensions } from '../../../../core/records/records';
import { ColourSwatchesComponent } from '../../../../showcase/choice/colour-swatches.component';
import { NameListComponent } from '../../blocks/choice/name-list.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';

/** An empty text says that the shape has no such measure. */
function linesOf(dimensions: Dimensions = {}) {
  // The order here is the order on the page. With length "10", width "5" and empty texts for
  // height and diameter, two lines remain. Only the empty text drops a line: a measure that is
  // undefined keeps its label, with no value beside it.
  return (['length', 'width', 'height', 'diameter'] as const)
    .map((measure) => ({ label: `${titleCase(measure)}:`, value: dimensions[measure] }))
    .filter(({ value }) => value !== '');
}

/** Colours and measures of the chosen variant; for a product that is made to order, what it can be made of. */
@Component({
  selector: 'app-colours-and-measures',
  imports: [ColourSwatchesComponent, NameListComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let product = page.newProductDetails();
    @if (product?.product_type === 'Variable') {
      @if (product?.variant?.variant_child) {
        <section>
          <h2>COLORS</h2>
          <app-colour-swatches [colours]="choice.chosen()?.option?.child" (picked)="choice.selectColour($event)" />
        </section>
      } @else {
        <app-name-list heading="COLORS" [of]="product?.color" />
      }
      @if (columns(); as columns) {
        <section>
          <h2>Dimensions</h2>
          <div class="side-by-side">
            @for (column of columns; track column.heading) {
              <div>
                <h3>{{ column.heading }}</h3>
                @for (line of column.lines; track line.label) {
                  <p>
                    <span>{{ line.label }}</span> {{ line.value }}
                  </p>
                }
              </div>
            }
          </div>
        </section>
      }
    } @else if (product?.product_type === 'Simple') {
      <div class="side-by-side">
        <app-name-list heading="Colors" [of]="product?.color" />
        <app-name-list heading="Material" [of]="product?.product_material" />
        <app-name-list heading="Thickness" [of]="product?.thickness" />
      </div>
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
    h3 {
      font-size: 0.8125rem;
      letter-spacing: 0.03em;
    }
    p {
      margin: 0;
    }
    span {
      color: var(--shop-muted);
    }
    .side-by-side {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(6rem, 1fr));
      gap: 1rem;
    }
  `,
})
export class ColoursAndMeasuresComponent {
  /**
   * Shared state of the choice: the swatches read their colours from it and report the picked one
   * to it.
   */
  protected readonly choice = inject(ProductChoice);
  protected readonly page = inject(ProductDetailsPage);

  /**
   * Undefined as long as no variant is chosen, and the template then leaves out the whole section
   * with its heading.
   */
  protected readonly columns = computed(() => {
    const chosen = this.choice.chosen();
    // Measures belong to the innermost level of the choice. Where variants have children, the
    // chosen child carries them; where they have none, the option itself does. An option whose
    // child is still open therefore gives no columns.
    const variant = this.page.product()?.variant?.variant_child ? chosen?.child : chosen?.option;
    // Outer and inner measures go through the same linesOf, so each column drops its empty
    // measures by itself: a round outside can show a diameter beside an inside with length and
    // width.
    return (
      variant && [
        { heading: 'OUTER DIMENSIONS', lines: linesOf(variant.outer_dimensions) },
        { heading: 'INNER DIMENSIONS', lines: linesOf(variant.inner_dimensions) },
      ]
    );
  });
}
