/*
 * Turns the cart into an enquiry, sends it, and then takes out of the cart what was sent.
 * `submitEnquiry` lets only signed-in customers through to `sendCart` and leads others to sign in.
 * The body has one of two forms, depending on whether the shop has `subItems`.
 */
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { CartService } from '../../../cart/cart.service';
import { LoaderService } from '../../../core/messages/loader.service';
import { Busy } from '../../../core/requests/busy';
import { piecesIn } from '../../../core/records/cart-sums';
import { CartItem, CustomerData } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { CustomerLoginStorageService } from '../../../core/storage/customer-login-storage.service';
import { LocalService } from '../../../core/storage/local.service';
import { signInFor } from '../../../customer/account-holder';
import { EnquiryOrder, EnquirySender } from '../../../customer/enquiries/enquiry-sender';
import { CartRemarks } from './cart-remarks';

/** Sends the whole cart as an enquiry, in the shops that take no orders. */
@Injectable()
export class CartEnquiry {
  private readonly cart = inject(CartService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly loader = inject(LoaderService);
  private readonly router = inject(Router);
  private readonly sender = inject(EnquirySender);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly busy = new Busy();

  readonly remarks = inject(CartRemarks).text;

  async submitEnquiry(): Promise<void> {
    const customer_name = this.storage.text('UserName');
    // a member who has only registered has a name, but is not signed in
    if (customer_name && this.storage.text('UserId')) await this.busy.run(() => this.sendCart(customer_name));
    else await this.router.navigateByUrl(signInFor(this.router, '/cart'));
  }

  private async sendCart(customer_name: string): Promise<void> {
    // Kept for the whole method, so that the comparison after the wait is with the lines that were
    // sent.
    const lines = this.cart.lines();
    if (!lines.length) return;
    const customer = this.customers.getCustomerData();
    // A stored id of "12" is sent as 12. A missing one parses to NaN, which becomes `undefined`,
    // as does 0.
    const enquiry = {
      customer_id: parseInt(this.storage.text('UserId') ?? '') || undefined,
      customer_name,
      email: customer?.email,
      ...(this.store.has('subItems') ? aboutSubItems(lines, customer, this.remarks()) : aboutMembersGoods(lines)),
      phone_number: customer?.mobileNo,
    };
    const accepted = await this.loader.cover(this.sender.send(enquiry, { orderId: 'keep' }));
    // Cart and remarks stay as they are, so the customer can try again.
    if (!accepted) return;
    // lines that another tab has added or changed meanwhile were not part of the enquiry
    const sent = lines.map((line) => JSON.stringify(line));
    // Lines are compared by their content, not by identity. If A and B were sent with 2 pieces
    // each and B now has 3, A goes and B stays with all 3.
    const unsent = this.cart.lines().filter((line) => !sent.includes(JSON.stringify(line)));
    if (unsent.length) this.cart.updateCartItem(unsent);
    else this.cart.clearCart();
    this.remarks.set('');
    window.scrollTo({ top: 0, behavior: 'smooth' });
  }
}

/**
 * The total counts entries, not pieces: two lines with three and one entries in `subcart` give 4,
 * whatever the quantities. A line without `subcart` adds nothing.
 */
function aboutSubItems(lines: readonly CartItem[], customer: CustomerData | undefined, remarks: string): EnquiryOrder {
  return {
    total_quantity: lines.flatMap(({ subcart }) => subcart ?? []).length,
    products: lines,
    company_name: customer?.company_name,
    company_address: customer?.company_address,
    gst_number: customer?.gst_number,
    remarks: remarks || undefined,
  };
}

/**
 * These are spread after the line's own fields, so a name such as `quantity` added here would
 * replace the line's value.
 */
const copiedFields = [
  'assets',
  'categories',
  'id',
  'name',
  'organization_id',
  'pricing',
  'product_type',
  'sku',
  'stock_status',
  'memberId',
  'company_name',
];

/**
 * Here the total comes from `piecesIn`. A field that the product lacks is still a key, with the
 * value `undefined`.
 */
function aboutMembersGoods(lines: readonly CartItem[]): EnquiryOrder {
  return {
    total_quantity: piecesIn(lines),
    products: lines.map(({ product_id, cost, quantity, product }) => ({
      product_id,
      product_cost: cost,
      quantity,
      ...Object.fromEntries(copiedFields.map((field) => [field, product?.[field]])),
    })),
  };
}
