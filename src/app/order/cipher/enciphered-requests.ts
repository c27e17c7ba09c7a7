import { Injectable, inject } from '@angular/core';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Store } from '../../core/shop/store';
import { encipher } from './order-cipher';

/** Without the usual envelope: the shop's name is enciphered too. */
export interface EncryptedOrderRequest {
  readonly payload: string;
}

/** Enciphers requests and posts them. The plain text is never logged. */
@Injectable({ providedIn: 'root' })
export class EncipheredRequests {
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  /** Resolves with the reply as it is, also with a refusal. Rejects when there is none. */
  async post(endpoint: EndpointKey, inner: object): Promise<unknown> {
    const body: EncryptedOrderRequest = {
      payload: encipher(JSON.stringify(inner), this.store.environment.orderCipher),
    };
    return this.services.post(endpoint, body);
  }
}
