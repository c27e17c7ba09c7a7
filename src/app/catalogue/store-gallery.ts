import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { ResponseEnvelope } from '../core/requests/records';
import { webUrl } from '../core/navigation/safe-url';
import { Store } from '../core/shop/store';

export interface GallerySlide {
  image_source?: string;
  alt_text?: string;
  heading?: string;
  category?: string;
}

interface GalleryRecord {
  logo?: { logo_image_source?: string };
  carousel?: { slides?: GallerySlide[]; swap_period?: number | string };
  image_gallery?: { image_source?: string; image_name?: string }[];
  social?: { media?: { media_name?: string; media_link?: string }[] };
}

export interface StoreGallery {
  /** Address of the shop's logo. */
  logo?: string;
  slides: GallerySlide[];
  /** Milliseconds between two slides, where the shop owner has set them. */
  swapPeriod?: number;
  /** Videos and pictures; none unless the gallery has slides too. */
  imageGallery: { image_source?: string; image_name?: string }[];
  /** Addresses of the shop's own pages, by the name of the network. Only such as may be opened. */
  social: Map<string, string>;
}

/** The page's own script asks for the gallery, for the page icon, before the app is there. Nothing after a failure. */
interface PageWindow extends Window {
  storeGallery?: Promise<ResponseEnvelope<GalleryRecord[]> | undefined>;
}

const freshFor = 10_000;

/** Reads the pictures and addresses that the shop owner keeps at the services. */
@Injectable({ providedIn: 'root' })
export class StoreGalleryLoader {
  private readonly app = inject(AppService);
  private readonly store = inject(Store);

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
    const reply =
      early ?? (await this.app.postApiCall<GalleryRecord[]>(this.app.envelope(), this.store.endpoints.STORE_GALLERY));
    return storeGallery(reply.result?.data?.[0]);
  }
}

export function storeGallery(record: GalleryRecord | undefined): StoreGallery {
  const slides = record?.carousel?.slides?.filter((slide) => !!slide) ?? [];
  const social = new Map<string, string>();
  for (const media of record?.social?.media ?? []) {
    const address = webUrl(media?.media_link);
    if (media?.media_name && address) social.set(media.media_name, address);
  }
  return {
    logo: record?.logo?.logo_image_source || undefined,
    slides,
    swapPeriod: Number(record?.carousel?.swap_period) || undefined,
    imageGallery: slides.length ? (record?.image_gallery ?? []) : [],
    social,
  };
}
