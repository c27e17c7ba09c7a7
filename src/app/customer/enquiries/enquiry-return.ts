import { Injectable, inject } from '@angular/core';
import { CanActivateFn, RedirectCommand, Router } from '@angular/router';
import { SignedInCustomerService } from '../signed-in-customer.service';

/** Whether a guest who asked for an enquiry is back from signing in, and finds it open on the page. */
@Injectable({ providedIn: 'root' })
export class EnquiryReturn {
  private readonly customer = inject(SignedInCustomerService);
  private isReturn = false;

  opens(isReturn: boolean): void {
    this.isReturn = isReturn;
  }

  get expected(): boolean {
    return this.isReturn && !!this.customer.userId;
  }

  /** `expected`, but true only once: the page may load again when the enquiry has been sent or closed. */
  take(): boolean {
    const { expected } = this;
    this.isReturn = false;
    return expected;
  }
}

/**
 * For the pages to which the sign-in page leads with `fromLogin` in the URL. It takes that off before the page opens, or
 * Back, Forward and a reload would open the enquiry again, and send a guest to sign in.
 */
export const takesUpEnquiry: CanActivateFn = (_route, { url }) => {
  const router = inject(Router);
  const target = router.parseUrl(url);
  const { fromLogin, ...others } = target.queryParams;
  if (fromLogin === undefined) {
    inject(EnquiryReturn).opens(router.currentNavigation()?.extras.info === 'fromLogin');
    return true;
  }
  target.queryParams = others;
  return new RedirectCommand(target, { replaceUrl: true, info: fromLogin });
};
