/*
 * Loads the payment methods on creation and derives the offered list from them, the shop, the
 * delivery type and the customer group. A change of any of these signals filters again without a
 * new request, and the selection follows the list. Paying starts from the current selection; an
 * obstacle that comes back reopens the step it names.
 */
import { Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { AlertService, briefly } from '../../../../core/messages/alert.service';
import { Busy } from '../../../../core/requests/busy';
import { FailureService, somethingBad } from '../../../../core/requests/failure.service';
import { Store } from '../../../../core/shop/store';
import { LocalService } from '../../../../core/storage/local.service';
import { CheckoutDeliveryOrderService } from '../../../../order/delivery/checkout-delivery-order.service';
import { PaymentMethod } from '../../../../order/payment/payment-methods';
import { PaymentService } from '../../../../order/payment/payment.service';
import { StepFlow } from '../../flow/step-flow';
import { preselected, shownMethods } from './method-rules';

/** Which methods the customer is offered, and which one is checked. */
@Injectable()
export class PaymentStep {
  private readonly alerts = inject(AlertService);
  private readonly customerGroup = inject(LocalService).watch('customerGroup');
  private readonly delivery = inject(CheckoutDeliveryOrderService).deliveryObj;
  private readonly failures = inject(FailureService);
  private readonly flow = inject(StepFlow);
  private readonly payment = inject(PaymentService);
  private readonly shop = inject(Store).title;

  private readonly loads = new Busy();
  private readonly methods = signal<readonly PaymentMethod[] | undefined>(undefined);

  readonly loading = this.loads.running;
  /**
   * An empty list counts as loaded; only `undefined` does not.
   */
  readonly loaded = computed(() => !!this.methods());
  readonly paying = this.payment.paying;
  readonly shown = computed(() =>
    shownMethods(this.methods() ?? [], this.shop, this.delivery().delivery_type, this.customerGroup()),
  );
  /** Always one of those shown. */
  readonly selected = linkedSignal<readonly PaymentMethod[], PaymentMethod | undefined>({
    source: this.shown,
    // Compares objects, not names: a choice survives while the same object is listed, and a reload
    // that brings new objects preselects again.
    computation: (shown, before) => shown.find((method) => method === before?.value) ?? preselected(shown, this.shop),
  });

  constructor() {
    void this.getPaymentMethods();
  }

  async tryAgain(): Promise<void> {
    // `run` may also give `undefined`, which is not reported as a failure.
    if ((await this.getPaymentMethods()) === false) await this.failures.tell(somethingBad);
  }

  changePaymentMethod(method: PaymentMethod): void {
    this.selected.set(method);
  }

  async processPayment(): Promise<void> {
    const method = this.selected();
    if (!method) return;
    // Handed over as a function, so that it is evaluated when the payment service asks, not now.
    // `isStill` comes last because it shows an alert, which is not wanted when the flow already
    // refuses.
    const mayPay = () => this.flow.mayPay('payment') && this.isStill(method);
    const obstacle = await this.payment.processPayment(method, mayPay);
    if (obstacle) this.flow.reopen(obstacle.at, obstacle.why);
  }

  /**
   * The overlay keeps the customer from changing the method, but it can drop off the list, for example with a new
   * customer group.
   */
  private isStill(method: PaymentMethod): boolean {
    if (this.selected() !== method) this.alerts.error('Please choose how to pay.', briefly);
    return this.selected() === method;
  }

  private getPaymentMethods(): Promise<boolean | undefined> {
    return this.loads.run(async () => {
      // An `undefined` answer replaces an earlier list too, and is what makes this return `false`.
      this.methods.set(await this.payment.methods());
      return this.loaded();
    });
  }
}
