/*
 * Lists the cart's content in the header, lets the customer remove rows and leads on to the cart
 * or checkout. Packages, sub-items and plain lines are all turned into the same `Row`, so the
 * template need not know which kind the shop sells. Each row carries its own `remove`, which
 * changes the cart through the matching service; the computed rows and subtotal then follow from
 * the state in `AppService`. After a removal the focus is moved by hand.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { CartLines } from '../../cart/cart-lines.service';
import { CartNewService } from '../../cart/cart-new.service';
import { cartUrl } from '../../cart/cart-url';
import { bagQuantities } from '../../cart/quantities/bag-quantities';
import { subItemsOf } from '../../cart/sub-items/sub-items';
import { SubItemsService } from '../../cart/sub-items/sub-items.service';
import { AppService } from '../../core/requests/app.service';
import { ProductDetailsService } from '../../core/messages/event-buses';
import { focusSuccessor } from '../../core/navigation/focus-successor';
import { MoneyPipe } from '../../core/shop/money';
import { assetShape } from '../../core/records/record-shapes';
import { CartItem, PackageCartItem } from '../../core/records/records';
import { fields, listOf, number, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { titleCase } from '../../catalogue/words/title-case';
import { IconComponent } from '../../ui/icon.component';
import { MovingRowsDirective } from '../../ui/moving-rows.directive';
import { PictureComponent } from '../../ui/picture.component';
import { PopUpDirective } from '../pop-up.directive';
import { CheckoutWay } from './checkout-way';

interface Row {
  /** Stays with the row when others go. */
  key: string;
  name?: string;
  picture?: string;
  quantity: unknown;
  /** Of one piece, as written. */
  price?: string;
  /**
   * May return a promise; the component's `remove` awaits it before it moves the focus.
   */
  remove: () => unknown;
}

/**
 * Reads just the parts of a package line that its row shows or builds its key from.
 */
const packageLooks = fields({
  id: number,
  name: text,
  checked_products: listOf(text),
  product: fields({ assets: listOf(assetShape) }),
});

/** What is in the cart, and the ways to the cart page and to checkout. */
@Component({
  selector: 'app-mini-cart',
  imports: [IconComponent, MovingRowsDirective, PictureComponent, RouterLink],
  providers: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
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

  protected readonly hasPackages = this.store.has('packageCart');
  private readonly hasSubItems = this.store.has('subItems');
  /**
   * Shops with an enquiry cart, and Hestimor, show neither prices nor a subtotal, and
   * `hasCheckout` follows the same rule.
   */
  private readonly hasPrices = !this.store.has('enquiryCart') && !this.store.is('Hestimor');
  protected readonly hasCheckout = this.hasPrices;
  protected readonly cartUrl = cartUrl(this.store);

  /**
   * Packages take precedence over sub-items. One cart line can become several rows where the shop
   * has sub-items, hence `flatMap`.
   */
  protected readonly rows = computed((): readonly Row[] => {
    if (this.hasPackages) return this.app.cartPackages().map((line, index) => this.packageRow(line, index));
    const lines = this.app.cartProducts.results();
    return this.hasSubItems ? lines.flatMap((line) => this.subItemRows(line)) : lines.map((line) => this.lineRow(line));
  });

  /**
   * Undefined means that no subtotal is to be shown, which differs from a subtotal of zero.
   */
  protected readonly subTotal = computed(() => {
    if (!this.hasPrices || !this.app.showSubTotal()) return undefined;
    return this.money.transform(
      this.hasPackages ? this.packages.findTotalAmount(this.app.cartPackages()) : this.app.cartSubTotal(),
      'grouped',
    );
  });

  protected async goToCheckout(): Promise<void> {
    await this.checkout.goToCheckout();
    // Closes after the attempt has ended, whether it led to checkout, to the cart or nowhere.
    this.popUp?.close();
  }

  /** The focus stays in the list, for those who empty it with the keyboard. */
  protected async remove(row: Row, index: number): Promise<void> {
    await row.remove();
    // The removed row's button is in the page until the next rendering, so the buttons are counted
    // after it. The injector is passed because the injection context is gone after the `await`.
    afterNextRender(
      () => {
        const buttons = this.host.querySelectorAll<HTMLElement>('li button');
        // The next row has moved up to `index`. Where the last of three rows went, index 2 is
        // capped to 1, the new last one. In an emptied list the index becomes -1, no button is
        // found, and the first link takes the focus. This counts on one button per row.
        focusSuccessor(buttons[Math.min(index, buttons.length - 1)] ?? this.host.querySelector<HTMLElement>('a'));
      },
      { injector: this.injector },
    );
  }

  private lineRow(line: CartItem): Row {
    return {
      key: String(line.product_id),
      name: line.product_name,
      picture: line.image_source,
      quantity: line.quantity,
      price: this.hasPrices ? this.money.transform(line.cost, 'grouped') : undefined,
      // The notice goes out after the change has finished, so listeners do not hear of a removal
      // that is still under way.
      remove: async () => {
        await this.lines.changeQuantity(line, 'remove', bagQuantities);
        this.productPage.updateAdminFormEvent({ name: 'removeCart' });
      },
    };
  }

  /**
   * The rows of one line share its product id, so the name is part of the key. They carry no
   * price.
   */
  private subItemRows(line: CartItem): Row[] {
    return subItemsOf(line).map(({ name, count }) => ({
      key: `${line.product_id} ${name}`,
      name,
      picture: line.image_source,
      quantity: count,
      remove: () => this.subItems.change(line, name, 'remove'),
    }));
  }

  /**
   * A line that does not fit `packageLooks` still gets a row, without name or picture; quantity
   * and total come from the line itself.
   */
  private packageRow(line: PackageCartItem, index: number): Row {
    const { id, name, checked_products, product } = packageLooks(line) ?? {};
    return {
      // as `identityOf`, whose file the other shops do without
      key: [id, ...(checked_products ?? [])].join(' '),
      name: titleCase(name),
      picture: product?.assets?.[0]?.image_source,
      quantity: line.package_quantity,
      price: this.money.transform(line.package_total),
      // Compares positions, not contents, so of two equal packages only the chosen one goes. The
      // index stays right because the rows are built anew when the packages change.
      remove: () => this.packages.updateToCart(this.app.cartPackages().filter((_, other) => other !== index)),
    };
  }
}
