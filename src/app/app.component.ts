import { Component, inject } from '@angular/core';
import {
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  NavigationStart,
  Router,
  RouterOutlet,
} from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { StoredCart } from './cart/stored-cart';
import { AppService } from './core/requests/app.service';
import { HeaderService } from './core/messages/event-buses';
import { FailureService } from './core/requests/failure.service';
import { LoaderComponent } from './core/messages/loader.component';
import { LocalService } from './core/storage/local.service';
import { PhoneShellService } from './core/navigation/phone-shell.service';
import { StartUpSettings } from './core/shop/start-up-settings';
import { Store } from './core/shop/store';
import { PaymentReturnService } from './customer/payment-return.service';
import { SignedInCustomerService } from './customer/signed-in-customer.service';
import { GoToTopComponent } from './frame/go-to-top.component';
import { PageFrame } from './frame/page-frame';
import { BlocksComponent } from './ui/blocks.component';

/** A navigation has ended, whether or not its page opened. */
const isOver = (event: unknown) =>
  event instanceof NavigationEnd || event instanceof NavigationError || event instanceof NavigationCancel;

/** Pages that stand without the shop's header, by their exact address. */
const barePages = ['/checkout-new', '/zentrope'];

@Component({
  selector: 'app-root',
  imports: [BlocksComponent, GoToTopComponent, LoaderComponent, RouterOutlet],
  template: `
    <app-blocks [blocks]="parts.header" />
    <main>
      <router-outlet />
      <app-go-to-top />
    </main>
    <app-blocks [blocks]="parts.footers" />
    <app-loader />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 100dvh;
    }
    /* the footer stays below the first screen, whatever a page still has to load */
    main {
      flex: 1 0 auto;
      min-height: 100dvh;
    }
  `,
})
export class AppComponent {
  private readonly app = inject(AppService);
  private readonly failures = inject(FailureService);
  private readonly frame = inject(PageFrame);
  private readonly header = inject(HeaderService);
  private readonly paymentReturn = inject(PaymentReturnService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  protected parts = this.frame.shown(false);

  constructor() {
    const cart = inject(StoredCart);
    const customer = inject(SignedInCustomerService);
    const settings = inject(StartUpSettings);
    const storage = inject(LocalService);

    void inject(PhoneShellService).watchBackButton();
    void this.getVandrelDetails();
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) this.onNavigation(event.url);
      if (isOver(event)) void this.completeFrame();
    });
    customer.restore();
    this.app.outletId = storage.get('vindrakolOutletId');

    void settings.getTaxRatesandSettings();
    void settings.getShippingCarriers();
    // they say what the number on the cart counts
    void settings.getStoreSetting().then(() => cart.show());
    this.app.trackSession();
    cart.restore();
    if (storage.get('show_subtotal') === 'true') this.app.showSubTotal = true;
  }

  private onNavigation(url: string): void {
    const page = url.split('/')[1] ?? '';
    if (!page.startsWith('productListing')) this.header.updateAdminFormEvent('clearSearchTerm');
    void this.paymentReturn.signIn(url);
    if (!this.router.navigated) this.frameFor(url);
  }

  /** The frame is that of the page which is open now: the one asked for may not have opened. */
  private async completeFrame(): Promise<void> {
    this.frameFor(this.router.url);
    await this.frame.loadRest();
    this.frameFor(this.router.url);
  }

  private frameFor(url: string): void {
    this.parts = this.frame.shown(barePages.includes(url));
  }

  /** Nothing of the reply is needed; the request shows whether the services are there. */
  private async getVandrelDetails(): Promise<void> {
    const firstPage = firstValueFrom(this.router.events.pipe(filter(isOver)));
    try {
      await this.app.postApiCall(this.app.envelope(), this.store.endpoints.GET_VANDREL_DETAILS);
    } catch (failure) {
      await firstPage;
      await this.failures.show(failure);
    }
  }
}
