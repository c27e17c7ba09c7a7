import { DestroyRef, inject } from '@angular/core';
import { AlertOptions, AlertService } from '../../core/messages/alert.service';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { FailureService, unknownReason } from '../../core/requests/failure.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { SignedInCustomerService } from '../signed-in-customer.service';

/** Sends what a customer writes to the shop, a query or feedback. To be created in an injection context. */
export class LetterSender {
  private readonly alerts = inject(AlertService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly page = inject(DestroyRef);
  private readonly services = inject(ServiceRequests);

  constructor(
    private readonly endpoint: EndpointKey,
    private readonly options?: AlertOptions,
  ) {}

  /** Resolves with whether the letter was stored. The customer is told, unless they have left the page or signed out. */
  async send(payload: Readonly<Record<string, unknown>>): Promise<boolean> {
    const isHere = this.customer.presence();
    const answer = await this.services.ask(this.endpoint, { payload }, { onFailure: 'quiet' });
    if (this.page.destroyed || !isHere()) return answer.ok;
    window.scrollTo(0, 0);
    if (answer.ok) this.alerts.success('Query send Successfully', this.options);
    else if (answer.failure.refusal) this.alerts.warn('Something bad happened', this.options);
    else if (!(await this.failures.sessionEnded(answer.failure)))
      this.alerts.error(answer.message || unknownReason, this.options);
    return answer.ok;
  }
}
