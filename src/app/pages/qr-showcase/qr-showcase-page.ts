import { Injectable, computed, inject, signal } from '@angular/core';
import { StoreGalleryLoader } from '../../catalogue/store-gallery';
import { MetadataService } from '../../core/navigation/metadata.service';
import { FramedVideo } from '../../core/navigation/video-players';
import { reasonOf } from '../../core/requests/failure.service';
import { productShape } from '../../core/records/record-shapes';
import { ProductRecord } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';

const firstTwenty = {
  find: {},
  pagination: true,
  paginationDetails: { limit: 1, pagesize: 20 },
  sorting: true,
  sortingDetails: { sortfield: 'id', sortorder: -1 },
} as const;

/** What the code on a pack leads to: the products, how to prepare and how to keep them. */
@Injectable()
export class QrShowcasePage {
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly services = inject(ServiceRequests);

  private readonly products = signal<readonly ProductRecord[]>([]);
  readonly productList = computed(() => this.products().filter(({ product_type }) => product_type !== 'Variation'));
  readonly logoImage = signal<string | undefined>(undefined);
  /** The video in the dialog, under its product's name. */
  readonly modalVideo = signal<(FramedVideo & { heading: string }) | undefined>(undefined);

  constructor() {
    inject(MetadataService).describe('PRODUCT_LIST');
    void this.getAllProducts();
    void this.getLogo();
  }

  videoPreview(video: FramedVideo, heading: string): void {
    this.modalVideo.set({ ...video, heading });
  }

  /** The player goes with the dialog, and those on the page cannot be started: nothing plays on. */
  closeVideo(): void {
    this.modalVideo.set(undefined);
  }

  private async getAllProducts(): Promise<void> {
    const answer = await this.services.ask(
      'GET_ALL_PRODUCTS',
      { user_id: null, extras: firstTwenty },
      { read: listOf(productShape), accept: 'lenient', onFailure: 'log' },
    );
    if (answer.ok) this.products.set(answer.data);
  }

  private async getLogo(): Promise<void> {
    try {
      this.logoImage.set((await this.gallery.load()).logo);
    } catch (failure) {
      console.warn(reasonOf(failure), failure);
    }
  }
}
