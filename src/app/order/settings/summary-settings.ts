import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { anything, either, fields, firstOf, flag, listOf, number } from '../../core/records/shapes';

const storeShape = fields({
  others: fields({ package_settings: fields({ product_package_cost: either(number, flag) }) }),
});

const promotionShape = fields({
  product_discount: fields({
    amount_or_percentage: fields({ discounted_percentage: number, product_details: anything }),
  }),
});

/** What the totals need once a checkout, beside taxes and shipping. What cannot be read gives nothing. */
@Injectable({ providedIn: 'root' })
export class SummarySettings {
  private readonly services = inject(ServiceRequests);

  /** Whether the products' package costs take the place of the handling fee. */
  async chargesPackageCost(): Promise<boolean | undefined> {
    const read = firstOf(storeShape);
    const answer = await this.services.ask('STORE_SETTING_GET_ALL', {}, { read, onFailure: 'log' });
    return answer.ok ? !!answer.data?.others?.package_settings?.product_package_cost : undefined;
  }

  /** In percent: that of the last promotion that names products. */
  async cartPromotion(): Promise<number | undefined> {
    const read = listOf(promotionShape);
    const answer = await this.services.ask('PROMOTIONS_BANNER', {}, { read, accept: 'confirmed', onFailure: 'log' });
    if (!answer.ok) return undefined;
    const offers = answer.data.map(({ product_discount }) => product_discount?.amount_or_percentage);
    return offers.filter((offer) => offer?.product_details).at(-1)?.discounted_percentage ?? 0;
  }
}
