import { Injectable, inject } from '@angular/core';
import { PackageCart } from '../../cart/packages/package-cart';
import { Choices, PackageLine } from '../../cart/packages/package-lines';
import { SecondPress } from '../../cart/second-press';
import { Busy } from '../../core/requests/busy';
import { ProductRecord } from '../../core/requests/records';
import { Dialogs } from '../../ui/dialog/dialogs';
import { ChoiceDialogComponent } from './choice-dialog.component';

/** The changes of the cart that lead through the choice dialog. */
@Injectable({ providedIn: 'root' })
export class PackageChooser {
  private readonly cart = inject(PackageCart);
  private readonly dialogs = inject(Dialogs);
  private readonly secondPress = inject(SecondPress);
  private readonly choosing = new Busy();

  /** `asks` is the page's word on whether this product gets the dialog. */
  add(product: ProductRecord, asks: boolean): Promise<void> {
    return this.cart.add(product, asks ? () => this.ask(product) : undefined);
  }

  async customizeItem(line: PackageLine): Promise<void> {
    const choices = line.product && (await this.ask(line.product, line));
    if (choices) this.cart.rechoose(line, choices);
  }

  private ask(product: ProductRecord, line?: PackageLine): Promise<Choices | undefined> {
    return this.choosing.run(async () => {
      const choices = await this.dialogs.show<Choices | undefined>(ChoiceDialogComponent, { product, line });
      // the page's own buttons lie where the dialog's button was
      if (choices) this.secondPress.shield();
      return choices;
    });
  }
}
