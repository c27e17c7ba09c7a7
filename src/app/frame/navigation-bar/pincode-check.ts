import { Injectable, computed, inject } from '@angular/core';
import { LocalService } from '../../core/storage/local.service';
import { meantBy } from '../../core/typing/meant-by';
import { PincodeRanges, inRanges } from '../../order/delivery/pincode-ranges';

/** "unknown": nobody can say, because the shop's ranges cannot be had. */
export type PincodeVerdict = 'admitted' | 'refused' | 'alreadyVerified' | 'unknown';

/** The pincode that the customer has verified, and the ranges that the shop delivers to. */
@Injectable()
export class PincodeCheck {
  private readonly ranges = inject(PincodeRanges);
  private readonly storage = inject(LocalService);
  private readonly is_pincode_validated = this.storage.watch('is_pincode_validated');
  private readonly stored = this.storage.watch('pincode');
  private readonly loading = this.ranges.load();

  readonly pincode = computed(() => (this.is_pincode_validated() === 'true' ? this.stored() : undefined));

  /** An attempt that fails never loses an earlier verification. */
  async validatepincode(typed: string): Promise<PincodeVerdict> {
    const entry = meantBy.postcode(typed);
    if (!/^\d+$/.test(entry)) return 'refused';
    if (entry === this.pincode()) return 'alreadyVerified';
    await this.loading;
    const ranges = await this.ranges.known();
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
}
