import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { FailureService, unknownReason } from '../../core/requests/failure.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, number } from '../../core/records/shapes';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { PictureUpload } from './picture-upload';
import { SignedInCustomerService } from '../signed-in-customer.service';

/** What a form or a cart asks about. A field that is `undefined` is not sent. */
export type EnquiryOrder = Readonly<Record<string, unknown>>;

export interface Sending {
  /** The stored id of the checkout's order: "keep" puts the enquiry's id in its place, "remove" removes it. */
  readonly orderId: 'keep' | 'remove';
  /** Uploaded first, also when there are none in it; their URLs are sent as `imageFile`. */
  readonly files?: ReadonlyMap<string, File>;
  /** What the enquiry is about, if the customer is writing another one by now. */
  readonly subject?: () => string | undefined;
}

/**
 * Sends enquiries to the order service. The customer hears how it went, unless they have left. Several can be under way;
 * whoever calls takes care that none is sent twice.
 */
@Injectable({ providedIn: 'root' })
export class EnquirySender {
  private readonly alerts = inject(AlertService);
  private readonly checkout = inject(CheckoutLocalStorageService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly pictures = inject(PictureUpload);
  private readonly services = inject(ServiceRequests);

  /** Resolves with whether the enquiry was accepted. */
  async send(enquiry: EnquiryOrder, { orderId, files, subject }: Sending): Promise<boolean> {
    const isHere = this.customer.presence();
    const stored = files ? await this.pictures.send(files) : new Map<string, string>();
    if (!stored || !isHere()) return false;
    const urls = [...stored.values()];
    const imageFile = urls.length > 1 ? urls : urls.at(0);
    const answer = await this.services.ask(
      'ORDER_UPDATION',
      {
        payload: { order_creation: { ...enquiry, status: 'New', system_label: 'New', imageFile } },
        find: { id: '' },
      },
      { read: firstOf(fields({ id: number })), onFailure: 'quiet' },
    );
    if (!isHere()) return answer.ok;
    const told = (words: string) => [subject?.(), words].filter(Boolean).join(': ');
    if (!answer.ok) {
      if (!(await this.failures.sessionEnded(answer.failure)))
        this.alerts.error(told(answer.message || unknownReason), briefly);
      return false;
    }

    const id = answer.data?.id;
    if (orderId === 'keep' && id !== undefined) this.checkout.setOrderId({ orderId: id });
    else this.checkout.removeOrderId();
    this.alerts.success(told('Request Submitted'), briefly);
    return true;
  }
}
