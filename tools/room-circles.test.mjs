import assert from 'node:assert/strict';
import { test } from 'node:test';
import { circleThrough } from './room-circles.mjs';

/** @type {[from: string, to: string, circle?: string][]} */
const cases = [
  ['order/delivery/carriers.ts', 'order/totals/totals'],
  ['order/totals/totals.ts', 'order/delivery/carriers', 'order/totals → order/delivery → order/totals'],
  // no import leads from payment to settings, but one from a room that payment imports
  ['order/settings/flat-rate.ts', 'order/payment/gateways', 'order/payment → order/sending → order/settings'],
  ['frame/header/pieces/header-logo.component.ts', 'frame/header/bars/header-row', 'frame/header/pieces → '],
  ['cart/quantity-change.ts', 'cart/quantities/quantity-rules'],
  ['order/totals/totals.spec.ts', 'order/delivery/carriers'],
];

test('no import closes a circle of rooms', () => {
  for (const [from, to, circle] of cases) {
    const message = circleThrough(`src/app/${from}`, `src/app/${to}`);
    if (circle) assert.ok(message?.includes(circle), `${from} -> ${to}: ${message}`);
    else assert.equal(message, undefined, `${from} -> ${to}`);
  }
});
