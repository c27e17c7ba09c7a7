/*
 * Chooses the card component for a product and passes that choice, with the page's category, to
 * the shared promoted grid.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { PromotedGridComponent } from '../../blocks/promoted-grid.component';
import { ListingPage } from '../../listing-page';
import { ColourCardComponent } from './colour-card.component';
import { EnquiryCardComponent } from './enquiry-card.component';
import { SizeCardComponent } from './size-card.component';

/** Stock goods are bought by size and colour; what is made to order takes an enquiry. */
@Component({
  selector: 'app-yestrum-grid',
  imports: [PromotedGridComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: ` <app-promoted-grid [cardOf]="cardOf" [last]="page.category()" /> `,
})
export class YestrumGridComponent {
  protected readonly page = inject(ListingPage);

  /**
   * A 'Variable' product with a `variant_child` gets the colour card; one without it, or without
   * any `variant`, gets the size card. A type other than 'Variable' and 'Simple' yields undefined,
   * so no card is named for it.
   */
  protected readonly cardOf = ({ product_type, variant }: ProductRecord) => {
    if (product_type === 'Variable') return variant?.variant_child ? ColourCardComponent : SizeCardComponent;
    return product_type === 'Simple' ? EnquiryCardComponent : undefined;
  };
}
