import { Injectable, inject } from '@angular/core';
import { Store } from '../../core/shop/store';
import { CheckoutPaymentApiService } from './checkout-payment-api.service';
import { GatewayPage } from './gateway-window';
import { PaymentMethod } from './payment-methods';

export interface Gateway {
  /** Runs before the order is updated; false ends the payment. */
  readonly prepare?: (method: PaymentMethod, total: number) => Promise<boolean>;
  /** Where the updated order is paid; nothing when that cannot be found out. */
  readonly page: (orderId: number, total: number) => GatewayPage | Promise<GatewayPage | undefined>;
  /** Another attempt starts a new order, unless a coupon leads back to this one. */
  readonly usesUpOrder?: boolean;
}

/** The local time as "yyyy:MM:dd-HH:mm:ss". */
function transactionTime(now: Date): string {
  const joined = (...parts: number[]) => parts.map((part) => String(part).padStart(2, '0')).join(':');
  const day = joined(now.getFullYear(), now.getMonth() + 1, now.getDate());
  return `${day}-${joined(now.getHours(), now.getMinutes(), now.getSeconds())}`;
}

/** How each of the gateways is reached. */
@Injectable({ providedIn: 'root' })
export class Gateways {
  private readonly api = inject(CheckoutPaymentApiService);
  private readonly store = inject(Store);

  private readonly gateways: Readonly<Partial<Record<string, Gateway>>> = {
    ICICI: {
      prepare: async ({ settingsId }, total) => {
        if (!(await this.api.getPaymentSettings(settingsId))) return false;
        // the form takes the order's id alone, not the hash
        await this.api.getICICIHashCode(transactionTime(new Date()), total);
        return true;
      },
      page: (orderId) => this.formOfShop('generateiciciweb', orderId),
    },
    PAYU: {
      page: async (orderId, total) => {
        const url = await this.api.getPayUlink(orderId, total);
        return url ? { url } : undefined;
      },
    },
    HDFC: {
      page: async (orderId) => {
        const found = await this.api.getHDFClink(orderId);
        return found && { url: found.link, form: { encRequest: found.encrequest, access_code: found.accesscode } };
      },
      usesUpOrder: true,
    },
    STRIPE: { page: (orderId) => this.formOfShop('generatestripelinkweb', orderId) },
  };

  of({ name }: PaymentMethod): Gateway | undefined {
    return this.gateways[name.toUpperCase()];
  }

  /** These forms go to the shop's own host, not to that of the services. */
  private formOfShop(path: string, orderId: number): GatewayPage {
    return { url: `${this.store.identity.DOMAIN_NAME}:5621/api/payment/${path}`, form: { oid: String(orderId) } };
  }
}
