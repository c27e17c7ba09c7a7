import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { somethingBad } from '../../../../core/requests/failure.service';
import { Failed } from '../../../../core/requests/service-requests';
import { CheckoutStepEvent } from '../../flow/step-events';

/** What the shipping step reports to the checkout page. */
@Injectable()
export class ShippingReports {
  readonly events = new Subject<CheckoutStepEvent>();

  success(msg: string): void {
    this.events.next({ type: 'alert', msgType: 'success', msg });
  }

  warning(msg: string): void {
    this.events.next({ type: 'alert', msgType: 'warn', msg });
  }

  /** A request about an address has failed. The words beside an ended session say nothing to a customer. */
  failed({ failure, message }: Failed): void {
    this.failure(failure.body?.statusCode === 403 ? somethingBad : message);
  }

  failure(msg = ''): void {
    this.events.next({ type: 'alert', msgType: 'error', msg: msg || somethingBad });
  }
}
