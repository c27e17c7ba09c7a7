import { Injectable, inject } from '@angular/core';
import { PackageCart } from '../../cart/packages/package-cart';
import { Choices, PackageLine } from '../../cart/packages/package-lines';
import { Busy } from '../../core/requests/busy';
import { ProductRecord } from '../../core/records/records';
import { Dialogs } from '../../ui/dialog/dialogs';
import { ChoiceDialogComponent } from './choice-dialog.component';

/** Changes of the cart for which a dialog asks for the customer's choices first. */
@Injectable({ providedIn: 'root' })
export class PackageChooser {
  private readonly cart = inject(PackageCart);
  private readonly dialogs = inject(Dialogs);
  private readonly choosing = new Busy();

  /** `asks`: whether the dialog opens for this product. The menu and the cart page differ in this. */
  add(product: ProductRecord, asks: boolean): Promise<void> {
    return this.cart.add(product, asks ? () => this.ask(product) : undefined);
  }

  async customizeItem(line: PackageLine): Promise<void> {
    const choices = line.product && (await this.ask(line.product, line));
    if (choices) this.cart.rechoose(line, choices);
  }

  private ask(product: ProductRecord, line?: PackageLine): Promise<Choices | undefined> {
    return this.choosing.run(() => this.dialogs.show<Choices | undefined>(ChoiceDialogComponent, { product, line }));
  }
}
