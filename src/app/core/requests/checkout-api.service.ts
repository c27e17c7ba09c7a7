import { Injectable, inject } from '@angular/core';
import { AppService } from './app.service';
import { somethingBad } from './failure.service';
import { RequestEnvelope, ResponseEnvelope } from '../records/records';
import { failureBody } from './request-failure';
import { text } from '../records/shapes';

export interface CheckoutApiResult<T = unknown> {
  success: boolean;
  data: T;
  message: string;
}

/**
 * A second way to ask the services, for the sign-in with its settings, for PickDrop's quote and for the distance by
 * road; all else goes through `ServiceRequests`.
 * Its promises never reject. A refusal that names a delivery charge counts as a success.
 */
@Injectable({ providedIn: 'root' })
export class CheckoutApiService {
  private readonly app = inject(AppService);
  /** The outlet when this service was created; it does not follow later choices. */
  private readonly outletId = this.app.outletId();

  async checkoutAPICall<T = unknown>(url: string, body: object = this.app.envelope()): Promise<CheckoutApiResult<T>> {
    try {
      return checkoutResult(await this.app.postApiCall<T>(body, url));
    } catch (failure) {
      return { success: false, data: {} as T, message: failureMessage(failure) };
    }
  }

  /** `checkoutAPICall`, but without a body it asks for the outlet. Not used by the app. */
  outletAPICall<T = unknown>(url: string, body?: object): Promise<CheckoutApiResult<T>> {
    return this.checkoutAPICall(url, body ?? this.outletEnvelope());
  }

  private outletEnvelope(): RequestEnvelope {
    return this.app.envelope({ extras: { find: this.outletId ? { id: Number(this.outletId) } : {} } });
  }
}

function checkoutResult<T>(reply: ResponseEnvelope<T>): CheckoutApiResult<T> {
  const message = text(reply.message) ?? '';
  const data = reply.result?.data;
  const quote = Number((data as { deliveryCharge?: number | string } | undefined)?.deliveryCharge) || 0;
  if (reply.success === 1 || (reply.success === 0 && quote !== 0)) {
    return reply.result
      ? { success: true, data: data as T, message }
      : { data: {} as T, ...reply, success: true, message };
  }
  if (reply.success === 0) return { success: false, data: reply as T, message };
  return { success: false, data: {} as T, message: message || somethingBad };
}

function failureMessage(failure: unknown): string {
  const body = failureBody(failure);
  if (body?.statusCode === 401) return 'Your password is invalid. Please try again.';
  if (body?.statusCode === 500) return body.message ?? '';
  if (body?.error) return body.error.message || '';
  return somethingBad;
}
