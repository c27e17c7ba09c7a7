import { Component, ElementRef, Injector, afterNextRender, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { CartLines } from '../../cart/cart-lines.service';
import { CartNewService } from '../../cart/cart-new.service';
import { cartUrl } from '../../cart/cart-url';
import { bagQuantities } from '../../cart/quantities/bag-quantities';
import { subItemsOf } from '../../cart/sub-items/sub-items';
import { SubItemsService } from '../../cart/sub-items/sub-items.service';
import { AppService } from '../../core/requests/app.service';
import { ProductDetailsService } from '../../core/messages/event-buses';
import { MoneyPipe } from '../../core/shop/money';
import { CartItem, PackageCartItem, ProductRecord } from '../../core/requests/records';
import { Store } from '../../core/shop/store';
import { titleCase } from '../../catalogue/title-case';
import { IconComponent } from '../../ui/icon.component';
import { PictureComponent } from '../../ui/picture.component';
import { PopUpDirective } from '../header/pop-up.directive';
import { CheckoutWay } from './checkout-way';

interface Row {
  name?: string;
  picture?: string;
  quantity: unknown;
  /** Of one piece, as written. */
  price?: string;
  remove: () => unknown;
}

/** What is in the cart, and the ways to the cart page and to checkout. */
@Component({
  selector: 'app-mini-cart',
  imports: [IconComponent, PictureComponent, RouterLink],
  providers: [MoneyPipe],
  templateUrl: './mini-cart.component.html',
  styleUrl: './mini-cart.component.scss',
})
export class MiniCartComponent {
  protected readonly app = inject(AppService);
  protected readonly checkout = inject(CheckoutWay);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly lines = inject(CartLines);
  private readonly money = inject(MoneyPipe);
  private readonly packages = inject(CartNewService);
  protected readonly popUp = inject(PopUpDirective, { optional: true });
  private readonly productPage = inject(ProductDetailsService);
  private readonly store = inject(Store);
  private readonly subItems = inject(SubItemsService);

  protected readonly hasPackages = this.store.is('Quirrel');
  private readonly hasSubItems = this.store.is('Trelmont');
  private readonly hasPrices = !this.store.is('Umbrel', 'Hestimor', 'Trelmont');
  protected readonly hasCheckout = this.hasPrices;
  protected readonly cartUrl = cartUrl(this.store);
  private cartData: readonly PackageCartItem[] = [];

  constructor() {
    if (!this.hasPackages) return;
    // whatever a notice brings, the stored cart counts: it may have ended with the browsing session since
    this.packages.currentData.pipe(takeUntilDestroyed()).subscribe(() => {
      this.cartData = this.packages.getCartItems() ?? [];
    });
  }

  protected get rows(): Row[] {
    if (this.hasPackages) return this.cartData.map((line, index) => this.packageRow(line, index));
    const lines = this.app.cartProducts.results();
    return this.hasSubItems ? lines.flatMap((line) => this.subItemRows(line)) : lines.map((line) => this.lineRow(line));
  }

  protected get subTotal(): string | undefined {
    if (!this.hasPrices || !this.app.showSubTotal()) return undefined;
    return this.money.transform(
      this.hasPackages ? this.packages.findTotalAmount(this.cartData) : this.app.cartSubTotal(),
      'grouped',
    );
  }

  protected async goToCheckout(): Promise<void> {
    await this.checkout.goToCheckout();
    this.popUp?.close();
  }

  /** The focus stays in the list, for those who empty it with the keyboard. */
  protected async remove(row: Row, index: number): Promise<void> {
    await row.remove();
    afterNextRender(
      () => {
        const buttons = this.host.querySelectorAll<HTMLElement>('li button');
        (buttons[Math.min(index, buttons.length - 1)] ?? this.host.querySelector<HTMLElement>('a'))?.focus();
      },
      { injector: this.injector },
    );
  }

  private lineRow(line: CartItem): Row {
    return {
      name: line.product_name,
      picture: line.image_source,
      quantity: line.quantity,
      price: this.hasPrices ? this.money.transform(line.cost, 'grouped') : undefined,
      remove: async () => {
        await this.lines.changeQuantity(line, 'remove', bagQuantities);
        this.productPage.updateAdminFormEvent({ name: 'removeCart' });
      },
    };
  }

  private subItemRows(line: CartItem): Row[] {
    return subItemsOf(line).map(({ name, count }) => ({
      name,
      picture: line.image_source,
      quantity: count,
      remove: () => this.subItems.change(line, name, 'remove'),
    }));
  }

  private packageRow(line: PackageCartItem, index: number): Row {
    const { name, product } = line as { name?: string; product?: ProductRecord };
    return {
      name: titleCase(name),
      picture: product?.assets?.[0]?.image_source,
      quantity: line.package_quantity,
      price: this.money.transform(line.package_total),
      remove: () => this.packages.updateToCart(this.cartData.filter((_, other) => other !== index)),
    };
  }
}
