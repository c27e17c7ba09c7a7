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

/** "categoryData": the category bar loads its list again. */
@Injectable({ providedIn: 'root' })
export class NewNavbarService extends EventBus<NamedNotice> {}

/** "getAddress", "editShipping", "resetShipping", "deliveryCharges": commands to the checkout's shipping step. */
@Injectable({ providedIn: 'root' })
export class CheckoutShippingEventsService extends EventBus<string> {}

/** "resetLogin", "clearRegistrationData": commands to the checkout's sign-in step. */
@Injectable({ providedIn: 'root' })
export class CustomerLoginEventsService extends EventBus<string> {}

/** "updateProducts", "groupPromoCharges": the lines have changed, and the order summary recomputes. */
@Injectable({ providedIn: 'root' })
export class OrderSummaryInitialService extends EventBus<string | NamedNotice> {}

/** "cartUpdate" after every saved change of the cart. */
@Injectable({ providedIn: 'root' })
export class HomeService extends EventBus<string> {}

/** "removeCart": the product page reads its cart line again. */
@Injectable({ providedIn: 'root' })
export class ProductDetailsService extends EventBus<NamedNotice> {}

@Injectable({ providedIn: 'root' })
export class ProductFilterService extends EventBus<NamedNotice | string[]> {}

/** Between the filter panel and its listing page; the listing keeps an instance of its own. */
@Injectable({ providedIn: 'root' })
export class ProductListingService extends EventBus<string | NamedNotice> {}

/** "clearSearchTerm": the food shops' footer empties its newsletter field. */
@Injectable({ providedIn: 'root' })
export class FooterService extends EventBus<string> {}

/** "ask_login" sends a guest to sign in; "alert_error" tells that the account waits for approval. */
@Injectable({ providedIn: 'root' })
export class LoginService extends EventBus<NamedNotice | ''> {}

@Injectable({ providedIn: 'root' })
export class HeaderScreenService extends EventBus<string> {
  private readonly screen = new BehaviorSubject<unknown>('');

  /** The id of the outlet that was picked last. */
  readonly currentValues: Observable<unknown> = this.screen;

  setCurrentScreen(value: unknown): void {
    this.screen.next(value);
  }
}
