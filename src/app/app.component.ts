/*
 * Draws the frame around the pages and runs the start of the app. The constructor sets up the
 * watchers, listens to the router, asks for the shop's settings and restores the cart; only then
 * does a separate task draw the frame and open the first page. From there on the router's events
 * drive the rest: they choose the frame, clear the notice of a failed page, and bring back the
 * scroll position. The listeners must stand before the first navigation, since the router does not
 * repeat its events.
 */
import { ChangeDetectionStrategy, Component, Injector, Type, afterNextRender, inject, signal } from '@angular/core';
import {
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  NavigationStart,
  Router,
  RouterOutlet,
  Scroll,
} from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { EndedCart } from './cart/ended-cart';
import { StoredCart } from './cart/stored-cart';
import { AppService } from './core/requests/app.service';
import { HeaderService } from './core/messages/event-buses';
import { FailureService } from './core/requests/failure.service';
import { LoaderComponent } from './core/messages/loader.component';
import { LoaderService } from './core/messages/loader.service';
import { SecondPress } from './core/messages/second-press';
import { ServiceRequests } from './core/requests/service-requests';
import { firstPageFailed } from './core/navigation/failed-page';
import { endFirstSlide } from './core/navigation/first-slide';
import { MetadataService } from './core/navigation/metadata.service';
import { PageArrival } from './core/navigation/page-arrival';
import { PageTranslation } from './core/translation/page-translation';
import { insidePhoneShell } from './core/phone-shell';
import { PhoneShellService } from './core/phone/phone-shell.service';
import { StartUpSettings } from './core/requests/start-up-settings';
import { PaymentReturnService } from './customer/payment-return.service';
import { GoToTopComponent } from './frame/go-to-top.component';
import { PageFrame } from './frame/page-frame';
import { BlocksComponent } from './ui/blocks.component';
import { LoadFailureComponent } from './ui/load-failure.component';
import { SectionScroll } from './ui/section-scroll';

/** A navigation has ended, whether or not its page opened. */
const isOver = (event: unknown) =>
  event instanceof NavigationEnd || event instanceof NavigationError || event instanceof NavigationCancel;

