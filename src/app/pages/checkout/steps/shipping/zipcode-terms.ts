import { Injectable, inject } from '@angular/core';
import { CartService } from '../../../../cart/cart.service';
import { withoutDiscounts } from '../../../../cart/promotions/promotions';
import { RepricingService } from '../../../../cart/promotions/repricing.service';
import { Latest } from '../../../../core/requests/latest';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { Read, anything, fields, listOf, text } from '../../../../core/requests/shapes';
import { Store } from '../../../../core/shop/store';
import { LocalService } from '../../../../core/storage/local.service';
import { CheckoutShippingOrderService } from '../../../../order/holders/checkout-shipping-order.service';
import { OrderParts } from '../../../../order/holders/order-parts';
import { OrderSummaryService } from '../../../../order/totals/order-summary.service';

const districtShape = fields({ district: text, distributors: listOf(anything) });

/** What depends on the address's zipcode beside the charge: Dunmerrow's prices and Dristafel's distributors. */
@Injectable({ providedIn: 'root' })
export class ZipcodeTerms {
  private readonly cart = inject(CartService);
  private readonly order = inject(CheckoutShippingOrderService);
  private readonly repricing = inject(RepricingService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryService);
  private readonly districts = new Latest();
  /** The zipcode that Dunmerrow's lines were priced for. */
  private readonly pricedFor = inject(OrderParts).hold<string | undefined>(undefined);

  /** Without a zipcode for an order that is picked up. Only payment waits for the answers. */
  askFor(pincode?: string): void {
    if (this.store.is('Dunmerrow')) this.priceFor(pincode);
    if (this.store.is('Dristafel')) void this.summary.waitFor(this.storeDistributors(pincode));
  }

  private priceFor(pincode: string | undefined): void {
    const before = this.pricedFor();
    this.pricedFor.set(pincode);
    // another place's discounts must not stay if the new ones cannot be had
    if (before !== undefined && before !== pincode)
      this.cart.updateCartItem(this.cart.lines().map((line) => withoutDiscounts(line)));
    void this.repricing.repriceAll({ delivery: { pincode }, notice: 'updateProducts' });
  }

  private async storeDistributors(pincode: string | undefined): Promise<void> {
    this.districts.void();
    this.keep();
    if (!pincode) return;
    const answer = await this.services.ask(
      'DISTRICT_PINCODE',
      { find: { pincode } },
      { read: districtShape, accept: 'confirmed', onFailure: 'log', latest: this.districts },
    );
    if (answer?.ok) this.keep(answer.data);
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
