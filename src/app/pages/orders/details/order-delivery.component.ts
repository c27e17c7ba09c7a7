/*
 * Shows where an order goes: the pick-up text, the lines of its first shipping address, or a note
 * when neither is there.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { StoredOrder, addresseeOf } from '../../../order/placed/stored-order';

const pickUp = 'PickUp In Store';

@Component({
  selector: 'app-order-delivery',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Delivery Details</h2>
    @for (line of lines(); track $index) {
      <p>{{ line }}{{ $last ? '' : ', ' }}</p>
    } @empty {
      <p>Details not found.</p>
    }
  `,
  styleUrl: './_section.scss',
})
export class OrderDeliveryComponent {
  readonly order = input.required<StoredOrder>();

  protected readonly lines = computed(() => {
    const { shipping, delivery } = this.order();
    if (delivery?.delivery_type === pickUp) return [pickUp];
    const address = shipping?.shipping_addresses?.at(0);
    if (!address) return [];
    // Missing parts drop out, so no blank paragraph appears: without address1 two lines remain,
    // and only the first of them ends in a comma.
    return [addresseeOf(address), address.address1, address.entire_location].filter(Boolean);
  });
}
