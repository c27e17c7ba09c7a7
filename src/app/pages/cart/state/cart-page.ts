/*
 * Holds what the blocks of the cart page share: the lines as a signal, the total derived from
 * them, and the methods that change them. Changes go through the cart services and are not written
 * to the signal here. Creating the class starts the work of a visit, such as saving the cart again
 * and asking for the promotion banner.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { CartLines, QuantityIntent } from '../../../cart/cart-lines.service';
import { CartService } from '../../../cart/cart.service';
import { plainTotal } from '../../../cart/promotions/promotions';
import { RepricingService } from '../../../cart/promotions/repricing.service';
import { cartPageQuantities } from '../../../cart/quantities/cart-page-quantities';
import { ruleFor } from '../../../cart/quantities/quantity-rules';
import { StoredCart } from '../../../cart/stored-cart';
import { ListingOpener } from '../../../catalogue/listing-opener';
import { doublePressMs } from '../../../core/messages/double-press';
import { NavbarService } from '../../../core/messages/event-buses';
import { LoaderService } from '../../../core/messages/loader.service';
import { AppService } from '../../../core/requests/app.service';
import { CartItem } from '../../../core/records/records';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { fields, firstOf, number, text } from '../../../core/records/shapes';
import { StartUpSettings } from '../../../core/requests/start-up-settings';
import { Store } from '../../../core/shop/store';
import { LocalService } from '../../../core/storage/local.service';
import { GuestGateService } from '../../../customer/guest-gate.service';
import { windowUpTo } from '../../../ui/window-width';

/** The lines of the cart, what they cost, and their changes. */
@Injectable()
export class CartPage {
  private readonly cart = inject(CartService);
  private readonly cartLines = inject(CartLines);
  private readonly guests = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly loader = inject(LoaderService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly narrow = windowUpTo(600);

  readonly lines = inject(AppService).cartProducts.results;
  /**
   * Amounts of 100 and 250 give 350; an empty cart gives 0.
   */
  readonly totalPrice = computed(() => this.lines().reduce((sum, line) => sum + this.amountOf(line), 0));
  /** Markup. */
  readonly banner = signal('');
  /** The message of the last visit, stored here or by the header; `null` if there was none. */
  readonly lastBanner = this.storage.get('promotion_message');

  /**
   * The field initialisers have run by now, so `lastBanner` holds the earlier message even after
   * the request below stores a new one. The steps marked `void` are not waited for.
   */
  constructor() {
    window.scrollTo(0, 0);
    inject(StoredCart).resaveCart();
    inject(RepricingService).askOwed();
    void inject(StartUpSettings).replaceGuesses();
    inject(NavbarService).updateAdminFormEvent('clearSearchTerm');
    if (!this.store.has('enquiryCart')) void this.getPromotionBanner();
  }

  /** Salvinth shows the promoted price of a line. The other shops show promotions only in checkout. */
  amountOf(line: CartItem): number {
    const promoted = this.store.is('Salvinth') ? number(line.product?.['discount_value']) : undefined;
    // With `??`, a promoted price of 0 counts as a price; only a missing one falls back to the
    // plain total.
    return promoted ?? plainTotal(line);
  }

  async changeQuantity(line: CartItem, intent: QuantityIntent): Promise<void> {
    // Read once, so that the rule and the loader go by the same width even if the window is
    // resized meanwhile.
    const narrow = this.narrow();
    const rule = ruleFor(cartPageQuantities, this.store.title, ...(narrow ? (['narrow'] as const) : []));
    // Not awaited yet: the loader has to be told while the change is still under way.
    const change = this.cartLines.changeQuantity(line, intent, rule);
    // In Harrowind, "up" is covered at any width and "down" only in a wide window. "remove" is not
    // covered, nor is any change in other shops.
    const covers = this.store.is('Harrowind') && (intent === 'up' || (intent === 'down' && !narrow));
    const priced = async () => (await change)?.priced;
    if (!covers) this.loader.putOff(doublePressMs);
    // A covered change is waited for until its `priced` has settled, the others only until the
    // change itself has.
    await (covers ? this.loader.cover(priced(), '', doublePressMs) : change);
  }

  removeItem(line: CartItem): Promise<void> {
    return this.changeQuantity(line, 'remove');
  }

  ClearCart(): void {
    this.cart.updateCartItem([]);
  }

  /** "CONTINUE SHOPPING": opens the listing of all products. */
  productListing(): void {
    if (this.guests.mayPass()) void this.listing.openListing();
  }

  private async getPromotionBanner(): Promise<void> {
    const answer = await this.services.ask(
      'PROMOTIONS_BANNER',
      {},
      { read: firstOf(fields({ eligible_banner_message: text })), accept: 'confirmed', onFailure: 'quiet' },
    );
    // An answer without a message empties the banner.
    if (answer.ok) this.banner.set(answer.data?.eligible_banner_message ?? '');
    // After a refusal `banner` still has its initial value, which replaces the stored message.
    // After other failures the stored message is kept for the next visit.
    if (answer.ok || answer.failure.refusal) this.storage.set('promotion_message', this.banner());
  }
}
