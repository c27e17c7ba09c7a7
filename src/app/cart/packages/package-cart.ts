import { Injectable, computed, inject } from '@angular/core';
import { titleCase } from '../../catalogue/words/title-case';
import { AlertService, briefly, nameInMessage } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { packagesIn } from '../../core/records/cart-sums';
import { ProductRecord } from '../../core/records/records';
import { listOf } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { CartNewService } from '../cart-new.service';
import { hasPrice, isSoldOut } from '../goes-into-cart';
import { CartLimit } from '../quantities/cart-limit.service';
import {
  Choices,
  PackageLine,
  packageLineShape,
  withChoices,
  withOneLess,
  withPackage,
  without,
} from './package-lines';

const linesShape = listOf(packageLineShape);

/** Makes every change that the package pages ask for, each on the cart as it is stored at that moment. */
@Injectable({ providedIn: 'root' })
export class PackageCart {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly limit = inject(CartLimit);
  private readonly store = inject(Store);
  private readonly stored = inject(CartNewService);

  readonly lines = computed((): readonly PackageLine[] => linesShape(this.app.cartPackages()));
  readonly subTotal = computed(() => this.stored.findTotalAmount(this.lines()));

  /**
   * One package more, if there is one and the cart has room. `choose` asks for its choices; without an answer nothing is
   * added.
   */
  async add(product: ProductRecord, choose?: () => Promise<Choices | undefined>): Promise<void> {
    if (!hasPrice(product)) return;
    if (isSoldOut(product, this.store))
      return this.alerts.error(`${nameInMessage(titleCase(product.name))} is out of stock.`, briefly);
    if (!this.hasRoom()) return;
    const choices = choose && (await choose());
    // another tab may have filled the cart while the customer was choosing
    if (choose && !(choices && this.hasRoom())) return;
    this.change((lines) => withPackage(lines, product, choices));
  }

  decrease(line: PackageLine): void {
    this.change((lines) => withOneLess(lines, line));
  }

  remove(line: PackageLine): void {
    this.change((lines) => without(lines, line));
  }

  rechoose(line: PackageLine, choices: Choices): void {
    this.change((lines) => withChoices(lines, line, choices));
  }

  /** Tells the customer when it has none. */
  private hasRoom(): boolean {
    this.app.beforeCartChange();
    const { max } = this.limit;
    const full = packagesIn(this.stored.getCartItems() ?? []) >= max;
    if (full) this.alerts.error(`Sorry, you can not order more than ${max} in an order.`, briefly);
    return !full;
  }

  private change(changed: (lines: readonly PackageLine[]) => readonly PackageLine[]): void {
    this.app.beforeCartChange();
    this.stored.updateToCart(changed(linesShape(this.stored.getCartItems())));
  }
}
