import { Injectable, computed, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { anything, fields, firstOf } from '../../core/requests/shapes';
import { LocalService } from '../../core/storage/local.service';
import { inRanges, pincodeRangesShape } from '../../order/delivery/pincode-ranges';

/** "unknown": nobody can say, because the shop's ranges cannot be had. */
export type PincodeVerdict = 'admitted' | 'refused' | 'alreadyVerified' | 'unknown';

/** The pincode that the customer has verified, and the ranges that the shop delivers to. */
@Injectable()
export class PincodeCheck {
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly is_pincode_validated = this.storage.watch('is_pincode_validated');
  private readonly stored = this.storage.watch('pincode');
  private readonly loading = this.getCheckoutSettings();

  readonly pincode = computed(() => (this.is_pincode_validated() === 'true' ? this.stored() : undefined));

  /** An attempt that fails never loses an earlier verification. */
  async validatepincode(typed: string): Promise<PincodeVerdict> {
    const entry = typed.trim();
    if (!/^\d+$/.test(entry)) return 'refused';
    if (entry === this.pincode()) return 'alreadyVerified';
    await this.loading;
    if (!this.pincoderanges()) await this.getCheckoutSettings();
    const ranges = this.pincoderanges();
    if (!ranges) return 'unknown';
    if (inRanges(Number(entry), ranges)) {
      this.storage.set('pincode', entry);
      this.storage.set('is_pincode_validated', 'true');
      return 'admitted';
    }
    if (!this.pincode()) {
      this.storage.remove('is_pincode_validated');
      this.storage.remove('pincode');
    }
    return 'refused';
  }

  private pincoderanges() {
    return this.storage.record('pincode_ranges', (value) =>
      Array.isArray(value) ? pincodeRangesShape(value) : undefined,
    );
  }

  /** Settings that cannot be read leave the ranges of the last visit. */
  private async getCheckoutSettings(): Promise<void> {
    const read = firstOf(fields({ attributes: anything }));
    const answer = await this.services.ask('CHECKOUT_SETTINGS', {}, { read, onFailure: 'log' });
    const ranges = answer.ok && answer.data?.attributes;
    if (Array.isArray(ranges)) this.storage.set('pincode_ranges', JSON.stringify(ranges));
  }
}
