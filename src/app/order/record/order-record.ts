import { Id } from './id';
import { OrderLine, OrderTaxLine } from './order-line';
import { OrderSummaryRecord } from './order-amounts';

/** A group that is sent as `{}` until it is filled. */
export type Unfilled = Readonly<Record<string, never>>;

/** What the order service stores as sent, and the order pages read back. Misspelt names are the service's own. */
export interface OrderRecord {
  readonly customer_id: Id;
  /** The shop's own word for the status. */
  readonly status: string;
  readonly status_id: Id;
  readonly system_label: SystemLabel;
  /** The moment at which an update is sent, in ISO form. */
  readonly orderConfirmDate: string;
  readonly customer: OrderCustomer;
  readonly delivery: OrderDelivery;
  readonly shipping: OrderShipping;
  readonly order_review: OrderReview;
  readonly payment: OrderPayment;
  readonly product_details: {
    readonly products: readonly OrderLine[];
    /** Vospery only. */
    readonly coupon_code?: string;
    /** Vindrakol only. */
    readonly product_total_weight?: string | null;
  };
  readonly other_details: OrderOtherDetails;
  readonly scheduled_details: {
    readonly cooking_time: string;
    readonly display_time: string;
    readonly scheduled_time: number;
    readonly update_status: string;
  };
  /** Filled for Dristafel only. */
  readonly distributor_details: {
    readonly distributors: '' | readonly unknown[] | null;
    readonly district: string | null;
  };
  /** Kestrune only. */
  readonly enquiry_status?: boolean;
}

export type SystemLabel = 'Pending' | 'Awaiting Payment' | 'Confirmed';

/** Each send names two of these: the status that the order leaves and the one that it takes. */
export interface OrderStatusValue {
  readonly status: string;
  readonly system_label: SystemLabel | '';
}

export interface OrderCustomer {
  readonly customer_id: Id;
  readonly customer_name: string;
  readonly customer_type: string;
  readonly phone_number: string;
  readonly is_email_opt_in: boolean;
}

export interface OrderDelivery {
  readonly outlet_id: Id;
  readonly outlet_name: string;
  readonly outlet_latitude: number | string;
  readonly outlet_longitude: number | string;
  /** "Now", "Later" or "Pre Order". */
  readonly delivery_preferred_time: string;
  readonly delivery_date: string;
  readonly delivery_time: string;
  /** "Delivery", "PickUp In Store", or the shop's own name for one of them. */
  readonly delivery_type: string;
  /** The stored `shipment_by`; in some shops the outlet's id. */
  readonly delivery_mode: Id | null;
}

export interface OrderAddress {
  readonly first_name: string;
  readonly last_name: string;
  readonly company_name: string;
  readonly entire_location: string;
  readonly address1: string;
  readonly landmark: string;
  readonly city: string;
  readonly country: string;
  readonly country_code: string;
  readonly state: string;
  readonly zipcode: string;
  readonly email: string;
  readonly phone_number: string;
  /** A saved address without a point has `null`. */
  readonly latitude: number | string | null;
  readonly longitude: number | string | null;
}

export interface OrderShipping {
  readonly shipping_address_count: number;
  /** The charge came from the table of prices by distance. */
  readonly fixed_shippping_price: boolean;
  /** What the carrier asks beyond a fixed price. */
  readonly pay_to_logistics: number;
  readonly free_shipping: boolean;
  readonly shipped_date: string;
  /** The number of lines. */
  readonly items_total: number;
  readonly items_shipped: number;
  readonly items_total_quantity: number;
  readonly shipping_addresses: readonly Partial<OrderAddress>[];
  readonly billing_address: Partial<OrderAddress>;
  /** An empty list until an update puts the customer's text in its place. */
  readonly delivery_instructions: readonly never[] | string;
  readonly shipping_method: OrderShippingMethod;
  readonly shipping_carrier: OrderCarrier;
  /** The order service adds the tracking here. */
  readonly deliveries: readonly unknown[];
  readonly geo_info: Unfilled;
  readonly customer_comment: string;
  readonly notes: string;
}

