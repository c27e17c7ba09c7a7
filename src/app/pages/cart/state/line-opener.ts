import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { SubItemsService } from '../../../cart/sub-items/sub-items.service';
import { productById } from '../../../catalogue/product-by-id';
import { ProductOpener } from '../../../catalogue/product-opener';
import { Latest } from '../../../core/requests/latest';
import { productShape } from '../../../core/records/record-shapes';
import { CartItem } from '../../../core/records/records';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { firstOf, positions, text } from '../../../core/records/shapes';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { LocalService } from '../../../core/storage/local.service';
import { GuestGateService } from '../../../customer/guest-gate.service';

interface Way {
  /**
   * "own": the page of this very id. The others are looked up: "parent", the product that a variant belongs to;
   * "variant", the same with the variant chosen; "member", the company that offers it.
   */
  readonly target: 'own' | 'parent' | 'variant' | 'member';
  /** Opens the page of this id at once, and the one that was looked up after it. */
  readonly ownMeanwhile?: true;
  /** Stores the id for the product page, under `redirected_from_cart`. */
  readonly noted?: true;
  /** A guest has to sign in first. "asked" also publishes "ask_login" on `LoginService`. */
  readonly signIn?: 'silently' | 'asked';
}

const ways: Partial<Record<ShopTitle, Way>> = {
  Yestrum: { target: 'parent', noted: true },
  Dunmerrow: { target: 'parent', noted: true },
  Salvinth: { target: 'parent', noted: true, ownMeanwhile: true },
  Pelvandy: { target: 'parent', noted: true, ownMeanwhile: true },
  Wendalis: { target: 'parent', signIn: 'silently' },
  Vospery: { target: 'parent', signIn: 'silently' },
  Vindrakol: { target: 'own', signIn: 'asked' },
  Dristafel: { target: 'parent' },
  Umbrel: { target: 'member' },
};

/**
 * Opens the page of a product from the cart. It is provided in the root, because some look-ups end after the cart page
 * has been left.
 */
@Injectable({ providedIn: 'root' })
export class LineOpener {
  private readonly guests = inject(GuestGateService);
  private readonly products = inject(ProductOpener);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly subItems = inject(SubItemsService);
  private readonly lookUps = new Latest();

  constructor() {
    // a look-up must not take the customer away from a page that they have opened meanwhile
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationStart) this.lookUps.void();
    });
  }

  openLine({ product_id, product }: CartItem): Promise<void> {
    const chosen = this.store.is('Pelvandy') || (this.store.is('Salvinth') && product?.product_type !== 'Simple');
    return chosen ? this.open(product_id, { target: 'variant' }) : this.navigateToDetails(product_id);
  }

  navigateToDetails(id: number): Promise<void> {
    return this.open(id, ways[this.store.title] ?? { target: 'own' });
  }

  async navigateToSubDetails({ product_id, options }: CartItem, name: string): Promise<void> {
    this.subItems.handOver(name, positions(text, '')(options) ?? []);
    await this.products.openProduct(product_id);
  }

  /** Opens the product page, where pictures are uploaded: each piece of such a line has a picture of its own. */
  async openPictures({ product_id }: CartItem): Promise<void> {
    await this.router.navigateByUrl(this.products.urlOf(product_id), { state: { checkoutRedirect: true } });
  }

  private async open(id: number, { target, ownMeanwhile, noted, signIn }: Way): Promise<void> {
    if (signIn && !this.guests.mayPass({ shops: [this.store.title], notice: signIn === 'asked' })) return;
    if (noted) this.storage.set('redirected_from_cart', String(id));
    if (target === 'own' || ownMeanwhile) {
      const opened = await this.products.openProduct(id);
      if (!opened || !ownMeanwhile) return;
    }
    const answer = await this.services.ask('PRODUCT_DETAILS', productById(id), {
      read: firstOf(productShape),
      onFailure: 'quiet',
      latest: this.lookUps,
    });
    if (!answer?.ok || !answer.data) return;
    const parent = answer.data.parent?.id;
    if (!parent) {
      if (target !== 'member' && !ownMeanwhile) await this.products.openProduct(id);
    } else if (target === 'variant') {
      await this.router.navigate(['/product-details', parent, id]);
    } else {
      // replaces the page that was opened at once, so that Back leads to the cart
      const url = this.products.urlOf(parent, target === 'member' ? 'card' : 'page');
      await this.router.navigateByUrl(url, { replaceUrl: ownMeanwhile });
    }
  }
}
