/*
 * Fetches the promotions through ServiceRequests and keeps them in a signal, provided in root so
 * that its readers share one list.
 */
import { Injectable, inject, signal } from '@angular/core';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { listOf } from '../../../../core/records/shapes';
import { Promotion, promotionShape } from './discounts';

/** The promotions that the shop runs on all its goods. */
@Injectable({ providedIn: 'root' })
export class ShopPromotions {
  private readonly services = inject(ServiceRequests);

  readonly promotionData = signal<readonly Promotion[]>([]);

  async getPromotionBanner(): Promise<void> {
    const answer = await this.services.ask(
      'PROMOTIONS_BANNER',
      { find: {} },
      { read: listOf(promotionShape), accept: 'confirmed', onFailure: 'quiet' },
    );
    // A failed request leaves the earlier list standing, which is empty until a first answer
    // succeeds.
    if (answer.ok) this.promotionData.set(answer.data);
  }
}
