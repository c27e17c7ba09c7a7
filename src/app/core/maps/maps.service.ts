import { Injectable, inject } from '@angular/core';
import { webUrl } from '../navigation/safe-url';
import { Store } from '../shop/store';
import { devicePosition } from './device-position';
import { FoundAddress, MapView, MapsScript, Place } from './maps-script';
import { Point } from './point';

const earthRadiusKm = 6371;

/**
 * Places, geocoder, map, distance and device position. The provider's script is loaded at the first use that needs
 * it, and again at the next one if that failed. No promise rejects: without the script each resolves with nothing.
 */
@Injectable({ providedIn: 'root' })
export class MapsService {
  private readonly settings = inject(Store).environment.maps;
  private script?: Promise<MapsScript>;

  /** Not every shop has a provider. Without one there is no map, and a device position leads to no address. */
  readonly available = !!this.settings;
  /** The page that tells how to allow a browser to share the location again. */
  readonly locationHelpUrl = webUrl(this.settings?.locationHelpURL);
  readonly devicePosition = devicePosition;

  /** Places of any type in India. */
  async suggest(text: string): Promise<readonly Place[]> {
    return (await this.use((script) => script.suggest(text, 'IN'))) ?? [];
  }

  /** "none": the geocoder has answered that it knows no address there. */
  addressAt(point: Point): Promise<FoundAddress | 'none' | undefined> {
    return this.use(async (script) => (await script.geocode(point)).at(0) ?? 'none');
  }

  pointOf(text: string): Promise<Point | undefined> {
    return this.use(async (script) => (await script.geocode(text)).at(0)?.point);
  }

  /** Draws a map into the element. */
  map(element: HTMLElement, clicked: (point: Point) => void): Promise<MapView | undefined> {
    return this.use((script) => script.map(element, clicked));
  }

  /** Along the great circle, in kilometres. */
  distance(from: Point, to: Point): number {
    const radians = (degrees: number) => (degrees * Math.PI) / 180;
    const haversine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
    const between =
      haversine(to.latitude - from.latitude) +
      Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * haversine(to.longitude - from.longitude);
    return 2 * earthRadiusKm * Math.asin(Math.sqrt(Math.min(1, between)));
  }

  private async use<T>(work: (script: MapsScript) => T | Promise<T>): Promise<T | undefined> {
    if (!this.settings) return undefined;
    this.script ??= MapsScript.load(this.settings.scriptURL, this.settings.key).catch((failure: unknown) => {
      this.script = undefined;
      throw failure;
    });
    try {
      return await work(await this.script);
    } catch (failure) {
      console.warn(failure);
      return undefined;
    }
  }
}
