import { Injectable, effect, inject, signal, untracked } from '@angular/core';
import { Subject } from 'rxjs';
import { OrderSummaryInitialService } from '../../core/messages/event-buses';
import { LocalService, storedList } from '../../core/storage/local.service';
import { Latest } from '../../core/requests/latest';
import { CartItem } from '../../core/records/records';
import { RequestFailure } from '../../core/requests/request-failure';
import { ServiceRequests } from '../../core/requests/service-requests';
import { number } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { CartService } from '../cart.service';
import { withLine } from '../with-line';
import { CustomerType } from './customer-type';
import {
  Buyer,
  Promotion,
  PromotionReply,
  atPlainPrice,
  plainTotal,
  promotionQuery,
  promotionReplyShape,
  weightOf,
  withDiscount,
  withQuantityDiscount,
  withoutDiscounts,
} from './promotions';
import { ReplyRound } from './reply-round';
import { pricedByType, shopPromotions } from './shop-promotions';
import { Change } from '../quantity-change';

/** A line that has changed and is stored. */
export interface LineChange {
  readonly line: CartItem;
  /** The promotion of the new quantity, once it is on the line; nothing when there is none. */
  readonly priced: Promise<PromotionReply | undefined>;
}

/** How a request for one line has ended. It has neither reply nor failure when the answer had nothing for the line. */
export interface Pricing {
  readonly asked: CartItem;
  /** The promotion that is on the line now. */
  readonly reply?: PromotionReply;
  readonly failure?: RequestFailure;
}

/** What has come of a request for one line. */
type Asked =
  | Required<Pick<Pricing, 'asked' | 'failure'>>
  | {
      readonly asked: CartItem;
      readonly promotion: Promotion;
      readonly buyer: Buyer;
      /** Counted from 1. */
      readonly request: number;
      readonly data: PromotionReply | undefined;
    };

/** How the whole cart is re-priced, and the notice that is published afterwards. */
export interface GroupPromotion {
  /**
   * Prices with the lines' weights, for the address with this postcode if one is given. Without a delivery the prices of
   * one piece go onto the lines too.
   */
  delivery?: { pincode?: number | string };
  /** "groupPromoCharges": Not used by the app. */
  notice?: 'updateProducts' | 'groupPromoCharges';
}

