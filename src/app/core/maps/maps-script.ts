/*
 * Brings a maps script into the page and wraps the global `mapsProvider` that it leaves behind. An
 * instance comes only from `load`, so no search or map can be asked for before the provider
 * exists. Searches and geocoding share one path: `ask` turns the provider's callback into a
 * promise with a time limit, and `addressesIn` reshapes the untyped results. The provider speaks
 * of `lat` and `lng`, the app of `latitude` and `longitude`, so `positionOf` and `pointAt`
 * translate at each crossing.
 */
import { fields, filledText, listOf, number, text } from '../requests/shapes';
import { Point } from './point';

// The only file that knows how the provider's script is loaded and called.

/** A suggestion for a typed text. */
export interface Place {
  readonly text: string;
  readonly point: Point;
}

/** A part that the geocoder does not name is absent. */
export interface FoundAddress {
  readonly location: string;
  /** The district, not the locality. */
  readonly city?: string;
  readonly state?: string;
  readonly country?: string;
  readonly zipcode?: string;
  readonly point?: Point;
}

export interface MapView {
  show(centre: Point, zoom: number, marker?: Point): void;
}

interface Position {
  lat: number;
  lng: number;
}

type Reply = (results: unknown, status: string) => void;

interface Provider {
  geocode(request: { location: Position } | { address: string }, reply: Reply): void;
  suggest(request: { input: string; types: string[]; componentRestrictions: { country: string } }, reply: Reply): void;
  createMap(
    element: HTMLElement,
    options: { streetView: boolean; onClick: (position: Position) => void },
  ): { setView(center: Position, zoom: number): void; setMarker(position: Position | null): void };
}

/** Milliseconds that the script, and each of its answers, may take. */
const patience = 10_000;

/**
 * Only `formatted_address` is used below without a fallback. The components, their types and the
 * location may be missing, and `addressesIn` allows for that.
 */
const resultsShape = listOf(
  fields(
    {
      formatted_address: filledText,
      address_components: listOf(fields({ types: listOf(text), long_name: text })),
      location: fields({ lat: number, lng: number }, 'lat', 'lng'),
    },
    'formatted_address',
  ),
);

const positionOf = ({ latitude, longitude }: Point): Position => ({ lat: latitude, lng: longitude });
const pointAt = ({ lat, lng }: Position): Point => ({ latitude: lat, longitude: lng });

/** Rejects on any status but "OK". */
function ask(question: (reply: Reply) => void): Promise<FoundAddress[]> {
  return new Promise((resolve, reject) => {
    // An answer that comes after this rejection changes nothing, because a promise settles once.
    const timer = setTimeout(() => reject(new Error('The maps service does not answer.')), patience);
    question((results, status) => {
      clearTimeout(timer);
      if (status === 'OK') resolve(addressesIn(results));
      else reject(new Error(`The maps service answers ${status}.`));
    });
  });
}

function addressesIn(results: unknown): FoundAddress[] {
  return resultsShape(results).map(({ formatted_address, address_components = [], location }) => {
    // Of several components with the same type the last one counts. A component with the types
    // "country" and "political" and the name "India" gives the country "India"; no match gives
    // undefined.
    const part = (type: string) => address_components.filter(({ types }) => types?.includes(type)).at(-1)?.long_name;
    return {
      location: formatted_address,
      city: part('administrative_area_level_2'),
      state: part('administrative_area_level_1'),
      country: part('country'),
      zipcode: part('postal_code'),
      point: location && pointAt(location),
    };
  });
}

export class MapsScript {
  private constructor(private readonly provider: Provider) {}

  /** Rejects when the script does not arrive, or is not the expected one. */
  static load(scriptURL: string, key: string): Promise<MapsScript> {
    return new Promise((resolve, reject) => {
      const url = new URL(scriptURL, document.baseURI);
      url.searchParams.set('key', key);
      const script = document.createElement('script');
      // Load, error and timeout all end here, and the global decides, not the event: a script that
      // loads without setting `mapsProvider` is a failure. `timer` is declared further down, which
      // works because nothing calls this before `load` has assigned it.
      const ended = () => {
        clearTimeout(timer);
        script.remove();
        const { mapsProvider } = window as { mapsProvider?: Provider };
        if (mapsProvider) resolve(new MapsScript(mapsProvider));
        else reject(new Error('The maps script could not be loaded.'));
      };
      const timer = setTimeout(ended, patience);
      script.addEventListener('load', ended);
      script.addEventListener('error', ended);
      script.src = url.href;
      document.head.append(script);
    });
  }

  async suggest(input: string, country: string): Promise<Place[]> {
    const request = { input, types: [], componentRestrictions: { country } };
    const found = await ask((reply) => this.provider.suggest(request, reply));
    // A `Place` must have a point, so an address without one is dropped from the suggestions.
    return found.flatMap(({ location, point }) => (point ? [{ text: location, point }] : []));
  }

  geocode(what: Point | string): Promise<FoundAddress[]> {
    // A text is looked up as an address, a point is looked up for the addresses at it.
    const request = typeof what === 'string' ? { address: what } : { location: positionOf(what) };
    return ask((reply) => this.provider.geocode(request, reply));
  }

  map(element: HTMLElement, clicked: (point: Point) => void): MapView {
    const map = this.provider.createMap(element, { streetView: false, onClick: (at) => clicked(pointAt(at)) });
    return {
      show(centre, zoom, marker) {
        map.setView(positionOf(centre), zoom);
        // Null is passed on when no marker is given, so a marker from an earlier call is not
        // silently relied on.
        map.setMarker(marker ? positionOf(marker) : null);
      },
    };
  }
}