/** An initiation sends the empty text for both prices. */
export interface OrderShippingMethod {
  readonly name: string;
  /** What the customer pays. */
  readonly delivery_charge: number | '';
  readonly pay_to_logistics: number;
  /** What the carrier asks where the customer pays a fixed price. */
  readonly total_shipping_price: number | '';
}

export interface OrderCarrier {
  readonly shipping_carrier_id: Id;
  readonly shipping_carrier_name: string;
  readonly api_integration_id: Id;
  readonly api_integration_name: string;
}

export interface OrderReview {
  readonly base_cost: BaseCost | Unfilled;
  readonly derived_cost: DerivedCost | Unfilled;
  readonly order_taxes: readonly OrderTaxLine[];
  readonly order_summary: OrderSummaryRecord | Unfilled;
  /** Vospery's initiation only. */
  readonly coupon_code?: string | null;
}

export interface BaseCost {
  readonly base_shipping_cost: number;
  readonly shipping_cost_tax: number;
  readonly shipping_cost_tax_class_id: Id;
  readonly base_handling_cost: number;
  readonly base_handling_cost_type: string;
  readonly handling_cost_tax: number;
  readonly handling_cost_tax_class_id: Id;
  readonly base_wrapping_cost: number;
  readonly wrapping_cost_tax: number;
  readonly wrapping_cost_tax_class_id: Id;
}

export interface DerivedCost {
  readonly subtotal_ex_tax: number;
  readonly subtotal_inc_tax: number;
  readonly shipping_cost_ex_tax: number;
  readonly shipping_cost_inc_tax: number;
  readonly handling_cost_ex_tax: number;
  readonly handling_cost_inc_tax: number;
  readonly wrapping_cost_ex_tax: number;
  readonly wrapping_cost_inc_tax: number;
  readonly subtotal_tax: number;
  readonly discount_amount: number;
  readonly total_ex_tax: number;
  readonly total_inc_tax: number;
}

export interface OrderCurrency {
  readonly order_currency_code: string;
  readonly base_currency_code: string;
  readonly currency_exchange_rate: number | null;
}

export interface OrderPayment extends OrderCurrency {
  readonly status_flow: OrderStatusFlow | Unfilled;
  readonly invoice_id: string;
  readonly invoice_path: string;
  readonly payment_status: string;
  /** The title of the chosen method. */
  readonly payment_method: string;
  /** The id of the shop's record of methods, the same whichever is chosen. */
  readonly payment_method_id: Id;
}

/** The statuses that an order goes through with its payment method. */
export interface OrderStatusFlow {
  readonly name: string;
  readonly title: string;
  readonly statuses: readonly OrderStatusFlowStep[];
}

export interface OrderStatusFlowStep {
  readonly name: '';
  readonly title: '';
  readonly status_id: Id;
  readonly status_name: string;
  readonly status_system_label: string;
  readonly status_custom_label: string;
  readonly process: string;
  readonly sequence: number;
  readonly sms_notification: boolean;
  readonly email_notification: boolean;
  readonly push_notification: boolean;
}

export interface OrderOtherDetails {
  readonly order_source: 'Web';
  /** The shop's domain name. */
  readonly order_reference: string;
  readonly order_reference_id: string;
  readonly is_digital_order: boolean;
  readonly is_manual_order: boolean;
  /** True for a free sample. */
  readonly is_registration_offer: boolean;
  /** The cart service's record of the browsing session. */
  readonly cart_id: Id;
  readonly store_credit_amount: number;
  readonly gift_certificate_amount: number;
  /** Always empty: a coupon travels with the products and in the summary. */
  readonly coupon_code: '';
  readonly coupon_discount: number;
  readonly refunded_amount: number;
}
