/*
 * Turns the ids stored in a cart line into dish names, adds dishes again with the loaded stock
 * status, and opens checkout only within the acceptance times. Both loads start in the constructor
 * and nothing waits for them: names appear once the products signal is filled, and a press on
 * checkout repeats the load of missing times.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { AcceptanceWindows } from '../../../cart/hours/acceptance-windows';
import { closedShop } from '../../../cart/hours/closed-shop';
import { isCustomisable, variantIdOf } from '../../../cart/packages/package-choices';
import { PackageLine } from '../../../cart/packages/package-lines';
import { TimeWindow, isOpen } from '../../../cart/hours/time-windows';
import { titleCase } from '../../../catalogue/words/title-case';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { Busy } from '../../../core/requests/busy';
import { somethingBad } from '../../../core/requests/failure.service';
import { ProductRecord } from '../../../core/records/records';
import { CheckoutTaxService } from '../../../order/totals/checkout-tax.service';
import { PackageChooser } from '../package-chooser';

/** Loads the names of the chosen dishes, and leads to checkout within the opening hours. */
@Injectable()
export class PackageCartPage {
  private readonly alerts = inject(AlertService);
  private readonly catalogue = inject(CheckoutTaxService);
  private readonly chooser = inject(PackageChooser);
  private readonly hours = inject(AcceptanceWindows);
  private readonly router = inject(Router);
  private readonly visit = inject(DestroyRef);
  private readonly attempt = new Busy();

  /**
   * Empty until the products arrive. Being a signal, it makes a template that calls `contentsOf`
   * show the names then.
   */
  private readonly allProducts = signal<readonly ProductRecord[]>([]);
  /**
   * `undefined` means not loaded yet. An empty list counts as loaded and is left to `isOpen`.
   */
  private acceptanceTiming?: readonly TimeWindow[];

  constructor() {
    void this.getAcceptanceTimings();
    void this.catalogue.getAllProducts().then((products) => this.allProducts.set(products));
  }

  /** The dishes of the bundle in brackets, then the chosen ones. */
  contentsOf({ bundle_products = [], add_onproducts = [], checked_products = [] }: PackageLine): string {
    const served = `(Served with ${titleCase(this.getproductNameList(bundle_products))}${add_onproducts.length ? '' : ')'}`;
    // With no bundle, the text would start with a space, which `trim` removes.
    return `${bundle_products.length ? served : ''} ${this.getproductNameList(checked_products)}`.trim();
  }

  /** Unlike on the menu, a bundle without choices needs no dialog here. */
  addToCart(product: ProductRecord): Promise<void> {
    // a line remembers its dish as it was when it was added
    const { stock_status } = this.allProducts().find(({ id }) => id === product.id) ?? product;
    // Only the stock status is taken from the loaded list; without a match there, the product
    // keeps its own.
    return this.chooser.add({ ...product, stock_status }, isCustomisable(product));
  }

  async goToCheckout(): Promise<void> {
    await this.attempt.run(async () => {
      // Without times nothing can be decided, so this press reports an error and loads them; it
      // takes another press to go on.
      if (!this.acceptanceTiming) {
        this.alerts.error(somethingBad, briefly);
        await this.getAcceptanceTimings();
      } else if (isOpen(this.acceptanceTiming)) await this.router.navigateByUrl('/checkout-new');
      else this.alerts.error(closedShop, briefly);
    });
  }

  private getproductNameList(entries: readonly (string | number)[]): string {
    // An id without a loaded product yields an empty array, which `flatMap` drops: Rice, an
    // unknown id and Dal give "Rice,Dal".
    return entries
      .flatMap((entry) => this.allProducts().find(({ id }) => id === variantIdOf(entry))?.name ?? [])
      .join(',');
  }

  private async getAcceptanceTimings(): Promise<void> {
    const { windows, packageWindows, message } = await this.hours.load();
    // Loads can overlap, so times already held are kept, and a later failure cannot clear them.
    this.acceptanceTiming ??= packageWindows;
    const failed = !windows && !this.acceptanceTiming;
    // A reply that comes after the page was left must not raise an alert elsewhere.
    if (failed && !this.visit.destroyed) this.alerts.error(message || somethingBad, briefly);
  }
}
