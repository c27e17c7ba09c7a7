import { Injectable, inject, signal } from '@angular/core';
import { Meta, Title } from '@angular/platform-browser';
import { PageKind } from '../shop/shop-settings';
import { seoPageMeta } from './seo-page-meta';
import { Store } from '../shop/store';

@Injectable({ providedIn: 'root' })
export class MetadataService {
  private readonly title = inject(Title);
  private readonly meta = inject(Meta);
  private readonly store = inject(Store);
  private readonly pages = seoPageMeta(this.store);

  /** Whether the open page has given itself a title. */
  readonly described = signal(false);

  configureMetadata(description: string, keywords: string, title: string): void {
    this.described.set(true);
    this.title.setTitle(title);
    this.meta.updateTag({ name: 'description', content: description });
    this.meta.updateTag({ name: 'keywords', content: keywords });
  }

  /** The shop's own title and description for a kind of page. */
  describe(page: PageKind): void {
    const { DESCRIPTION, KEYWORDS, TITLE } = this.pages[page];
    this.configureMetadata(DESCRIPTION, KEYWORDS, TITLE);
  }

  /** For a page without a description: called by its heading, once that is there, and the shop. */
  nameAfter(heading = ''): void {
    const title = [heading.replace(/\s+/g, ' ').trim(), this.store.title].filter(Boolean).join(' - ');
    if (this.title.getTitle() === title) return;
    this.configureMetadata('', '', title);
    this.described.set(false);
  }
}
