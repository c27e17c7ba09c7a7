import { Injectable, inject } from '@angular/core';
import { CartService } from '../../../../cart/cart.service';
import { withoutDiscounts } from '../../../../cart/promotions/promotions';
import { RepricingService } from '../../../../cart/promotions/repricing.service';
import { Latest } from '../../../../core/requests/latest';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { Read, anything, fields, listOf, text } from '../../../../core/records/shapes';
import { Store } from '../../../../core/shop/store';
import { LocalService } from '../../../../core/storage/local.service';
import { CheckoutShippingOrderService } from '../../../../order/delivery/checkout-shipping-order.service';
import { OrderCondition } from '../../../../order/state/order-obstacle';
import { OrderParts } from '../../../../order/state/order-parts';
import { OrderSummaryService } from '../../../../order/summary/order-summary.service';

const districtShape = fields({ district: text, distributors: listOf(anything) });

/** Dunmerrow's prices and Dristafel's distributors, which depend on the address's zipcode. */
@Injectable({ providedIn: 'root' })
export class ZipcodeTerms implements OrderCondition {
  private readonly cart = inject(CartService);
  private readonly order = inject(CheckoutShippingOrderService);
  private readonly repricing = inject(RepricingService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryService);
  private readonly districts = new Latest();
  /** The zipcode of the last request, and whether that failed. */
  private readonly asked = inject(OrderParts).hold<{ readonly pincode?: string; failed?: boolean } | undefined>(
    undefined,
  );

  /** Call it without a zipcode for a pick-up. Only payment waits for the replies. */
  askFor(pincode?: string): void {
    const before = this.asked()?.pincode;
    const question = { pincode, failed: false };
    this.asked.set(question);
    const asking = this.store.is('Dunmerrow')
      ? this.priceFor(pincode, before)
      : this.store.is('Dristafel') && this.summary.waitFor(this.storeDistributors(pincode));
    if (asking) void asking.then((answered) => (question.failed = !answered));
  }

  /**
   * Requests again what has failed. Dunmerrow's prices are always requested: a page in another tab may have priced the
   * lines without the zipcode.
   */
  retry(): void {
    const asked = this.asked();
    if (asked && (asked.failed || this.store.is('Dunmerrow'))) this.askFor(asked.pincode);
  }

  private priceFor(pincode: string | undefined, before: string | undefined): Promise<boolean> {
    // the discounts for another zipcode must not stay if the new ones cannot be loaded
    if (before !== pincode) this.cart.updateCartItem(this.cart.lines().map((line) => withoutDiscounts(line)));
    return this.repricing.repriceAll({ delivery: { pincode }, notice: 'updateProducts' });
  }

  private async storeDistributors(pincode: string | undefined): Promise<boolean> {
    this.districts.void();
    this.keep();
    if (!pincode) return true;
    const answer = await this.services.ask(
      'DISTRICT_PINCODE',
      { find: { pincode } },
      { read: districtShape, accept: 'confirmed', onFailure: 'log', latest: this.districts },
    );
    if (answer?.ok) this.keep(answer.data);
    return answer?.ok !== false;
  }

  private keep(found?: Read<typeof districtShape>): void {
    const { distributors = [], district = '' } = found ?? {};
    this.order.distributorDetails.set(found ? { distributors, district } : { distributors: null, district: null });
    if (found) {
      this.storage.set('distributors_list', JSON.stringify(distributors));
      this.storage.set('district', district);
    } else {
      this.storage.remove('distributors_list');
      this.storage.remove('district');
    }
  }
}
