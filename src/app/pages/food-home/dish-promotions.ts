import { Injectable, inject } from '@angular/core';
import { CartService } from '../../cart/cart.service';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { ProductRecord } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, listOf, number, text } from '../../core/records/shapes';

const promotionShape = fields({
  product_discount: fields({
    amount_or_percentage: fields({
      discounted_percentage: number,
      discounted_amount: number,
      product_details: listOf(fields({ product_name: text, order_execution: number })),
    }),
  }),
});

/** Takes the shop's promotions off a dish that has gone into the cart. They are per piece, so steps keep the cost. */
@Injectable()
export class DishPromotions {
  private readonly cart = inject(CartService);
  private readonly repricing = inject(RepricingService);
  private readonly services = inject(ServiceRequests);

  /** The ranks of all entries that have matched during this visit, whichever dish they were for. */
  private readonly executionData: number[] = [];

  /** Counted among the running re-pricings, so that a checkout waits for it. */
  getPromotionBanner(dish: ProductRecord): Promise<void> {
    return this.repricing.running.add(this.reprice(dish));
  }

  private async reprice(dish: ProductRecord): Promise<void> {
    const answer = await this.services.ask(
      'PROMOTIONS_BANNER',
      {},
      { read: listOf(promotionShape), accept: 'confirmed', onFailure: 'quiet' },
    );
    const cost = answer.ok ? this.costOf(dish, answer.data) : undefined;
    const line = this.cart.lines().find(({ product_id }) => product_id === dish.id);
    if (line && cost !== undefined) this.repricing.storeAndPrice({ ...line, cost }, undefined, 'add');
  }

  /** An entry counts unless one of a higher rank has been met before it; the last that counts sets the cost. */
  private costOf(dish: ProductRecord, promotions: readonly Read<typeof promotionShape>[]): number | undefined {
    const price = Number(dish.pricing?.raw?.price);
    let cost: number | undefined;
    for (const { product_discount } of promotions) {
      const { discounted_percentage, discounted_amount, product_details } =
        product_discount?.amount_or_percentage ?? {};
      const discount = discounted_percentage ? (price * discounted_percentage) / 100 : (discounted_amount ?? 0);
      for (const { product_name, order_execution = 0 } of product_details ?? []) {
        if (!product_name || product_name !== dish.name) continue;
        this.executionData.push(order_execution);
        if (discount > 0 && order_execution === Math.max(0, ...this.executionData))
          cost = Math.max(0, price - discount);
      }
    }
    return cost;
  }
}
