/*
 * Deciphers an order request with the key and iv of the shop's environment and parses the JSON
 * inside, so that tests can read the order that was sent.
 */
import { TestBed } from '@angular/core/testing';
import { ctr } from '@noble/ciphers/aes.js';
import { hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { Store } from '../../core/shop/store';
import { OrderRecord, OrderStatusValue } from '../record/order-record';

/** What the order service reads once it has opened a request. */
export interface SentOrder {
  readonly payload: {
    readonly order: OrderRecord;
    readonly new_value: OrderStatusValue;
    readonly old_value: OrderStatusValue;
  };
  readonly extras: { readonly find: { readonly id: number | '' } };
}

export function sentOrder(enciphered: unknown): SentOrder {
  const { key, iv } = TestBed.inject(Store).environment.orderCipher;
  // The key is read as UTF-8 text, the iv and the request as hex digits.
  const opened = ctr(utf8ToBytes(key), hexToBytes(iv)).decrypt(hexToBytes(enciphered as string));
  return JSON.parse(new TextDecoder().decode(opened)) as SentOrder;
}
