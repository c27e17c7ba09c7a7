import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { somethingBad } from '../../../../core/requests/failure.service';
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

  failure(msg = ''): void {
    this.events.next({ type: 'alert', msgType: 'error', msg: msg || somethingBad });
  }
}
