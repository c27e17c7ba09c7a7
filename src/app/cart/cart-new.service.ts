import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/app.service';
import { EventBus } from '../core/event-bus';
import { LocalService } from '../core/local.service';
import { CartCreation, PackageCartItem } from '../core/records';
import { CartStorage } from './cart-storage';

export interface CartData {
  type: 'cartData';
  value: PackageCartItem[];
}

/** Quirrel's cart of packages, kept under the same key as the other shops' cart of products. */
@Injectable({ providedIn: 'root' })
export class CartNewService extends EventBus<CartData> {
  private readonly app = inject(AppService);
  private readonly stored = inject(CartStorage);
  private readonly storage = inject(LocalService);

  updateToCart(lines: PackageCartItem[]): void {
    this.stored.write(lines);
    this.showStored();
    this.updateAPICartDetails();
  }

  /** Counts and announces the stored packages, without sending them. */
  showStored(): void {
    const value = this.getCartItems() ?? [];
    this.app.totalCartItems = value.length;
    this.updateAdminFormEvent({ type: 'cartData', value });
  }

  getCartItems(): PackageCartItem[] | undefined {
    return this.stored.read();
  }

  updateAPICartDetails(): void {
    const products = this.getCartItems();
    const session_id = this.storage.get('session_id');
    if (!products || !session_id) return;
    const cart_creation: CartCreation = {
      products,
      session_id,
      status: 'active',
      total_quantity: products.reduce((sum, { package_quantity }) => sum + (Number(package_quantity) || 0), 0),
      total_items: products.length,
      sub_total: this.findTotalAmount(products),
      userId: this.storage.text('UserId') ?? '',
    };
    this.app.sendCartDetails(this.app.envelope({ payload: { cart_creation } })).catch(() => undefined);
  }

  findTotalAmount(lines: PackageCartItem[]): number {
    return lines.reduce((sum, line) => sum + (Number(line.package_total) * Number(line.package_quantity) || 0), 0);
  }
}
