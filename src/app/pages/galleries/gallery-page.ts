import { Injectable, inject, signal } from '@angular/core';
import { StoreGallery, StoreGalleryLoader } from '../../catalogue/store-gallery';
import { LocalService } from '../../core/storage/local.service';

/** The videos or pictures that the shop owner keeps in the store gallery. */
@Injectable()
export class GalleryPage {
  private readonly storage = inject(LocalService);

  readonly carouselData = signal<StoreGallery['imageGallery']>([]);

  constructor() {
    inject(StoreGalleryLoader)
      .load()
      .then(({ imageGallery }) => this.carouselData.set(imageGallery.filter(({ image_source }) => image_source)))
      .catch((failure: unknown) => console.warn(failure));
  }

  /** Sets and removes the mark by turns. True when it now stands where a reloaded page will find it. */
  toggleMark(): boolean {
    if (!this.storage.get('foo')) return this.storage.set('foo', 'no reload') && !!this.storage.get('foo');
    this.storage.remove('foo');
    return false;
  }
}
