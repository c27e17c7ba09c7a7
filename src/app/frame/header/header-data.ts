import { Injectable, inject } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { CategoryLoader } from '../../catalogue/category-loader';
import { LocalService } from '../../core/storage/local.service';
import { OutletService } from '../../catalogue/outlet';
import { CategoryRecord } from '../../core/requests/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { StoreGalleryLoader } from '../../catalogue/store-gallery';

/** These keep their categories in an order of their own, the same at every outlet. */
const ownOrder: ShopTitle[] = ['Trelmont', 'Dristafel', 'Dunmerrow', 'Harrowind', 'Tovrin', 'Yestrum', 'Vospery'];

/** What the header shows of the shop. Each load fills its own field; the bar stands without them. */
@Injectable()
export class HeaderData {
  private readonly app = inject(AppService);
  private readonly categories = inject(CategoryLoader);
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly outlet = inject(OutletService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  logoImage?: string;
  /** The shop's name stands in for a logo that cannot be had. */
  logoMissing = false;
  allCategories?: CategoryRecord[];
  categoriesFailed = false;
  promotionBanner?: string;
  /** Keeps the strip's room free while it loads, unless the last visit had none. The directories sell nothing. */
  promotionExpected = (this.storage.get('promotion_strip') ?? String(!this.store.is('Quelmar', 'Umbrel'))) === 'true';

  async getLogo(): Promise<void> {
    try {
      this.logoImage = (await this.gallery.load()).logo;
    } catch (failure) {
      console.warn('Unable to obtain logo', failure);
    }
    this.logoMissing = !this.logoImage;
  }

  async getAllCategories(): Promise<void> {
    this.categoriesFailed = false;
    try {
      this.allCategories = await this.categories.load(
        this.store.is(...ownOrder) ? { sortfield: 'sort_order' } : { outlet_id: this.outlet.outletInEffect() },
      );
    } catch {
      this.categoriesFailed = true;
    }
  }

  async getPromotionBanner(): Promise<void> {
    try {
      const reply = await this.app.postApiCall<{ eligible_banner_message?: string }[]>(
        this.app.envelope(),
        this.store.endpoints.PROMOTIONS_BANNER,
      );
      if (reply.message !== 'No records found') this.promotionBanner = reply.result?.data?.[0]?.eligible_banner_message;
    } catch (failure) {
      console.warn('Unable to get Promotion Banner', failure);
    }
    this.promotionExpected = !!this.promotionBanner;
    this.storage.set('promotion_strip', String(this.promotionExpected));
  }
}
