/*
 * Shows a customer the order that the URL names, with its amounts, payment method and, for the
 * right reader, its delivery address. ReturnedOrder loads the order into signals, and what the
 * page shows is computed from them, so a later look that finds the order updates the page by
 * itself. The constructor also starts the clean-up in two steps: one as soon as an id is known,
 * the other once the order has been read.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { OrderCleanUp } from '../../order/payment/order-clean-up';
import { addresseeOf, amountsOf, paymentMethodOf } from '../../order/placed/stored-order';
import { StoredOrders } from '../../order/placed/stored-orders';
import { AmountsTableComponent } from '../../showcase/amounts-table.component';
import { confirmationRows, emptyRows } from './confirmation-rows';
import { OutcomeComponent } from './outcome.component';
import { ReturnedOrder } from './returned-order';

@Component({
  selector: 'app-order-confirmation',
  imports: [AlertsComponent, AmountsTableComponent, OutcomeComponent, RouterLink],
  providers: [ReturnedOrder],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './order-confirmation.component.html',
  styleUrl: './order-confirmation.component.scss',
})
export class OrderConfirmationComponent {
  private readonly handOff = inject(PaymentHandOffService);
  private readonly orders = inject(StoredOrders);
  protected readonly returned = inject(ReturnedOrder);

  private readonly store = inject(Store);
  protected readonly thanks = this.store.is('Vindrakol')
    ? 'Your Order will be delivered in 5-7 working days'
    : 'We have received your Order';
  /** The shop may have deleted it meanwhile, or the URL names none. */
  protected readonly missing = computed(
    () => !this.returned.loading() && !this.returned.loadFailed() && !this.returned.order(),
  );
  /**
   * An empty object stands in until the order is there, so the values computed from it need no
   * check of their own.
   */
  protected readonly order = computed(() => this.returned.order() ?? {});
  protected readonly paymentMethod = computed(() => paymentMethodOf(this.order()));
  protected readonly amounts = computed(() => amountsOf(this.order(), this.store.title));
  protected readonly rows = computed(() => (this.amounts() ? confirmationRows : emptyRows));

  /**
   * Anybody can type such a URL. So the delivery address is shown only to the order's own customer, or on the device on
   * which it was paid.
   */
  private readonly personal = computed(() =>
    this.handOff.current()?.orderId === this.returned.id() || this.orders.isOwn(this.order()) ? this.order() : {},
  );
  /**
   * False for a stranger too, because `personal` is then empty.
   */
  protected readonly pickUp = computed(() => this.personal().delivery?.delivery_type === 'PickUp In Store');
  protected readonly address = computed(() => {
    const address = this.personal().shipping?.shipping_addresses?.at(0);
    // An order paid in the store shows no address, even to its own customer.
    if (!address || this.paymentMethod() === 'Pay In Store') return undefined;
    // Empty parts are dropped before joining, so a missing landmark leaves no double space.
    const place = [address.address1, address.landmark, address.entire_location].filter(Boolean).join(' ');
    const name = addresseeOf(address);
    return name || place ? { name, place } : undefined;
  });

  constructor() {
    const cleanUp = inject(OrderCleanUp);
    // Looks again after 4 seconds, then 8, then 16, until the order is found. It creates an
    // effect, so it has to be called in the constructor.
    this.returned.watchWhile(this.missing);
    // Runs again when only the query changes, since the component is then kept. The id is 0 where
    // the URL names none.
    this.returned.ids.pipe(takeUntilDestroyed()).subscribe((id) => cleanUp.afterHandOff(id));
    effect(() => {
      const order = this.returned.order();
      // Untracked, so that signals read during the clean-up do not run this effect again; only a
      // change of the order does.
      if (order) untracked(() => void cleanUp.afterReading(this.returned.id(), order));
    });
  }
}
