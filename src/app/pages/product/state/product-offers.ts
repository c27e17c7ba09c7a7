/*
 * Fills a list of offer texts with a single request, sent once the page has sent its first pair of
 * product requests.
 */
import { Injectable, inject, signal } from '@angular/core';
import { take } from 'rxjs';
import { AppService } from '../../../core/requests/app.service';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { fields, filledText, listOf } from '../../../core/records/shapes';
import { ProductDetailsPage } from './product-details-page';

const offersShape = fields({ eligible_banner_message: listOf(filledText) });

/** The texts of the shop's offers. They are asked for once a visit, whatever products are opened. */
@Injectable()
export class ProductOffers {
  private readonly app = inject(AppService);
  private readonly page = inject(ProductDetailsPage);
  private readonly services = inject(ServiceRequests);

  readonly offers = signal<readonly string[]>([]);

  constructor() {
    // The first signal ends the subscription, so opening another product in the same page sends no
    // second request.
    this.page.asked.pipe(take(1)).subscribe(() => void this.load());
  }

  private async load(): Promise<void> {
    const asking = { read: offersShape, onFailure: 'quiet' } as const;
    const answer = await (this.page.customerLogin
      ? this.services.ask('GET_ALL_OFFERS_CUSTID', { find: { customer_id: this.app.userId() } }, asking)
      : this.services.ask('GET_ALL_OFFERS', {}, asking));
    // A failed request leaves the list empty, and an answer without banner messages gives an empty
    // list too.
    if (answer.ok) this.offers.set(answer.data?.eligible_banner_message ?? []);
  }
}
