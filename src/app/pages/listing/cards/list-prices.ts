import { Injectable, computed, inject } from '@angular/core';
import { LocalService } from '../../../core/storage/local.service';

/** The shop's settings for the prices on cards. On a first visit they may come after the products. */
@Injectable({ providedIn: 'root' })
export class ListPrices {
  private readonly storage = inject(LocalService);
  private readonly showPricekey = this.storage.watch('show_price_key');
  private readonly priceStrikeOutInListScreen = this.storage.watch('price_strikeout_in_list_screen');
  private readonly strikeOutPriceKey = this.storage.watch('strike_out_price_key');

  readonly showsPrice = computed(() => this.showPricekey() === 'Sale Price');
  readonly strikesMsrp = computed(
    () => this.priceStrikeOutInListScreen() === 'true' && this.strikeOutPriceKey() === 'MSRP',
  );
}
