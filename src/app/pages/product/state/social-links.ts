import { Injectable, inject } from '@angular/core';
import { insidePhoneShell } from '../../../core/phone-shell';
import { openWebUrl } from '../../../core/navigation/safe-url';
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
    const url = this.links?.get(network);
    if (url) openWebUrl(url);
    // a blank page would take the place of the phone app
    else if (!insidePhoneShell()) window.open('about:blank', '_blank', 'noopener');
  }
}
