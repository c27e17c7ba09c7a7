import { Injectable, inject } from '@angular/core';
import { insidePhoneShell } from '../../core/phone-shell';
import { Store } from '../../core/shop/store';
import { CheckoutPaymentApiService } from './checkout-payment-api.service';
import { GatewayPage, gatewayFormUrl, ownFormOf } from './gateway-forms';
import { PaymentMethod } from './payment-methods';

export interface Gateway {
  /** Runs before the order is updated; false ends the payment. */
  readonly prepare?: (method: PaymentMethod, total: number) => Promise<boolean>;
  /** Where the updated order is paid; nothing when that cannot be found out. */
  readonly page: (orderId: number, total: number) => GatewayPage | undefined | Promise<GatewayPage | undefined>;
  /** It takes a posted form, for which the order's id is enough. */
  readonly posted?: boolean;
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
  private readonly domain = inject(Store).identity.DOMAIN_NAME;

  private readonly gateways: Readonly<Partial<Record<string, Gateway>>> = {
    ICICI: {
      prepare: async ({ settingsId }, total) => {
        if (!(await this.api.getPaymentSettings(settingsId))) return false;
        // the form takes the order's id alone, not the hash
        await this.api.getICICIHashCode(transactionTime(new Date()), total);
        return true;
      },
      page: (orderId) => ownFormOf('ICICI', this.domain, orderId),
      posted: true,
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
      posted: true,
      usesUpOrder: true,
    },
    STRIPE: { page: (orderId) => ownFormOf('STRIPE', this.domain, orderId), posted: true },
  };

  of({ name }: Pick<PaymentMethod, 'name'>): Gateway | undefined {
    const gateway = this.gateways[name.toUpperCase()];
    // the app's customers pay in the phone's browser, which opens URLs only: there a page of the shop posts the form
    return gateway?.posted && insidePhoneShell()
      ? { ...gateway, page: (orderId) => ({ url: gatewayFormUrl(this.domain, name, orderId) }) }
      : gateway;
  }
}
