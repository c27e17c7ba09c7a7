import { Injectable, inject } from '@angular/core';
import { webUrl } from '../../core/navigation/safe-url';
import { AppService } from '../../core/requests/app.service';
import { ServiceRequests, answerTo } from '../../core/requests/service-requests';
import { fields, filledText, firstOf, number, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { EncipheredRequests } from '../cipher/enciphered-requests';
import { Id } from '../record/id';
import { PaymentMethod, methodsOf, paymentMethodsShape } from './payment-methods';

const payUShape = fields({ success: number, link: webUrl });
const hdfcShape = fields({
  data: fields({ link: webUrl, encrequest: filledText, accesscode: filledText }, 'link', 'encrequest', 'accesscode'),
});

const nothing = () => undefined;

/**
 * The requests of a payment. What cannot be read gives nothing, and so does a link that is no http(s) URL.
 * The payment service answers beside `result`, not inside it.
 */
@Injectable({ providedIn: 'root' })
export class CheckoutPaymentApiService {
  private readonly app = inject(AppService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly enciphered = inject(EncipheredRequests);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  async getPaymentMethods(): Promise<PaymentMethod[] | undefined> {
    const read = firstOf(paymentMethodsShape);
    const answer = await this.services.ask('GET_PAYMENTMETHODS', {}, { read, onFailure: 'log' });
    return answer.ok ? methodsOf(answer.data ?? {}, this.store.title) : undefined;
  }

  /** Only whether the settings exist. They are not read, because they may hold the gateway's secrets. */
  async getPaymentSettings(id: Id | undefined): Promise<boolean> {
    return (await this.services.ask('GET_PAYMENTSETTINGS', { find: { id } }, { onFailure: 'quiet' })).ok;
  }

  /** Empty after a failure. The app waits for the hash, but does not use it. */
  async getICICIHashCode(txndatetime: string, total: number): Promise<string> {
    const body = { ...this.app.envelope({}), txndatetime, chargetotal: String(total) };
    const reply = await this.services.post('ICICPAYMENTHASH', body).catch(nothing);
    return fields({ hash: text })(reply)?.hash ?? '';
  }

  async getPayUlink(orderId: number, total: number): Promise<string | undefined> {
    // the app's own placeholder is written "New User", so it is sent like a name
    const name = this.storage.text('UserName') ?? '';
    const { mobileNo = '', email = '' } = this.customers.getCustomerData() ?? {};
    const body = {
      domain_name: this.store.identity.DOMAIN_NAME,
      amount: String(total),
      user_id: this.store.identity.USER_ID,
      firstname: name === 'NEW USER' ? '' : name,
      productinfo: 'products',
      phone: mobileNo,
      email,
      txnid: String(orderId),
    };
    const reply = payUShape(await this.services.post('PAYU_LINK', body).catch(nothing));
    return reply?.success === 1 ? reply.link : undefined;
  }

  /** This reply counts whatever its `success` says. */
  async getHDFClink(orderId: number) {
    const inner = { domain_name: this.store.identity.DOMAIN_NAME, oid: String(orderId), timestamp: Date.now() };
    return hdfcShape(await this.enciphered.post('HDFC_PAYMENT', inner).catch(nothing))?.data;
  }

  /** Records a payment that was made elsewhere. Not used by the app. */
  async insertPaymentData(record: object, total: number): Promise<boolean> {
    const inner = {
      ...record,
      amount: String(total),
      email: this.customers.getCustomerData()?.email,
      timestamp: Date.now(),
    };
    return (await answerTo(this.enciphered.post('PAYMENTDATAINSERTION', inner), {})).ok;
  }
}
