import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { PackageCart } from '../../../cart/packages/package-cart';
import { isBundle, isCustomisable } from '../../../cart/packages/package-choices';
import { PackageLine } from '../../../cart/packages/package-lines';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { ProductRecord } from '../../../core/records/records';
import { LocalService } from '../../../core/storage/local.service';
import { PackageChooser } from '../package-chooser';
import { MenuPage } from './menu-page';

/** What the menu's buttons do to the cart. */
@Injectable()
export class MenuCart {
  private readonly cart = inject(PackageCart);
  private readonly chooser = inject(PackageChooser);
  private readonly header = inject(HeaderPanels);
  private readonly menu = inject(MenuPage);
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
    // a line remembers its dish as it was when it was added
    const dish = this.menu.selectedCategoryProducts()?.find(({ id }) => id === product?.id) ?? product;
    if (dish) void this.chooser.add(dish, isCustomisable(dish) || isBundle(dish));
  }

  /** If the dish is in several lines, the customer picks one on the cart page. */
  decreaseItem(product: ProductRecord): void {
    const lines = this.linesOf(product);
    if (lines.length === 1) this.cart.decrease(lines[0]);
    else void this.router.navigateByUrl('/cart-new');
  }
}
