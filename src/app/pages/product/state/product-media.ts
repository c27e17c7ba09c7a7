import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { Subject } from 'rxjs';
import { FramedVideo, VideoPlayers } from '../../../core/navigation/video-players';
import { AssetRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { SectionScroll } from '../../../ui/section-scroll';
import { galleryRow, kindOf } from './gallery-rows';
import { ProductChoice } from './product-choice';
import { perProduct } from './per-product';
import { ProductDetailsPage } from './product-details-page';

/** The pictures and videos of the product, and which of them the customer looks at. */
@Injectable()
export class ProductMedia {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);
  private readonly players = inject(VideoPlayers);
  private readonly scroll = inject(SectionScroll);
  private readonly store = inject(Store);
  private readonly record = this.page.newProductDetails;

  /** Every load and every choice of a variant puts the gallery back to its first picture. */
  readonly subject = computed(() => [this.record(), this.choice.chosen()]);
  private readonly preview = linkedSignal<unknown, { position: number; mode?: 'image' | 'video' }>({
    source: this.subject,
    computation: () => ({ position: 0 }),
  });

  readonly row = computed(() => galleryRow(this.store.title, kindOf(this.record())));
  readonly name = computed(() => this.record()?.name ?? '');
  readonly imageNotFound = this.store.config.noImageAvailable;
  readonly mainImage = computed(() => this.record()?.assets?.[0]?.image_source || this.imageNotFound);
  readonly image_preview = computed(() => this.preview().mode === 'image');
  readonly video_preview = computed(() => this.preview().mode === 'video');
  /** The position of the highlighted thumbnail. */
  readonly isActive = computed(() => this.preview().position);

  /** The pictures that can be chosen. Positions count those without a URL too. */
  readonly imageAssets = computed<readonly AssetRecord[]>(() => {
    const { pictures } = this.row();
    if (pictures === 'none') return [];
    if (pictures === 'product') return this.record()?.assets ?? [];
    if (pictures === 'option')
      return this.record()?.variant?.option_values?.[this.choice.current_index()]?.assets ?? [];
    return this.choice.chosen()?.child?.assets ?? [];
  });
  /** What shows large: one picture, unless the catalogue marks several colours. A variant may have none. */
  readonly largePictures = computed<readonly (string | undefined)[]>(() => {
    const { pictures } = this.row();
    if (pictures === 'none') return [];
    if (!this.image_preview()) {
      if (pictures === 'product') return [this.mainImage()];
      const marked = pictures === 'marked' ? (this.choice.chosen()?.marked ?? []) : [];
      if (marked.length) return marked.map(({ assets }) => assets?.[0]?.image_source);
    }
    return [this.imageAssets()[this.image_preview() ? this.isActive() : 0]?.image_source];
  });

  /** The videos that open in a player, such as instructions. */
  readonly ImageVideoPreview = computed(() => this.players.framed(this.record()?.videos));
  readonly mainViewVideo = perProduct<FramedVideo | undefined>(undefined);
  readonly instructionVideoOpen = perProduct(false);

  /** The shop's own video files; none unless the first entry has one. */
  readonly ownVideos = computed(() => {
    const videos = this.record()?.video_assets ?? [];
    return videos[0]?.link ? videos.flatMap(({ link }) => link || []) : [];
  });
  readonly productViewVideo = computed(() => this.ownVideos().length > 0);
  /** The position of the chosen one, and its URL. */
  readonly isActive1 = perProduct(0);
  readonly productViewVideo1 = computed(() => this.ownVideos().at(this.isActive1()));
  /** The dialog in which Yarrowin plays them. */
  readonly ownVideoOpen = perProduct(false);
  /** Whatever plays has to stop. */
  readonly stopped = new Subject<void>();

  imagePreview(position: number): void {
    this.preview.set({ position, mode: 'image' });
  }

  videoPreview(video: FramedVideo): void {
    this.closeVideo();
    this.preview.update(({ position }) => ({ position, mode: 'video' }));
    this.mainViewVideo.set(video);
    this.instructionVideoOpen.set(true);
  }

  /** The play picture in the gallery. */
  productVideoPreview(): void {
    this.productVideoPreview1(0);
    if (this.store.is('Yarrowin')) {
      this.closeVideo();
      this.ownVideoOpen.set(true);
    } else {
      this.scroll.to(() => document.querySelector<HTMLElement>('app-video-block video'), { block: 'center' });
    }
  }

  /** Chooses one of the shop's own videos. */
  productVideoPreview1(position: number): void {
    this.isActive1.set(position);
  }

  /** Stops whatever plays. */
  closeVideo(): void {
    this.stopped.next();
  }
}
