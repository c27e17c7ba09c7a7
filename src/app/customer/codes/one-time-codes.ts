import { Injectable, inject } from '@angular/core';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { FailureService, reasonOf } from '../../core/requests/failure.service';
import { RequestFailure } from '../../core/requests/request-failure';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Store } from '../../core/shop/store';

/** Where a code goes. A number is sent as it is given, as text or as a number. */
export type CodeTarget = { readonly mobile: string | number } | { readonly email: string };

/** What a page's request names beside the domain: "user" is `user_id`, "store" `organization_id` and `store_id`. */
export type Naming = 'user' | 'store';

const resendWindow = 300_000;

export function nameOf(target: CodeTarget): string {
  return 'email' in target ? target.email : String(target.mobile);
}

/**
 * Sends and checks one-time codes. Each page provides one of its own, and so has its own re-send window.
 * A failure is shown here, as an error alert; the words for a success and for an early re-send are the page's.
 */
@Injectable()
export class OneTimeCodes {
  private readonly failures = inject(FailureService);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  private otpResendDuration = 0;
  private resendMsg = '';
  private signsIn = false;

  /** Who got the last code, for as long as it is too early to send another. */
  get alreadySentTo(): string | undefined {
    return Date.now() < this.otpResendDuration ? this.resendMsg : undefined;
  }

  /** Sends whatever the re-send window says, and starts it anew. Resolves with whether the service has accepted. */
  async send(target: CodeTarget, naming?: Naming): Promise<boolean> {
    const sent = await ('email' in target
      ? this.post('SEND_OTP_EMAIL', target, naming)
      : this.post('SEND_OTP', { countrycode: '+91', ...target, otppurpose: 'login' }, naming));
    if (!sent) return false;
    this.otpResendDuration = Date.now() + resendWindow;
    this.resendMsg = nameOf(target);
    return true;
  }

  /** Resolves with the service's message once it has accepted the code. This permits one request for that target. */
  verify(target: CodeTarget, userotp: string, naming?: Naming): Promise<{ message: string } | undefined> {
    return this.post('VERIFY_OTP', { userotp, ...target }, naming);
  }

  /** These codes are for a guest, who has no session that could have ended, and stays whatever the service answers. */
  beForSignIn(): void {
    this.signsIn = true;
  }

  closeWindow(): void {
    this.otpResendDuration = 0;
  }

  private async post(endpoint: EndpointKey, otp: object, naming?: Naming): Promise<{ message: string } | undefined> {
    const { USER_ID, ORGANIZATION_ID, STORE_ID } = this.store.identity;
    const answer = await this.services.ask(
      endpoint,
      {
        extras: undefined,
        user_id: naming === 'user' ? USER_ID : undefined,
        ...(naming === 'store' && { organization_id: ORGANIZATION_ID, store_id: STORE_ID }),
        data: { otp },
      },
      { onFailure: 'quiet' },
    );
    if (answer.ok) return { message: answer.message };
    const { failure } = answer;
    await this.failures.show(this.signsIn ? new RequestFailure(failure.status) : failure, reasonOf(failure));
    return undefined;
  }
}
