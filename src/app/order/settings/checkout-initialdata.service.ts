import { Injectable, inject } from '@angular/core';
import { CustomerData } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, firstOf, flag, listOf, number, positions, text } from '../../core/records/shapes';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { LocalService } from '../../core/storage/local.service';

/** The names of the checkout flows. */
export type FlowName = 'INDIVIDUAL CUSTOMER' | 'BUSINESS CUSTOMER';

const stepShape = fields({
  step_name: text,
  /** The step's position, from 1. */
  sequence: number,
  step_label: text,
  delivery_types: positions(text, ''),
  delivery_details: fields({
    delivery_preferred_time: listOf(text),
    delivery_time: listOf(text),
    expiry_day_for_pre_order: number,
    prior_time: number,
  }),
});

const flowShape = fields({ name: text, steps: positions(stepShape, {}) });
const settingsShape = fields({ allow_comments: flag, is_billing_address_enabled: flag });

export type CheckoutFlowStep = Read<typeof stepShape>;
export type CheckoutFlowEntry = Read<typeof flowShape>;
export type CheckoutSettings = Read<typeof settingsShape>;

/**
 * Where the shop has set no limit, `StartUpSettings` stores 1000 as the least amount and 10 pieces as the most. Before
 * that each is 0.
 */
export interface OrderValidations {
  readonly minOrderAmount: number;
  /** `CartLimit` reads the setting itself. Not used by the app. */
  readonly maxOrderQuantity: number;
  readonly minOrderQuantity: number;
}

const nobody = { type: '', userid: '', userName: '', mobileNo: '', subscribed: false } as const;

export function stepsOf(flows: readonly CheckoutFlowEntry[], type: FlowName): CheckoutFlowStep[] | undefined {
  return flows.find(({ name }) => name?.toUpperCase() === type)?.steps;
}

/** What a checkout starts from. What cannot be read gives nothing; the caller tells the customer. */
@Injectable({ providedIn: 'root' })
export class CheckoutInitialdataService {
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  getCustomerDetails(): CustomerData | typeof nobody {
    return this.customers.getCustomerData() ?? nobody;
  }

  /** Flows and steps keep their positions, because Ostrevy's delivery modes are found by them. */
  async getCheckoutFlows(): Promise<CheckoutFlowEntry[] | undefined> {
    const answer = await this.services.ask('CHECKOUT_FLOW', {}, { read: positions(flowShape, {}), onFailure: 'log' });
    return answer.ok ? answer.data : undefined;
  }

  /** Not used by the app. */
  async getCheckoutFlow(type: FlowName): Promise<CheckoutFlowStep[] | undefined> {
    return stepsOf((await this.getCheckoutFlows()) ?? [], type);
  }

  async getCheckoutSettings(): Promise<CheckoutSettings | undefined> {
    const answer = await this.services.ask('CHECKOUT_SETTINGS', {}, { read: firstOf(settingsShape), onFailure: 'log' });
    return answer.ok ? (answer.data ?? {}) : undefined;
  }

  getOrderValidations(): OrderValidations {
    return {
      minOrderAmount: number(this.storage.get('min_order_amt')) ?? 0,
      maxOrderQuantity: number(this.storage.get('max_cart_qty')) ?? 0,
      minOrderQuantity: number(this.storage.get('min_order_qty')) ?? 0,
    };
  }
}
