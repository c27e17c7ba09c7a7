import { Injectable, inject } from '@angular/core';
import { SizeMenu, chooseSize, chosenSizes } from '../../../../cart/sub-items/sub-items';
import { SubItemsService } from '../../../../cart/sub-items/sub-items.service';
import { ProductRecord } from '../../../../core/records/records';
import { ListChoice } from '../../list-choice';
import { ListingPage } from '../../listing-page';

/** The size that the customer puts together on a card. Each card has its own. */
@Injectable()
export class SizeChoice {
  private readonly choice = inject(ListChoice);
  private readonly page = inject(ListingPage);
  private readonly subItems = inject(SubItemsService);

  select({ id }: ProductRecord, menu: SizeMenu, value: string): void {
    this.choice.change(id, (product) => chooseSize(product, menu, value));
  }

  /** Opens the product's page, which then starts on what is chosen here. */
  productSubDetails(product: ProductRecord): void {
    this.subItems.handOver(product.subname ?? '', chosenSizes(product));
    this.page.productDetails(product.id);
  }
}
