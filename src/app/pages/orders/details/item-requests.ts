import { DestroyRef, Injectable, inject, linkedSignal, signal } from '@angular/core';
import { FormGroup, NonNullableFormBuilder, Validators } from '@angular/forms';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { AppService } from '../../../core/requests/app.service';
import { FailureService } from '../../../core/requests/failure.service';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { LocalService } from '../../../core/storage/local.service';
import { StoredLine } from '../../../order/placed/stored-order';
import { StoredOrders } from '../../../order/placed/stored-orders';
import { OrderDetailsPage } from './order-details-page';

/** What a dialog asks before an item is cancelled or returned. */
export interface ReasonQuestion {
  readonly heading: string;
  readonly label: string;
  readonly reasons: readonly string[];
  /** Its controls are `remarks` and, for the reason, the one that `field` names. */
  readonly form: FormGroup;
  readonly field: string;
}

/** Cancelling one item of the order, and asking to return one. */
@Injectable()
export class ItemRequests {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly destroyed = inject(DestroyRef);
  private readonly failures = inject(FailureService);
  private readonly forms = inject(NonNullableFormBuilder);
  private readonly page = inject(OrderDetailsPage);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly stored = inject(StoredOrders);

  private readonly cancellationForm = this.forms.group({
    remarks: ['', Validators.maxLength(1000)],
    cancelled_reason: ['', Validators.required],
  });
  private readonly returnForm = this.forms.group({
    remarks: ['', Validators.maxLength(1000)],
    return_reason: ['', Validators.required],
  });
  private cancelled_product_id: readonly StoredLine['product_id'][] = [];
  /** The item for which the cancellation is filled in. */
  private cancelledItem?: string;

  readonly cancellation: ReasonQuestion = {
    heading: 'Are you sure you want to cancel the order?',
    label: 'Reason For Cancellation',
    reasons: [
      'Ordered by Mistake',
      'Expected delivery time is too long',
      'Product not required any more',
      'Incorrect product size/type ordered',
      'wrong address/phone number selected',
      'Others',
    ],
    form: this.cancellationForm,
    field: 'cancelled_reason',
  };
  readonly return: ReasonQuestion = {
    heading: 'Are you sure you want to Return the order?',
    label: 'Reason For Return',
    reasons: [
      'Colour/finish not as expected',
      'Size not as expected',
      'Defective / Damaged',
      'Received wrong item or quantity',
      'Others',
    ],
    form: this.returnForm,
    field: 'return_reason',
  };

  /** The dialogs close when another order opens. */
  readonly cancelling = linkedSignal({ source: this.page.id, computation: () => false });
  readonly returning = linkedSignal({ source: this.page.id, computation: () => false });
  /** True after an "Ok" with errors, until one is accepted. Both dialogs then show their errors. */
  readonly validateForm = signal(false);

  orderCancel(productId: StoredLine['product_id']): void {
    const item = `${this.page.id()}/${productId}`;
    if (this.cancelledItem !== item) {
      this.cancelledItem = item;
      this.cancelled_product_id = [productId];
      this.cancellationForm.reset();
    }
    this.cancelling.set(true);
  }

  orderReturn(): void {
    this.returnForm.reset();
    this.returning.set(true);
  }

  /** True if the item was cancelled and the dialog has closed for it. */
  async cancelOrder(): Promise<boolean> {
    const [order, product_id] = [this.page.order(), this.cancelled_product_id];
    if (!order) return false;
    this.validateForm.set(false);
    const { remarks, cancelled_reason } = this.cancellationForm.getRawValue();
    const find = {
      order_id: order.id,
      customer_id: Number(this.app.userId()),
      customer_name: this.storage.get('UserName'),
      order_date: order.created_on,
      product_id,
      remarks,
      reason_for_cancellation: cancelled_reason,
    };
    const answer = await this.services.ask('UPDATE_CANCEL_ORDER', { find }, { onFailure: 'quiet' });
    // the shop may have cancelled it, and only the reply was lost
    if (!answer.ok && !(await this.isCancelled(order.id, product_id))) {
      await this.failures.show(answer.failure);
      return false;
    }
    // on the page of another order the message would seem to be about that one
    if (this.destroyed.destroyed || Number(this.page.id()) !== order.id) return false;
    void this.page.getAllOrderDetails();
    this.alerts.success('Your Order Has Been Cancelled Successfully', briefly);
    // the dialog may by now be open for another item
    if (this.cancelled_product_id !== product_id) return false;
    this.cancelled_product_id = [];
    this.cancelledItem = undefined;
    this.cancelling.set(false);
    return true;
  }

  private async isCancelled(orderId: number | undefined, items: readonly StoredLine['product_id'][]): Promise<boolean> {
    const reading = await this.stored.ownById(String(orderId), 'quiet');
    const lines = (reading.ok && reading.data?.product_details?.products) || [];
    return lines.some(({ product_id, is_cancelled }) => is_cancelled && items.includes(product_id));
  }
}
