import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, listOf } from '../../core/records/shapes';
import { TimeWindow, timeWindowShape } from './time-windows';

const hoursShape = fields({ order_acceptance_timing: listOf(timeWindowShape) });

export interface OrderHours {
  /** Missing when the hours are not known; an empty list means that the shop is always open. */
  readonly windows?: readonly TimeWindow[];
  /** `windows` for the package cart: no record means always open, a record without hours that they are not known. */
  readonly packageWindows?: readonly TimeWindow[];
  /** Whether the service replied at all. */
  readonly replied: boolean;
  /** The service's message, if it sent one. */
  readonly message?: string;
}

/** The hours in which the shop takes orders. The caller tells the customer of a failure. */
@Injectable({ providedIn: 'root' })
export class AcceptanceWindows {
  private readonly services = inject(ServiceRequests);

  async load(): Promise<OrderHours> {
    const answer = await this.services.ask('ACCEPTANCE_TIMINGS', {}, { read: firstOf(hoursShape), onFailure: 'quiet' });
    if (!answer.ok) return { replied: !!answer.failure.refusal, message: answer.message };
    const windows = answer.data && (answer.data.order_acceptance_timing ?? []);
    const packageWindows = answer.data ? answer.data.order_acceptance_timing : [];
    return { windows, packageWindows, replied: true, message: answer.message };
  }
}
