import { Injectable, computed, inject, signal } from '@angular/core';
import { OutletLoader, OutletRecord } from '../../../catalogue/outlet-loader';
import { StoreGalleryLoader } from '../../../catalogue/store-gallery';
import { ShopPages } from '../../../core/navigation/shop-pages';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';

interface FoodFooterRow {
  newsletterOnly?: boolean;
  /** Above the first outlet. */
  heading?: string;
  /** Above the timings; none without. */
  timings?: string;
  /** The first outlet takes feedback, and its own address stands in a column for the trade. */
  contactColumn?: boolean;
  mapLinks?: boolean;
  withoutLogo?: boolean;
  /** In pixels; usually 100. */
  logoWidth?: number;
  /** The rights row shows while the first outlet has no licence to show. */
  rights?: boolean;
  /** With a rights row of its own. */
  social?: boolean;
  poweredBy?: boolean;
  look?: 'footer-ostrevy' | 'footer-belquist';
}

const usual: FoodFooterRow = { heading: 'OFFICE', timings: 'TIMINGS' };

const rows: Partial<Record<ShopTitle, FoodFooterRow>> = {
  Tovrin: { newsletterOnly: true },
  Gorvella: { contactColumn: true, rights: true, poweredBy: true },
  Ostrevy: { ...usual, rights: true, poweredBy: true, logoWidth: 130, look: 'footer-ostrevy' },
  Belquist: { ...usual, rights: true, look: 'footer-belquist' },
  Moribel: { heading: 'OUTLETS', timings: 'OUTLET WORKING TIME', mapLinks: true, logoWidth: 118, social: true },
  Quirrel: { ...usual, withoutLogo: true },
};

/** What the restaurant footer shows. Licence and table booking are the first outlet's, wherever they stand. */
@Injectable()
export class FoodFooter {
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly loader = inject(OutletLoader);
  private readonly bookable = inject(ShopPages).has('/table-booking');
  private readonly outlets = signal<readonly OutletRecord[]>([]);

  readonly row = rows[inject(Store).title] ?? usual;
  readonly logoImage = signal<string | undefined>(undefined);
  /** The shop's first outlet. */
  readonly footer1 = computed(() => this.outlets().at(0));
  /** The shop's second outlet. */
  readonly footer2 = computed(() => this.outlets().at(1));
  readonly showBookTableBtn = computed(
    () => this.bookable && this.footer1()?.allow_table_booking?.toLowerCase() !== 'no',
  );
  readonly showCertificate = computed(() => this.footer1()?.certification?.toLowerCase() === 'fssai');

  async getOutletData(): Promise<void> {
    try {
      this.outlets.set(await this.loader.load());
    } catch (failure) {
      this.loader.tell(failure);
    }
  }

  async getLogo(): Promise<void> {
    try {
      this.logoImage.set((await this.gallery.load()).logo);
    } catch (failure) {
      console.warn('The footer has no logo', failure);
    }
  }
}
