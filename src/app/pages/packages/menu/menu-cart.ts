import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { PackageCart } from '../../../cart/packages/package-cart';
import { isBundle, isCustomisable } from '../../../cart/packages/package-choices';
import { PackageLine } from '../../../cart/packages/package-lines';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { ProductRecord } from '../../../core/requests/records';
import { LocalService } from '../../../core/storage/local.service';
import { PackageChooser } from '../package-chooser';

/** What the menu's buttons do to the cart. */
@Injectable()
export class MenuCart {
  private readonly cart = inject(PackageCart);
  private readonly chooser = inject(PackageChooser);
  private readonly header = inject(HeaderPanels);
  private readonly router = inject(Router);
  private readonly storage = inject(LocalService);

  linesOf({ id }: ProductRecord): PackageLine[] {
    return this.cart.lines().filter((line) => line.id === id);
  }

  /** "ADD": adds the dish, or asks for a pincode while none has been accepted. */
  CheckPincode(product: ProductRecord): void {
    if (this.storage.get('is_pincode_validated') === 'true') this.addToCart(product);
    else this.header.open('pincode-model');
  }

  addToCart(product: ProductRecord | undefined): void {
    if (product) void this.chooser.add(product, isCustomisable(product) || isBundle(product));
  }

  /** If the dish is in several lines, the customer picks one on the cart page. */
  decreaseItem(product: ProductRecord): void {
    const lines = this.linesOf(product);
    if (lines.length === 1) this.cart.decrease(lines[0]);
    else void this.router.navigateByUrl('/cart-new');
  }
}
