import { Injectable, inject } from '@angular/core';
import { chooseChild, chooseOption } from '../../cart/variants/variant-choice';
import { OptionRecord, ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { ListingPage } from './listing-page';

/** What the customer picks on the cards. A pick stands on the listed record, so the next load ends it. */
@Injectable()
export class ListChoice {
  private readonly page = inject(ListingPage);
  private readonly storage = inject(LocalService);
  /** Elsewhere the children of a new option keep the catalogue's marks. */
  private readonly withChild = inject(Store).is('Vospery', 'Palvestro', 'Yestrum');

  selectOption({ id }: ProductRecord, index: number): void {
    this.change(id, (product) => chooseOption(product, index, { withChild: this.withChild }));
  }

  /** A colour or type of the chosen option. */
  selectColour({ id }: ProductRecord, index: number): void {
    this.change(id, (product) => chooseChild(product, index));
  }

  /** Opens the product's page, which then starts on this variant. */
  openVariant({ id }: ProductRecord, variant: OptionRecord | undefined): void {
    this.storage.set('redirected_from_cart', String(variant?.id ?? null));
    this.page.productDetails(id);
  }

  /** Replaces a listed record with a copy that holds a new pick. */
  change(id: number, choose: (product: ProductRecord) => ProductRecord): void {
    this.page.products.update((products) => products.map((product) => (product.id === id ? choose(product) : product)));
  }
}
