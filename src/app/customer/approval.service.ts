import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { LoginService } from '../core/messages/event-buses';
import { FailureService } from '../core/requests/failure.service';
import { ServiceRequests } from '../core/requests/service-requests';
import { fields, firstOf, text } from '../core/records/shapes';
import { Store } from '../core/shop/store';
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
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly login = inject(LoginService);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly signOut = inject(SignOutService);
  private readonly store = inject(Store);

  /** Resolves with whether the action may go on. Where it may not, the customer has been told or sent to sign in. */
  async isApproved(notices: ApprovalNotices = { guest: 'alert_error', refused: 'alert_error' }): Promise<boolean> {
    const id = Number(this.customer.userId);
    if (!this.store.is('Vindrakol')) {
      // the request is sent in every shop, but only Vindrakol heeds the answer
      if (id) void this.ask(id);
      return true;
    }
    if (!id) {
      this.tell(notices.guest);
      await this.router.navigateByUrl('/login-new');
      return false;
    }
    const answer = await this.ask(id);
    // Whoever pressed has signed out meanwhile, and the answer says nothing about who is here now.
    if (Number(this.customer.userId) !== id) return false;
    const status = answer.ok ? answer.data?.status : undefined;
    if (status === 'Approved') return true;
    if (status) {
      this.tell(notices.refused);
      await this.signOut.signOut('approvalRefused');
    } else {
      // an answer without a status proves nothing: session and cart stay
      await this.failures.show(answer.ok ? undefined : answer.failure);
    }
    return false;
  }

  private ask(id: number) {
    return this.services.ask(
      'GET_CUSTOMER',
      { find: { id } },
      { read: firstOf(fields({ status: text })), accept: 'lenient', onFailure: 'quiet' },
    );
  }

  private tell(name: string | undefined): void {
    if (name) this.login.updateAdminFormEvent({ name });
  }
}
