/*
 * Offers the child options of the chosen size as swatches and passes a pick to
 * choice.selectColour(), keeping no state of its own.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ColourSwatchesComponent } from '../../../../showcase/choice/colour-swatches.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The colours of the chosen size. */
@Component({
  selector: 'app-colours',
  imports: [ColourSwatchesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.product()) {
      <h2>COLORS</h2>
      <app-colour-swatches
        [thumbnails]="true"
        [colours]="choice.chosen()?.option?.child"
        (picked)="choice.selectColour($event)"
      />
    }
  `,
  styles: `
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }
  `,
})
export class ColoursComponent {
  protected readonly choice = inject(ProductChoice);
  /**
   * Only guards the block: once there is a product the heading appears, even if no size is chosen
   * and the swatches receive undefined.
   */
  protected readonly page = inject(ProductDetailsPage);
}