/** Asks the promotion services what changed lines cost. Failures are silent: the plain price stands until `askOwed`. */
@Injectable({ providedIn: 'root' })
export class RepricingService {
  private readonly cart = inject(CartService);
  private readonly customerType = inject(CustomerType);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryInitialService);
  private readonly ofShop = shopPromotions[this.store.title];
  private readonly byType = pricedByType[this.store.title];
  /** Dunmerrow's checkout asks for the whole cart itself, with the postcode that it goes to. */
  private readonly owedPromotion = this.store.is('Dunmerrow') ? undefined : this.ofShop;
  private readonly latest = new Map<number, Promise<Pricing>>();
  /** An older answer may be for another postcode or customer. */
  private readonly wholeCart = new Latest();
  private readonly pending = signal<readonly number[]>([]);
  private readonly replies = new ReplyRound((replies: readonly Asked[]) => this.writeReplies(replies));
  private asked = 0;
  /** The request, counted from 1, whose answer a line carries. The two kinds of promotion have fields of their own. */
  private readonly pricedBy = { quantity: new Map<number, number>(), structured: new Map<number, number>() };

  /** The latest request of a line has ended. */
  readonly answered = new Subject<Pricing>();

  /** All pending requests, for one line or for the whole cart. */
  readonly running = this.cart.repricing;

  constructor() {
    const [customer, pricedFor] = [this.storage.watch('UserId'), this.storage.watch('cartPricedFor')];
    effect(() => {
      const [now, before] = [customer(), pricedFor()];
      // the shops without a promotion of their own have none for a customer who comes
      if (now !== before && (before || this.ofShop)) untracked(() => this.priceFor(now, before));
    });
  }

  isPending(id: number): boolean {
    return this.pending().includes(id);
  }

  /** Waits until no request for the line is pending. Resolves with how the latest one has ended. */
  async settled(id: number): Promise<Pricing | undefined> {
    while (this.isPending(id)) await this.latest.get(id);
    return this.latest.get(id);
  }

  /** Asks again for a line that has not changed: it keeps its amounts until the answer is in, and after a failure. */
  refresh(line: CartItem, promotion: Promotion): Promise<PromotionReply | undefined> {
    return this.price(line, promotion, 'add');
  }

  /** Asks again for promotions that are still owed: the request failed, or the page was closed before the reply. */
  askOwed(): void {
    const owed = this.owed();
    for (const line of this.cart.lines())
      if (this.owedPromotion && owed.includes(line.product_id) && !this.isPending(line.product_id))
        void this.refresh(line, this.owedPromotion);
  }

  /** Stores a new or changed line at its plain price, then asks for its promotion: the shop's, if the page names none. */
  storeAndPrice(changed: CartItem, promotion = this.ofShop, change: Change): LineChange {
    const line = { ...(promotion ? atPlainPrice(changed, promotion) : changed), sub_total: plainTotal(changed) };
    this.cart.updateCartItem(withLine(this.cart.lines(), line));
    this.mark([line], true);
    return { line, priced: promotion ? this.price(line, promotion, change) : Promise.resolve(undefined) };
  }

  /** Resolves with whether the service has answered. */
  repriceAll(promotion: GroupPromotion = {}): Promise<boolean> {
    return this.running.add(this.askAndWriteAll(promotion));
  }

  /**
   * Somebody has signed in or out, on whatever page and in whatever tab. The cart stays, but not at the prices that were
   * given to another customer; those for everybody stand until the new ones are in.
   */
  private priceFor(customer: string | undefined, before: string | undefined): void {
    // first of all, so that the other tabs leave it to this one
    if (customer) this.storage.set('cartPricedFor', customer);
    else this.storage.remove('cartPricedFor');
    const lines = this.cart.lines();
    if (!lines.length) return;
    if (before) this.cart.updateCartItem(lines.map(withoutDiscounts));
    this.mark(lines, true);
    if (this.byType) void this.repriceAll();
    else if (this.ofShop) for (const line of lines) void this.refresh(line, this.ofShop);
  }

  private owed(): readonly number[] {
    return storedList(this.storage.get('promotionsOwed'), number) ?? [];
  }

  /** Stores whether the shop's promotion is still owed to these lines. It survives a reload, and ends with the line. */
  private mark(lines: readonly CartItem[], owed: boolean): void {
    if (!this.owedPromotion) return;
    const ids = lines.map(({ product_id }) => product_id);
    const inCart = this.cart.lines().map(({ product_id }) => product_id);
    const others = this.owed().filter((id) => inCart.includes(id) && !ids.includes(id));
    this.storage.set('promotionsOwed', JSON.stringify(owed ? [...others, ...ids] : others));
  }

  private customerId(): number {
    return Number(this.storage.text('UserId')) || 0;
  }

  /** Rejects where the shop prices by the customer's type and that cannot be found out. */
  private async buyer(): Promise<Buyer> {
    const customer_id = this.customerId();
    if (!this.byType) return { customer_id };
    if (!customer_id) return { customer_id, customer_type: this.byType.guest };
    return { customer_id, customer_type: await this.customerType.of(customer_id) };
  }

  /** Prices are dropped when somebody has signed in or out meanwhile. */
  private isCurrent({ customer_id }: Buyer): boolean {
    return customer_id === this.customerId();
  }

  /** A late answer may be for a former postcode or customer: it does not replace that of a newer request. */
  private isNewest(request: number, { product_id }: CartItem, kind: keyof typeof this.pricedBy): boolean {
    if (request < (this.pricedBy[kind].get(product_id) ?? 0)) return false;
    this.pricedBy[kind].set(product_id, request);
    return true;
  }

  /** Stores a reply's prices, and whose they are. */
  private write(lines: readonly CartItem[]): void {
    const customer = this.customerId();
    if (customer) this.storage.set('cartPricedFor', String(customer));
    this.cart.updateCartItem(lines);
  }

  private async askAndWriteAll({ delivery, notice }: GroupPromotion): Promise<boolean> {
    if (!this.cart.lines().length) return true;
    const buyer = await this.buyer().catch(() => undefined);
    if (!buyer) return false;
    const sent = this.cart.lines();
    const products = sent.map((line) => ({
      product_id: line.product_id,
      product_cost: Number(line.cost) || 0,
      quantity: Number(line.quantity),
      ...(delivery && { weight: weightOf(line) }),
    }));
    const request = ++this.asked;
    const answer = await this.wholeCart.of(
      this.ask('STRUCTURED_GROUP_PROMOTION', {
        ...((buyer.customer_id || !delivery) && buyer),
        ...delivery,
        ...(delivery && { weight_to_consider: true }),
        products,
      }),
    );
    const reply = answer?.ok ? answer.data : undefined;
    if (!reply || !this.isCurrent(buyer)) return answer?.ok !== false;
    const unchanged = (line: CartItem) => sent.some((asked) => isAskedFor(line, asked));
    const held = this.cart.lines();
    const answered = held.filter((line) => unchanged(line) && this.isNewest(request, line, 'structured'));
    const lines = held.map((line) => {
      const entry = reply.discount_summary?.find(({ product_id }) => product_id === line.product_id);
      return entry && answered.includes(line) ? withDiscount(line, entry, !delivery) : line;
    });
    this.write(lines);
    if (this.owedPromotion?.service === 'STRUCTURED_PROMOTION') this.mark(answered, false);
    if (notice) this.summary.updateAdminFormEvent(notice === 'updateProducts' ? notice : { name: notice });
    return true;
  }

  private async price(line: CartItem, promotion: Promotion, change: Change): Promise<PromotionReply | undefined> {
    const id = line.product_id;
    const request = this.running.add(this.replies.add(this.askFor(line, promotion, change)));
    this.latest.set(id, request);
    this.pending.update((ids) => [...ids, id]);
    const pricing = await request;
    if (this.latest.get(id) === request) {
      this.pending.update((ids) => ids.filter((other) => other !== id));
      this.answered.next(pricing);
    }
    return pricing.reply;
  }

  /** Never rejects. */
  private async askFor(asked: CartItem, promotion: Promotion, change: Change): Promise<Asked> {
    let buyer: Buyer;
    try {
      buyer = await this.buyer();
    } catch (failure) {
      return { asked, failure: failure as RequestFailure };
    }
    const request = ++this.asked;
    const answer = await this.ask(promotion.service, promotionQuery(asked, promotion, change, buyer));
    return answer.ok ? { asked, promotion, buyer, request, data: answer.data } : { asked, failure: answer.failure };
  }

  /** Puts replies onto their lines, as far as these are still the ones that were asked for. */
  private writeReplies(replies: readonly Asked[]): readonly Pricing[] {
    const held = this.cart.lines();
    const answered: CartItem[] = [];
    let lines = held;
    const pricings = replies.map((reply): Pricing => {
      if ('failure' in reply) return reply;
      const { asked, promotion, buyer, request, data } = reply;
      const line = lines.find((line) => isAskedFor(line, asked));
      if (!line || !this.isCurrent(buyer)) return { asked };
      const kind = promotion.service === 'QUANTITY_PROMOTION' ? 'quantity' : 'structured';
      // the newer answer may be off the line again, as after a sign-out: then its promotion is still owed
      if (!this.isNewest(request, line, kind)) return { asked };
      if (promotion.service === this.owedPromotion?.service) answered.push(line);
      const entry = data?.discount_summary?.[0];
      const priced =
        kind === 'quantity'
          ? data && withQuantityDiscount(line, data)
          : entry && withDiscount(line, entry, promotion.perPiece);
      if (!priced) return { asked };
      lines = withLine(lines, priced);
      return { asked, reply: data };
    });
    if (answered.length) this.mark(answered, false);
    if (lines !== held) this.write(lines);
    return pricings;
  }

  private ask(endpoint: Promotion['service'] | 'STRUCTURED_GROUP_PROMOTION', find: Record<string, unknown>) {
    return this.services.ask(
      endpoint,
      { find },
      { read: promotionReplyShape, accept: 'confirmed', onFailure: 'quiet' },
    );
  }
}

/** A promotion belongs to the quantity and the price that it was asked for. */
function isAskedFor(line: CartItem, asked: CartItem): boolean {
  return (
    line.product_id === asked.product_id &&
    Number(line.quantity) === Number(asked.quantity) &&
    Number(line.cost) === Number(asked.cost)
  );
}
