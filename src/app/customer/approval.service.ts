import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppService } from '../core/app.service';
import { LoginService } from '../core/event-buses';
import { FailureService } from '../core/failure.service';
import { CustomerProfile } from '../core/records';
import { Store } from '../core/store';
import { SignOutService } from './sign-out.service';
import { SignedInCustomerService } from './signed-in-customer.service';

/** Notices for the sign-in page, for a guest and for a customer who is not approved. */
export interface ApprovalNotices {
  guest?: 'alert_error' | 'ask_login';
  refused?: 'alert_error';
}

/** Vindrakol sells to approved customers only, and asks anew at every press. */
@Injectable({ providedIn: 'root' })
export class ApprovalService {
  private readonly app = inject(AppService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly login = inject(LoginService);
  private readonly router = inject(Router);
  private readonly signOut = inject(SignOutService);
  private readonly store = inject(Store);

  /** Whether the action may go on. Where it may not, the customer has been told or sent to sign in. */
  async isApproved(notices: ApprovalNotices = { guest: 'alert_error', refused: 'alert_error' }): Promise<boolean> {
    const id = Number(this.customer.userId);
    const gated = this.store.is('Vindrakol');
    if (!id) {
      if (!gated) return true;
      this.tell(notices.guest);
      await this.router.navigateByUrl('/login-new');
      return false;
    }
    const answer = this.app.postApiCall<CustomerProfile[]>(
      this.app.envelope({ extras: { find: { id } } }),
      this.store.endpoints.GET_CUSTOMER,
    );
    if (!gated) {
      answer.catch(() => undefined);
      return true;
    }
    try {
      const status = (await answer).result?.data?.[0]?.status;
      if (status === 'Approved') return true;
      if (!status) {
        await this.failures.show(undefined);
        return false;
      }
    } catch (failure) {
      await this.failures.show(failure);
      return false;
    }
    this.tell(notices.refused);
    await this.signOut.signOut('approvalRefused');
    return false;
  }

  private tell(name: string | undefined): void {
    if (name) this.login.updateAdminFormEvent({ name });
  }
}
