import { Injectable, inject } from '@angular/core';
import { OutletLoader } from '../../../catalogue/outlet-loader';
import { CheckoutDeliveryOrderService } from '../../../order/delivery/checkout-delivery-order.service';
import { OrderSummaryOrderService } from '../../../order/totals/order-summary-order.service';
import { emptyDelivery } from '../../../order/record/empty-order';
import { DeliveryMode } from '../dialogs/delivery-mode';

/** Sets the outlet in a flow without a delivery step, if the shop has only one. */
@Injectable()
export class DefaultOutlet {
  private readonly delivery = inject(CheckoutDeliveryOrderService);
  private readonly deliveryMode = inject(DeliveryMode);
  private readonly outlets = inject(OutletLoader);
  private readonly summary = inject(OrderSummaryOrderService);

  /** Also resolves when the outlets cannot be loaded, so that the customer can go on. */
  async assignDefaultOutletValues(): Promise<true> {
    const outlets = await this.outlets.load().catch(() => []);
    if (outlets.length !== 1) return true;
    const [{ id = '', name = '', latitude = '', longitude = '' }] = outlets;
    this.delivery.setDeliveryObject({
      ...emptyDelivery,
      outlet_id: id,
      outlet_name: name,
      outlet_latitude: latitude,
      outlet_longitude: longitude,
      delivery_type: this.summary.settings()?.deliveryType.delivery ?? '',
      delivery_mode: this.deliveryMode.selectedDelivery() ?? '',
    });
    return true;
  }
}
