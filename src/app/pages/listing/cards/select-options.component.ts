import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { ListingPage } from '../listing-page';

/** In place of an add button on a card that offers no options: the product's page asks for one before it sells any. */
@Component({
  selector: 'app-select-options',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" class="btn btn-outline-primary" (click)="page.productDetails(product().id)">
      Select Options<span class="visually-hidden">: {{ product().name }}</span>
    </button>
  `,
  styleUrl: './card-button.scss',
  styles: ':host { display: grid; }',
})
export class SelectOptionsComponent {
  readonly product = input.required<ProductRecord>();
  protected readonly page = inject(ListingPage);
}