@Component({
  selector: 'app-root',
  imports: [BlocksComponent, GoToTopComponent, LoadFailureComponent, LoaderComponent, RouterOutlet],
  template: `
    @if (started()) {
      <a class="visually-hidden-focusable skip" href="#content" (click)="toContent($event, main)"
        >Skip to the content</a
      >
      <app-blocks [blocks]="frame.header()" />
      <main #main id="content">
        <router-outlet (deactivate)="leave()" />
        @if (noPage()) {
          <app-load-failure what="This page" [failed]="true" (retry)="reload()" />
        }
        <app-go-to-top />
      </main>
      <app-blocks [blocks]="frame.footers()" />
    }
    <app-blocks [blocks]="inPhone()" />
    <app-loader />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 100dvh;
    }
    .skip {
      position: fixed;
      z-index: 900;
      top: calc(env(safe-area-inset-top) + 0.5rem);
      left: calc(env(safe-area-inset-left) + 0.5rem);
      padding: 0.75rem 1rem;
      border-radius: 0.5rem;
      background: #fff;
      box-shadow: var(--shop-shadow);
    }
    /* the footer stays below the first screen, whatever a page still has to load */
    main {
      flex: 1 0 auto;
      min-height: 100dvh;
    }
    app-load-failure {
      display: block;
      padding: 1rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent {
  private readonly app = inject(AppService);
  private readonly failures = inject(FailureService);
  protected readonly frame = inject(PageFrame);
  private readonly header = inject(HeaderService);
  protected readonly loader = inject(LoaderService);
  private readonly metadata = inject(MetadataService);
  private readonly paymentReturn = inject(PaymentReturnService);
  private readonly router = inject(Router);
  private readonly scroll = inject(SectionScroll);
  private readonly services = inject(ServiceRequests);
  private readonly injector = inject(Injector);

  protected readonly noPage = inject(firstPageFailed);
  /**
   * Until this is true there is neither frame nor router outlet. The loader and the blocks of the
   * phone app stand outside the condition, so they do not wait for it.
   */
  protected readonly started = signal(false);
  /** What the phone app alone has on every page. */
  protected readonly inPhone = signal<readonly Type<unknown>[]>([]);

  constructor() {
    inject(SecondPress).watch();
    const cart = inject(StoredCart);
    const settings = inject(StartUpSettings);

    const phone = inject(PhoneShellService);
    void phone.watchBackButton();
    void phone.watchLinks();
    inject(PageArrival).watch();
    inject(PageTranslation).watch();
    // Injected only to be created; nothing here uses the instance.
    inject(EndedCart);
    // Like `awaitPayments`, this waits for the end of the first navigation, so it must be called
    // before `start` runs.
    void this.getVandrelDetails();
    if (insidePhoneShell()) void this.awaitPayments();
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) this.onNavigation(event.url);
      if (event instanceof NavigationEnd) this.noPage.set(false);
      if (isOver(event)) void this.completeFrame();
      // The position is null except when the user goes back or forward, so a page opened by a link
      // is not moved here.
      if (event instanceof Scroll && event.position) this.scroll.backTo(event.position);
      // it waits for the banner of the first page, and of no other
      if (isOver(event) && !(event instanceof NavigationEnd && event.id === 1)) void endFirstSlide();
    });

    void settings.getTaxRatesandSettings();
    void settings.getShippingCarriers();
    void settings.getStoreSetting();
    this.app.holdForFirstScreen();
    this.app.trackSession();
    cart.restore();
    setTimeout(() => this.start());
  }

  /** Draws the frame, and opens the first page. In a task of its own, so that a phone can answer before. */
  private start(): void {
    this.started.set(true);
    // The outlet is in the template only once `started` has been rendered, hence the wait. The
    // injector is passed because a timer's callback runs outside any injection context.
    afterNextRender(() => this.router.initialNavigation(), { injector: this.injector });
  }

  /**
   * Called whenever the outlet drops a page, so not before the first one. It undoes what the old
   * page may have left behind for the next.
   */
  protected leave(): void {
    this.loader.uncover();
    this.metadata.described.set(false);
  }

  /** Past the header. The URL stays: what follows its "#" is the page. */
  protected toContent(press: Event, main: HTMLElement): void {
    press.preventDefault();
    // With -1 a script can focus the element, but the Tab key does not stop at it.
    main.tabIndex = -1;
    main.focus();
    // else every press beside a control would take the focus there
    main.addEventListener('blur', () => main.removeAttribute('tabindex'), { once: true });
  }

  protected reload(): void {
    location.reload();
  }

  private onNavigation(url: string): void {
    // The first part of the path, with any query still attached: "/productListing?page=2" gives
    // "productListing?page=2". That is why the next line compares only the beginning. The search
    // term is cleared on the way to any other page, the home page with its empty name included.
    const page = url.split('/')[1] ?? '';
    if (!page.startsWith('productListing')) this.header.updateAdminFormEvent('clearSearchTerm');
    void this.paymentReturn.signIn(url);
    // Before the first navigation there is no open page to go by, so the frame follows the URL
    // asked for. Later the old frame stays until the navigation is over, and `completeFrame`
    // changes it.
    if (!this.router.navigated) this.frame.surround(url);
  }

  /** The frame is that of the page which is open now: the one asked for may not have opened. */
  private async completeFrame(): Promise<void> {
    this.frame.surround(this.router.url);
    await this.frame.loadRest();
  }

  private async awaitPayments(): Promise<void> {
    // The component is fetched only after the first navigation is over, even one that failed, so
    // that it does not compete with the first page.
    await firstValueFrom(this.router.events.pipe(filter(isOver)));
    const { AwaitedPaymentComponent } = await import('./pages/payment-return/awaited-payment.component');
    this.inPhone.set([AwaitedPaymentComponent]);
  }

  /** Nothing of the reply is needed; the request shows whether the services are there. */
  private async getVandrelDetails(): Promise<void> {
    // Subscribed before the request goes out. If the first page opened while the reply was still
    // under way, a later subscription would miss that and wait for the next navigation.
    const firstPage = firstValueFrom(this.router.events.pipe(filter(isOver)));
    const answer = await this.services.ask('GET_VANDREL_DETAILS', {}, { onFailure: 'quiet' });
    // A refusal is a reply too: it proves that the services are there, so only a failure without
    // one is shown.
    if (answer.ok || answer.failure.refusal) return;
    // The message waits for the end of the first navigation, however early the request failed.
    await firstPage;
    await this.failures.show(answer.failure);
  }
}
