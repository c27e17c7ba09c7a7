import { Injectable } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';
import { EventBus } from './event-bus';

export interface NamedNotice {
  name: string;
  value?: unknown;
}

/** "clearSearchTerm": the storefront header empties its search. */
@Injectable({ providedIn: 'root' })
export class HeaderService extends EventBus<string> {}

/** "clearSearchTerm": the navigation bar empties its search. */
@Injectable({ providedIn: 'root' })
export class NavbarService extends EventBus<string> {}

/** "categoryData": the category panels of the header load their list again. */
@Injectable({ providedIn: 'root' })
export class NewNavbarService extends EventBus<NamedNotice> {}

export type ShippingCommand = 'getAddress' | 'editShipping' | 'resetShipping' | 'deliveryCharges';

/**
 * Commands to the checkout's shipping step. The buses of the other steps are in `pages/checkout/flow/step-events.ts`;
 * this one is here because `CustomerLoginStorageService` publishes "getAddress" on it.
 */
@Injectable({ providedIn: 'root' })
export class CheckoutShippingEventsService extends EventBus<ShippingCommand> {}

/** Any notice: the lines have changed, and the order summary computes its amounts again. */
@Injectable({ providedIn: 'root' })
export class OrderSummaryInitialService extends EventBus<string | NamedNotice> {}

/** A bus of the cart, despite its name: `CartService` publishes "cartUpdate" after every save. Nobody subscribes. */
@Injectable({ providedIn: 'root' })
export class HomeService extends EventBus<string> {}

/** "removeCart": a line was removed in the mini cart, and the product page prices its own line again. */
@Injectable({ providedIn: 'root' })
export class ProductDetailsService extends EventBus<NamedNotice> {}

/** The name of a chosen category, or the names of the brands in a listing. Not used by the app. */
@Injectable({ providedIn: 'root' })
export class ProductFilterService extends EventBus<NamedNotice | string[]> {}

/**
 * "clearAll", "categoryName": the filter has changed, and the listing page loads its products again. The page provides
 * an instance of its own, so the "clearAll" that the menu publishes on the root's instance has no subscriber.
 */
@Injectable({ providedIn: 'root' })
export class ProductListingService extends EventBus<string | NamedNotice> {}

/** "clearSearchTerm", for a footer that empties its newsletter field. Not used by the app. */
@Injectable({ providedIn: 'root' })
export class FooterService extends EventBus<string> {}

/**
 * Why a customer is sent to the sign-in page. On "alert_error" the page says that the account waits for approval;
 * "ask_login" changes nothing there.
 */
@Injectable({ providedIn: 'root' })
export class LoginService extends EventBus<NamedNotice | ''> {}

/** The id of the outlet that was picked last in the navigation bar. Nobody subscribes. */
@Injectable({ providedIn: 'root' })
export class HeaderScreenService extends EventBus<string> {
  private readonly screen = new BehaviorSubject<unknown>('');

  /** A second channel, which `clearEvent` does not clear. */
  readonly currentValues: Observable<unknown> = this.screen;

  setCurrentScreen(value: unknown): void {
    this.screen.next(value);
  }
}
