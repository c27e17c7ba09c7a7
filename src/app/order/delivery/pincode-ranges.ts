import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Read, anything, fields, firstOf, listOf, number } from '../../core/records/shapes';
import { LocalService } from '../../core/storage/local.service';

const rangeShape = fields({ key: number, value: number }, 'key', 'value');
const rangesShape = listOf(rangeShape);

export type PincodeRange = Read<typeof rangeShape>;

/** Where the shop delivers, each range from `key` to `value`. The navigation bar and the checkout share them. */
@Injectable({ providedIn: 'root' })
export class PincodeRanges {
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  stored(): readonly PincodeRange[] | undefined {
    return this.storage.record('pincode_ranges', (value) => (Array.isArray(value) ? rangesShape(value) : undefined));
  }

  /** When the settings cannot be read, the ranges of the last visit stay. */
  async load(): Promise<void> {
    const read = firstOf(fields({ attributes: anything }));
    const answer = await this.services.ask('CHECKOUT_SETTINGS', {}, { read, onFailure: 'log' });
    const ranges = answer.ok && answer.data?.attributes;
    if (Array.isArray(ranges)) this.storage.set('pincode_ranges', JSON.stringify(ranges));
  }

  /** Loads the ranges if none are stored. Nothing when that fails. */
  async known(): Promise<readonly PincodeRange[] | undefined> {
    if (!this.stored()) await this.load();
    return this.stored();
  }
}

/**
 * Navigation bar and checkout share this test, so that nobody fills a cart for a pincode that is refused later.
 * A range that was entered the wrong way round still contains its two ends.
 */
export function inRanges(code: number, ranges: readonly PincodeRange[]): boolean {
  return ranges.some(({ key, value }) => code === key || code === value || (key < code && code < value));
}
