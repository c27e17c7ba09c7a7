import { Injectable, inject } from '@angular/core';
import { EndpointKey } from '../../core/requests/endpoint-table';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Store } from '../../core/shop/store';
import { encipher } from './order-cipher';

/** Nothing of it is open, not even the shop's name. */
export interface EncryptedOrderRequest {
  readonly payload: string;
}

/** Posts what leaves the device enciphered. The plain text is never logged. */
@Injectable({ providedIn: 'root' })
export class EncipheredRequests {
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  /** Gives the reply unjudged, and rejects when there is none. */
  async post(endpoint: EndpointKey, inner: object): Promise<unknown> {
    const body: EncryptedOrderRequest = {
      payload: encipher(JSON.stringify(inner), this.store.environment.orderCipher),
    };
    return this.services.post(endpoint, body);
  }
}
