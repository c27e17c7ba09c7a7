import { Injectable, inject } from '@angular/core';
import { webUrl } from '../core/navigation/safe-url';
import { ServiceRequests, answerTo } from '../core/requests/service-requests';
import { Read, fields, firstOf, listOf, number, text } from '../core/records/shapes';
import { asRead } from '../core/records/spellings';

const slideShape = fields({ image_source: text, alt_text: text, heading: text, category: text });

const galleryShape = fields({
  logo: fields({ logo_image_source: text }),
  carousel: fields({ slides: listOf(slideShape), swap_period: number }),
  image_gallery: listOf(fields({ image_source: text, image_name: text })),
  social: fields({ media: listOf(fields({ media_name: text, media_link: text })) }),
});

export type GallerySlide = Read<typeof slideShape>;

export interface StoreGallery {
  /** URL of the shop's logo. */
  readonly logo?: string;
  readonly slides: readonly GallerySlide[];
  /** Milliseconds between two slides, where the shop owner has set them. */
  readonly swapPeriod?: number;
  /** Videos and pictures; none unless the gallery has slides too. */
  readonly imageGallery: readonly { readonly image_source?: string; readonly image_name?: string }[];
  /** URLs of the shop's own pages, by the name of the network. Only such as may be opened. */
  readonly social: ReadonlyMap<string, string>;
}

/** `index.html` asks for the gallery before the app has loaded, for the page icon. Nothing after a failure. */
interface PageWindow extends Window {
  storeGallery?: Promise<unknown>;
}

const freshFor = 10_000;

/** Reads the pictures and links that the shop owner keeps at the services. */
@Injectable({ providedIn: 'root' })
export class StoreGalleryLoader {
  private readonly services = inject(ServiceRequests);

  private answer?: Promise<StoreGallery>;
  private freshUntil = 0;

  /** Rejects when the request fails. Header, banner and footer open one after another and share an answer. */
  load(): Promise<StoreGallery> {
    if (!this.answer || Date.now() > this.freshUntil) {
      this.freshUntil = Date.now() + freshFor;
      this.answer = this.request();
      this.answer.catch(() => (this.answer = undefined));
    }
    return this.answer;
  }

  private async request(): Promise<StoreGallery> {
    const page = window as PageWindow;
    const early = await page.storeGallery;
    page.storeGallery = undefined;
    const asking = { read: storeGallery, accept: 'lenient', onFailure: 'quiet' } as const;
    const answer = await (early
      ? answerTo(Promise.resolve(asRead(early)), asking)
      : this.services.ask('STORE_GALLERY', {}, asking));
    if (answer.ok) return answer.data;
    if (answer.failure.refusal) return storeGallery([]);
    throw answer.failure;
  }
}

export function storeGallery(records: unknown): StoreGallery {
  const record = firstOf(galleryShape)(records);
  const slides = record?.carousel?.slides ?? [];
  const social = new Map<string, string>();
  for (const { media_name, media_link } of record?.social?.media ?? []) {
    const url = webUrl(media_link);
    if (media_name && url) social.set(media_name, url);
  }
  return {
    logo: record?.logo?.logo_image_source || undefined,
    slides,
    swapPeriod: record?.carousel?.swap_period || undefined,
    imageGallery: slides.length ? (record?.image_gallery ?? []) : [],
    social,
  };
}
