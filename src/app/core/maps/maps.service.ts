import { Injectable, inject } from '@angular/core';
import { webUrl } from '../navigation/safe-url';
import { Store } from '../shop/store';
import { devicePosition } from './device-position';
import { FoundPlace } from './found-place';
import { PlaceService } from './place-service';
import { Point, distanceBetween } from './point';

/**
 * Places, addresses, distance and device position. No promise rejects: when the place service fails, or the shop has
 * none, each resolves with nothing. `app-map` draws the map.
 */
@Injectable({ providedIn: 'root' })
export class MapsService {
  private readonly settings = inject(Store).environment.maps;
  private readonly places = this.settings && new PlaceService(this.settings.placesURL);

  /** Not every shop has maps. Without them there is no search, and a device position leads to no address. */
  readonly available = !!this.settings;
  readonly tileURL = this.settings?.tileURL ?? '';
  /** What has to be read on the map. */
  readonly credits = (this.settings?.credits ?? []).map(({ text, url }) => ({ text, url: webUrl(url) }));
  /** The page that tells how to allow a browser to share the location again. */
  readonly locationHelpUrl = webUrl(this.settings?.locationHelpURL);
  readonly devicePosition = devicePosition;
  readonly distance = distanceBetween;

  /** Places of any type in India, those near the point first. An empty list: the service knows none. */
  suggest(text: string, near?: Point, dropped?: AbortSignal): Promise<readonly FoundPlace[] | undefined> {
    return this.use((places) => places.suggest(text, near, dropped), dropped);
  }

  /** "none": the service has answered that it knows no address there. */
  addressAt(point: Point): Promise<FoundPlace | 'none' | undefined> {
    return this.use(async (places) => (await places.placeAt(point)) ?? 'none');
  }

  placeWithPostcode(postcode: string): Promise<FoundPlace | undefined> {
    return this.use((places) => places.placeWithPostcode(postcode));
  }

  private async use<T>(work: (places: PlaceService) => Promise<T>, dropped?: AbortSignal): Promise<T | undefined> {
    try {
      return this.places && (await work(this.places));
    } catch (failure) {
      if (!dropped?.aborted) console.warn(failure);
      return undefined;
    }
  }
}
