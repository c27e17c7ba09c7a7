import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { Latest } from '../../core/requests/latest';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, text } from '../../core/records/shapes';
import { CategoryLoader } from '../../catalogue/category-loader';
import { LocalService } from '../../core/storage/local.service';
import { OutletService } from '../../catalogue/outlet';
import { CategoryRecord } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { StoreGalleryLoader } from '../../catalogue/store-gallery';

/** These keep their categories in an order of their own, the same at every outlet. */
const ownOrder: ShopTitle[] = ['Trelmont', 'Dristafel', 'Dunmerrow', 'Harrowind', 'Tovrin', 'Yestrum', 'Vospery'];

/** What the header shows of the shop. Each load fills its own field, and the header works without them. */
@Injectable()
export class HeaderData {
  private readonly categories = inject(CategoryLoader);
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly newestCategories = new Latest();
  private readonly outlet = inject(OutletService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  /** The outlet whose categories are shown; none where all outlets have the same. */
  private readonly outletId = computed(() => (this.store.is(...ownOrder) ? undefined : this.outlet.outletInEffect()));

  readonly logoImage = signal<string | undefined>(undefined);
  /** The shop's name stands in for a logo that cannot be had. */
  readonly logoMissing = signal(false);
  readonly allCategories = signal<readonly CategoryRecord[] | undefined>(undefined);
  readonly categoriesFailed = signal(false);
  readonly promotionBanner = signal<string | undefined>(undefined);
  /** The message of the last visit. Drawn but hidden, it gives the strip its height until today's has loaded. */
  readonly lastPromotion = this.storage.get('promotion_message');
  /** Whether the strip takes up room while it loads: not after a visit without a message, nor in a shop that sells nothing. */
  readonly promotionExpected = signal(!!(this.lastPromotion ?? !this.store.has('memberDirectory')));

  /** The picture that the shop's settings name, else that of its gallery. */
  async getLogo(): Promise<void> {
    const { logo } = this.store.texts('header');
    if (logo) return this.showLogo(logo);
    try {
      this.showLogo((await this.gallery.load()).logo);
    } catch (failure) {
      console.warn('Unable to obtain logo', failure);
      this.showLogo(undefined);
    }
  }

  showLogo(url: string | undefined): void {
    this.logoImage.set(url);
    this.logoMissing.set(!url);
  }

  /** Loads them now and for each new outlet, which a sign-out in any tab may bring. For use where `inject` is allowed. */
  followCategories(): void {
    effect(() => {
      this.outletId();
      untracked(() => void this.getAllCategories());
    });
  }

  async getAllCategories(): Promise<void> {
    const outlet_id = this.outletId();
    this.allCategories.set(undefined);
    this.categoriesFailed.set(false);
    try {
      const request = this.categories.load(outlet_id === undefined ? { sortfield: 'sort_order' } : { outlet_id });
      const categories = await this.newestCategories.of(request);
      if (categories) this.allCategories.set(categories);
    } catch {
      this.categoriesFailed.set(true);
    }
  }

  async getPromotionBanner(): Promise<void> {
    const answer = await this.services.ask(
      'PROMOTIONS_BANNER',
      {},
      { read: firstOf(fields({ eligible_banner_message: text })), accept: 'lenient', onFailure: 'quiet' },
    );
    if (answer.ok && answer.message !== 'No records found')
      this.promotionBanner.set(answer.data?.eligible_banner_message);
    if (!answer.ok && !answer.failure.refusal) console.warn('Unable to get Promotion Banner', answer.failure);
    this.promotionExpected.set(!!this.promotionBanner());
    if (answer.ok || answer.failure.refusal) this.storage.set('promotion_message', this.promotionBanner() ?? '');
  }
}
