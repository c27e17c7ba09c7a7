/*
 * Asks the server for the messages of the eligible offers and publishes them in a signal. A
 * failure leaves the signal as it was and is reported only while the owner of this service still
 * exists, so that a late answer does not disturb another page.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { FailureService } from '../../../../core/requests/failure.service';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { fields, filledText, listOf } from '../../../../core/records/shapes';

/** The offers for which the customer is eligible. They are only shown: nothing here applies them. */
@Injectable()
export class Offers {
  private readonly destroyed = inject(DestroyRef);
  private readonly failures = inject(FailureService);
  private readonly services = inject(ServiceRequests);

  readonly offersAvailable = signal<readonly string[]>([]);

  async getAllOffer(): Promise<void> {
    const read = fields({ eligible_banner_message: listOf(filledText) });
    const answer = await this.services.ask('GETALLOFFER', {}, { read, onFailure: 'quiet' });
    // A successful answer without messages empties the list.
    if (answer.ok) this.offersAvailable.set(answer.data?.eligible_banner_message ?? []);
    else if (!this.destroyed.destroyed) this.failures.tellOfLoad(answer.failure);
  }
}
