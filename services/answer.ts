import type { EndpointKey } from '../src/app/core/endpoints/endpoint-table.ts';
import { at, paged, sorted, type Data } from './records.ts';
import type { Shop } from './shops.ts';

export interface UploadedFile {
  name: string;
  type: string;
  bytes: Uint8Array;
}

/** One request, with the shop that it comes from. An enciphered body is deciphered already. */
export interface Call {
  shop: Shop;
  body: Data;
  extras: Data;
  find: Data;
  payload: Data;
  files: UploadedFile[];
  /** The origin of the page that asks, such as "http://yarrowin.localhost:4200"; empty when unknown. */
  page: string;
}

export type Answer = (call: Call) => unknown;

export type Answers = Partial<Record<EndpointKey, Answer>>;

/** Thrown to answer with an error status, such as 400. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** For these shops `total` is a record, for the others a number. */
const countsInRecord = new Set<string>([
  'Quelmar',
  'Umbrel',
  'Elstoven',
  'Trelmont',
  'Salvinth',
  'Pelvandy',
  'Vindrakol',
  'Marvolt Cosmetics',
  'Hestimor',
  'Dristafel',
  'SorrelbyStore',
  'Harrowind',
  'Dunmerrow',
  'Kestrune',
  'Yarrowin',
  'Palvestro',
  'Vospery',
  'Yestrum',
  'Wendalis',
]);

export function page(call: Call, data: readonly unknown[], count: number, more: Data = {}): Data {
  const total = countsInRecord.has(call.shop.title) ? { value: count } : count;
  return {
    status_code: 200,
    success: 1,
    message: count ? '' : 'No records found',
    result: { data, total, total_count: count, ...more },
  };
}

/** All given records, sorted and paged as the request asks. */
export function list<T>(call: Call, records: readonly T[], value?: (record: T, path: string) => unknown): Data {
  return page(call, paged(sorted(records, call.extras, value), call.extras), records.length);
}

export function done(data: unknown, message = ''): Data {
  return { status_code: 200, success: 1, message, result: { data } };
}

export function refused(message: string): Data {
  return { status_code: 400, success: 0, message };
}

/** A reply with its fields beside the status, without a `result`: for sign-in and one-time codes. */
export function flat(fields: Data = {}): Data {
  return { status_code: 200, success: 1, message: '', ...fields };
}

/** The record that the payload holds under this name; without it the request is refused. */
export function action(call: Call, name: string): Data {
  const record = at(call.payload, name);
  if (typeof record !== 'object' || record === null) throw new Refusal(400, `The request carries no "${name}".`);
  return record as Data;
}
