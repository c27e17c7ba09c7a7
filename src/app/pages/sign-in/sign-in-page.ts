import { DestroyRef, EnvironmentInjector, Injectable, afterNextRender, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router, UrlTree } from '@angular/router';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { AlertService } from '../../core/messages/alert.service';
import { inAppUrl } from '../../core/navigation/safe-url';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { FreeSample } from '../../customer-forms/free-sample/free-sample';
import { businessFields, individualFields } from '../../customer/sign-in/registration-fields';
import { CompletedSignIn, SignInPlace, SignInRules } from '../../customer/sign-in/sign-in-place';
import { SignInState } from '../../customer/sign-in/sign-in-state';
import { SignedInCustomerService } from '../../customer/signed-in-customer.service';

/** Where the enquiry opens that a guest wanted to send. */
const enquiryPages: Partial<Record<ShopTitle, string>> = {
  Quelmar: '/company-details1',
  Kestrune: '/product-details',
  Yestrum: '/product-details',
};

/** The sign-in as a page of its own, which leads back to where the guest came from. */
@Injectable()
export class SignInPage implements SignInPlace {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(EnvironmentInjector);
  private readonly customer = inject(SignedInCustomerService);
  private readonly left = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly sample = inject(FreeSample);
  private readonly state = inject(SignInState);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  private backToUrl = '/';
  private productId = '';

  readonly rules: SignInRules = {
    firstPasswordRequiredOn: 'otploginwithoutpswd',
    businessByCode: this.store.is('Dristafel'),
    businessOnly: this.store.is('Vindrakol'),
    savesCompanyAddress: this.store.is('Vindrakol', 'Vospery'),
    fields: { individual: individualFields, business: businessFields(this.store.title) },
  };

  constructor() {
    // it prices the cart for whoever signs in
    inject(RepricingService);
    inject(ActivatedRoute)
      .queryParamMap.pipe(takeUntilDestroyed())
      .subscribe((query) => {
        this.backToUrl = inAppUrl(query.get('url') ?? this.backToUrl);
        this.productId = query.get('productId') ?? this.productId;
      });
    // a new account that waits for approval is not signed in, but its sample is on order all the same
    effect(() => {
      if (this.state.screenType() === 'login' && this.sample.offerOrderId()) void untracked(() => this.goOn());
    });
  }

  signedIn({ customer, outlet_id, byCode }: CompletedSignIn): void {
    this.customer.storeOutlet({ outlet_id });
    if (byCode) this.storage.set('QuelmarUserName', customer.name ?? '');
    void this.goOn();
  }

  /** The number of a free sample's order is shown first, unless the shop always leaves at once. */
  private async goOn(): Promise<void> {
    const enquiry = this.enquiry();
    const sampleFailed = this.sample.offerOrderId() === '';
    if (!enquiry && !this.store.is('Umbrel', 'Hestimor') && !(await this.sample.congratulate())) return;
    await this.leave(enquiry ?? this.backToUrl);
    // the alert view of the next page listens from its first render on
    if (sampleFailed)
      afterNextRender(() => this.alerts.error('Sorry, we could not order your free sample.'), { injector: this.app });
  }

  private enquiry(): UrlTree | undefined {
    const page = enquiryPages[this.store.title];
    if (!page || !this.productId) return undefined;
    return this.router.createUrlTree([page, this.productId], { queryParams: { fromLogin: 'fromLogin' } });
  }

  /** Replaces this page in the history. If `to` opens no page, the home page does: nothing is left to see here. */
  private async leave(to: string | UrlTree): Promise<void> {
    await this.router.navigateByUrl(to, { replaceUrl: true });
    if (!this.left.destroyed && !this.router.currentNavigation())
      await this.router.navigateByUrl('/', { replaceUrl: true });
  }
}
