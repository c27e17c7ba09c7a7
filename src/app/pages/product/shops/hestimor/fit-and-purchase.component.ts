import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { AddOrStepComponent } from '../../blocks/purchase/add-or-step.component';
import { ProductChoice } from '../../state/product-choice';

@Component({
  selector: 'app-fit-and-purchase',
  imports: [AddOrStepComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p>{{ fitNote }}</p>
    @if (size(); as variant) {
      <app-add-or-step label="Add to Cart" [variant]="variant" />
    }
  `,
  styles: `
    p {
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
    app-add-or-step {
      max-width: 32rem;
    }
  `,
})
export class FitAndPurchaseComponent {
  protected readonly fitNote = inject(Store).texts('productDetails').fitNote;
  protected readonly size = inject(ProductChoice).flagged;
}
