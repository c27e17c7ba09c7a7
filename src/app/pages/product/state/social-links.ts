import { Injectable, inject } from '@angular/core';
import { StoreGalleryLoader } from '../../../catalogue/store-gallery';

/** The shop's pages on the social networks. */
@Injectable()
export class SocialLinks {
  private links?: ReadonlyMap<string, string>;

  constructor() {
    inject(StoreGalleryLoader)
      .load()
      .then(
        ({ social }) => (this.links = social),
        (failure) => console.warn('The social links could not be loaded.', failure),
      );
  }

  /** A network without a link opens a blank window. */
  windowOpen(network: string): void {
    window.open(this.links?.get(network) ?? 'about:blank', '_blank', 'noopener');
  }
}
