import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ColourSwatchesComponent } from '../../blocks/choice/colour-swatches.component';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The colours of the chosen size. */
@Component({
  selector: 'app-colours',
  imports: [ColourSwatchesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.product()) {
      <h2>COLORS</h2>
      <app-colour-swatches [thumbnails]="true" />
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
  protected readonly page = inject(ProductDetailsPage);
}
