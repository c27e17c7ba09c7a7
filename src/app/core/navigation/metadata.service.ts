import { Injectable, inject } from '@angular/core';
import { Meta, Title } from '@angular/platform-browser';
import { PageKind } from '../shop/shop-settings';
import { seoPageMeta } from './seo-page-meta';
import { Store } from '../shop/store';

@Injectable({ providedIn: 'root' })
export class MetadataService {
  private readonly title = inject(Title);
  private readonly meta = inject(Meta);
  private readonly pages = seoPageMeta(inject(Store));

  configureMetadata(description: string, keywords: string, title: string): void {
    this.title.setTitle(title);
    this.meta.updateTag({ name: 'description', content: description });
    this.meta.updateTag({ name: 'keywords', content: keywords });
  }

  /** The shop's own title and description for a kind of page. */
  describe(page: PageKind): void {
    const { DESCRIPTION, KEYWORDS, TITLE } = this.pages[page];
    this.configureMetadata(DESCRIPTION, KEYWORDS, TITLE);
  }
}
