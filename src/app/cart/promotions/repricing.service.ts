import { Injectable, inject } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { OrderSummaryInitialService } from '../../core/messages/event-buses';
import { LocalService } from '../../core/storage/local.service';
import { CartItem, ResponseEnvelope } from '../../core/requests/records';
import { Store } from '../../core/shop/store';
import { CartService } from '../cart.service';
import {
  DiscountSummaryEntry,
  Promotion,
  QuantityDiscount,
  plainTotal,
  promotionQuery,
  weightOf,
  writeDiscount,
  writePlainPrice,
  writeQuantityDiscount,
} from './promotions';
import { Change } from '../quantities/quantity-change';

export type PromotionReply = QuantityDiscount & { discount_summary?: DiscountSummaryEntry[] };

/** What the re-pricing of the whole cart is told, and whom it tells. */
export interface GroupPromotion {
  /** Prices for this customer; the prices of one piece go onto the lines too. */
  customer?: { customer_id: number; customer_type?: string };
  /** Prices with the lines' weights, for the address with this postcode if one is given. */
  delivery?: { pincode?: number | string };
  notice?: 'updateProducts' | 'groupPromoCharges';
}

/** Asks the promotion services what changed lines cost. Failures are silent: the plain price stands. */
@Injectable({ providedIn: 'root' })
export class RepricingService {
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryInitialService);

  /** Resolves with the promotion once it is on the line, with nothing when there is none. */
  async reprice(
    { product_id }: Pick<CartItem, 'product_id'>,
    promotion?: Promotion,
    change: Change = 'up',
  ): Promise<PromotionReply | undefined> {
    const lines = this.cart.lines();
    const line = lines.find((line) => line.product_id === product_id);
    return line && this.storeAndPrice(lines, line, promotion, change);
  }

  /** Stores the changed lines with this one at its plain price, then asks for its promotion. */
  async storeAndPrice(
    lines: CartItem[],
    line: CartItem,
    promotion: Promotion | undefined,
    change: Change,
  ): Promise<PromotionReply | undefined> {
    line.sub_total = plainTotal(line);
    if (promotion) writePlainPrice(line, promotion);
    this.cart.updateCartItem(lines);
    if (!promotion) return undefined;
    const { product_id, quantity } = line;
    const find = promotionQuery(line, promotion, change, Number(this.storage.text('UserId')) || 0);
    const reply = await this.ask(promotion.service, find);
    const now = this.cart.lines();
    const priced = now.find((line) => line.product_id === product_id);
    if (!reply || !priced || Number(priced.quantity) !== Number(quantity)) return undefined;
    if (promotion.service === 'QUANTITY_PROMOTION') {
      writeQuantityDiscount(priced, reply);
    } else {
      const entry = reply.discount_summary?.[0];
      if (!entry) return undefined;
      writeDiscount(priced, entry, promotion.perPiece);
    }
    this.cart.updateCartItem(now);
    return reply;
  }

  async repriceAll({ customer, delivery, notice }: GroupPromotion): Promise<void> {
    const asked = this.cart.lines();
    if (!asked.length) return;
    const products = asked.map((line) => ({
      product_id: line.product_id,
      product_cost: Number(line.cost) || 0,
      quantity: Number(line.quantity),
      ...(delivery && { weight: weightOf(line) }),
    }));
    const reply = await this.ask('STRUCTURED_GROUP_PROMOTION', {
      ...customer,
      ...delivery,
      ...(delivery && { weight_to_consider: true }),
      products,
    });
    if (!reply) return;
    const lines = this.cart.lines();
    for (const entry of reply.discount_summary ?? []) {
      const line = lines.find(({ product_id }) => product_id === Number(entry.product_id));
      const sent = products.find(({ product_id }) => product_id === Number(entry.product_id));
      if (line && Number(line.quantity) === sent?.quantity) writeDiscount(line, entry, !!customer);
    }
    this.cart.updateCartItem(lines);
    if (notice) this.summary.updateAdminFormEvent(notice === 'updateProducts' ? notice : { name: notice });
  }

  private async ask(
    endpoint: Promotion['service'] | 'STRUCTURED_GROUP_PROMOTION',
    find: Record<string, unknown>,
  ): Promise<PromotionReply | undefined> {
    try {
      const reply: ResponseEnvelope<PromotionReply> = await this.app.postApiCall(
        this.app.envelope({ extras: { find } }),
        this.store.endpoints[endpoint],
      );
      return reply.success === 1 && reply.status_code === 200 ? reply.result?.data : undefined;
    } catch {
      return undefined;
    }
  }
}
