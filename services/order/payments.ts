/*
 * Stands in for the payment gateways: it hands the shop a link, shows a page with Pay and Decline,
 * and sends the browser back with the outcome. The answers at the end make the links.
 * `paymentPage` then looks for the order in every shop, because the URL names none, and its two
 * links lead to `result`, which confirms a paid order and redirects. Between these two, the
 * address to return to travels in the query as `back`.
 */
import { flat, Refusal, refused, type Answers, type Call } from '../answer.ts';
import { changeStatus, orderWith } from './orders.ts';
import { html, type Page } from '../page.ts';
import { numberAt, textAt, type Data } from '../records.ts';
import { paymentPages } from '../settings.ts';
import type { Shop } from '../shops.ts';

/** One page in place of all payment gateways. It pays or declines, and leads back to the shop. */

/**
 * The URL to return to: the shop's own domain, as the gateways know it. On this machine that is a page of `npm start`;
 * the phone app runs elsewhere, and nobody is sent back there.
 */
function shopPage(shop: Shop, page: string): string {
  const { protocol, hostname = '', origin = '' } = URL.canParse(page) ? new URL(page) : {};
  const near = ['localhost', '127.0.0.1'].includes(hostname) || hostname.endsWith('.localhost');
  return near && protocol === 'http:' ? origin : shop.domain;
}

const names: Record<string, string> = {
  generateiciciweb: 'ICICI',
  generatestripelinkweb: 'Stripe',
  hdfc: 'HDFC',
  payu: 'PayU',
};

const totalOf = (order: unknown) => numberAt(order, 'order_review.order_summary.order_total_amount');

function openOrder(shops: readonly Shop[], id: string) {
  for (const shop of shops) {
    const order = orderWith(shop, id);
    if (order) return { shop, order };
  }
  return undefined;
}

/** The order's id is in the field `oid`, for HDFC in `encRequest`. */
export function paymentPage(shops: readonly Shop[], path: string, fields: Data, page: string): Page | undefined {
  // A path of any other shape gives an empty step, which names no gateway, so the answer is
  // undefined.
  const step = /^\/api\/payment\/(\w+)$/.exec(path)?.[1] ?? '';
  const oid = textAt(fields, 'oid') || textAt(fields, 'encRequest');
  // This is no gateway, so it must be taken before the lookup in `names`.
  if (step === 'result') return result(shops, oid, fields);
  const gateway = names[step];
  if (!gateway) return undefined;
  const found = openOrder(shops, oid);
  if (!found) return { ...html('Unknown order', '<p>This order does not exist.</p>'), status: 404 };
  const { shop, order } = found;
  const back = shopPage(shop, textAt(fields, 'back') || page);
  // The link is relative: from `/api/payment/payu` it leads to `/api/payment/result`. Its
  // ampersands are escaped because it stands in an attribute.
  const answer = (paid: string) => `result?${new URLSearchParams({ oid, paid, back })}`.replaceAll('&', '&amp;');
  return html(
    `${gateway} test payment`,
    `
    <p>${shop.title}, order ${order.id}</p>
    <p class="amount">${shop.currency}${totalOf(order).toFixed(2)}</p>
    <p><a class="yes" href="${answer('yes')}">Pay</a> <a href="${answer('no')}">Decline</a></p>
    <p>No money moves here.</p>`,
  );
}

function result(shops: readonly Shop[], oid: string, fields: Data): Page {
  const found = openOrder(shops, oid);
  if (!found) throw new Refusal(404, 'This order does not exist.');
  const { shop, order } = found;
  const paid = fields['paid'] === 'yes';
  // An order in any other status is left alone, so opening the link of a confirmed order again
  // records nothing more. Declining changes nothing either.
  if (paid && order.system_label === 'Awaiting Payment') changeStatus(order, 'Confirmed');
  const customer = textAt(order, 'customer_id');
  const target = paid
    ? `confirmation?id=${order.id}&customer_id=${customer}`
    : `cancellation?id=${order.id}&reason=${encodeURIComponent('The payment was declined.')}&customer_id=${customer}`;
  return {
    status: 303,
    type: 'text/plain',
    body: '',
    headers: { Location: `${shopPage(shop, textAt(fields, 'back'))}/#/${target}` },
  };
}

function payuLink(call: Call) {
  const oid = textAt(call.body, 'txnid');
  const order = orderWith(call.shop, oid);
  if (!order) return refused('This order does not exist.');
  if (numberAt(call.body, 'amount') !== totalOf(order)) return refused("This amount is not the order's total.");
  return flat({ link: `${paymentPages}/payu?${new URLSearchParams({ oid, back: call.page })}` });
}

/**
 * The order's id goes out as `encrequest`; `paymentPage` reads it back from the field
 * `encRequest`.
 */
const hdfcLink = (call: Call) =>
  flat({
    data: { link: `${paymentPages}/hdfc`, encrequest: textAt(call.body, 'oid'), accesscode: 'TEST' },
  });

export const paymentAnswers = {
  PAYU_LINK: payuLink,
  HDFC_PAYMENT: hdfcLink,
  // Both fields are joined by a bar and written as hexadecimal bytes: `1` and `2` give `317c32`.
  ICICPAYMENTHASH: (call) =>
    flat({
      hash: Buffer.from(`${textAt(call.body, 'txndatetime')}|${textAt(call.body, 'chargetotal')}`).toString('hex'),
    }),
} satisfies Answers;
