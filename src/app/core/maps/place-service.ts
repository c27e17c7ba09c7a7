import { FoundPlace, placesIn } from './found-place';
import { Point, distanceBetween } from './point';
import { withPlainPostcodes } from './postcode';

/** How long a request may take. */
const timeoutMs = 10_000;

/** Until a request is repeated that came while the service had too many. */
const retryDelayMs = 2000;

const suggestions = 5;
const neighbours = 10;

/** Kilometres between two pieces of the same street. Beyond that another street has its name. */
const sameStreet = 2;

/** Where the customers are. */
const country = 'IN';

/** Speaks with a place service in its open form: GET requests, answered in GeoJSON. Every method can reject. */
export class PlaceService {
  /** @param url with the service's key, if it needs one */
  constructor(private readonly url: string) {}

  /** What the text may mean, the nearest first where that is of use. `dropped` ends a request that has become useless. */
  async suggest(text: string, near?: Point, dropped?: AbortSignal): Promise<FoundPlace[]> {
    const around = near && { ...position(near), zoom: 12 };
    const query = { q: withPlainPostcodes(text), countrycode: country, limit: suggestions, ...around };
    const found = await this.ask('api', query, country, dropped);
    // a long street comes in several pieces, which read the same
    const isPiece = (one: FoundPlace, other: FoundPlace) =>
      one.location === other.location && distanceBetween(one.point, other.point) < sameStreet;
    const places = found.filter((place, index) => found.findIndex((other) => isPiece(place, other)) === index);
    const told = await Promise.all(places.map((place) => this.toldApart(place, places, dropped)));
    const isSame = (one: FoundPlace, other: FoundPlace) =>
      one === other || (one.location === other.location && !!one.apart && one.apart === other.apart);
    return told.filter((place, index) => told.findIndex((other) => isSame(place, other)) === index);
  }

  async placeAt(point: Point): Promise<FoundPlace | undefined> {
    return (await this.ask('reverse', position(point))).at(0);
  }

  /** A place that really has this postcode, and not just the same digits in its name. */
  async placeWithPostcode(postcode: string): Promise<FoundPlace | undefined> {
    const found = await this.ask('api', { q: postcode, countrycode: country, limit: 15 }, country);
    return found.find(({ zipcode }) => zipcode === postcode);
  }

  /** By its district, else by the postcode or the name of something beside it. */
  private async toldApart(
    place: FoundPlace,
    places: readonly FoundPlace[],
    dropped?: AbortSignal,
  ): Promise<FoundPlace> {
    const alike = places.filter(({ location }) => location === place.location);
    if (alike.length < 2) return place;
    if (new Set(alike.map(({ city }) => city)).size === alike.length) return { ...place, apart: place.city };
    const query = { ...position(place.point), limit: neighbours };
    const beside = await this.ask('reverse', query, undefined, dropped).catch(() => []);
    const postcode = beside.find(({ zipcode }) => zipcode)?.zipcode;
    const name = beside.map(({ location }) => location.split(',')[0]).find((each) => !place.location.startsWith(each));
    return { ...place, apart: (postcode ?? name) && `near ${postcode ?? name}` };
  }

  private async ask(
    operation: 'api' | 'reverse',
    query: Record<string, string | number>,
    within?: string,
    dropped?: AbortSignal,
  ): Promise<FoundPlace[]> {
    const url = new URL(this.url);
    url.pathname = `${url.pathname.replace(/\/$/, '')}/${operation}`;
    for (const [name, value] of Object.entries({ ...query, lang: 'en' })) url.searchParams.set(name, String(value));
    let { status, answer } = await get(url, dropped);
    if (status === 429) {
      await new Promise((next) => setTimeout(next, retryDelayMs));
      if (!dropped?.aborted) ({ status, answer } = await get(url, dropped));
    }
    const places = placesIn(answer, within);
    if (!places) throw new Error(`The place service has given no places, but status ${status}.`);
    return places;
  }
}

async function get(url: URL, dropped?: AbortSignal): Promise<{ status: number; answer?: unknown }> {
  const end = new AbortController();
  const stop = () => end.abort();
  const timer = setTimeout(stop, timeoutMs);
  dropped?.addEventListener('abort', stop);
  try {
    const response = await fetch(url.href, { signal: end.signal, credentials: 'omit' });
    return { status: response.status, answer: response.ok ? await response.json() : undefined };
  } finally {
    clearTimeout(timer);
    dropped?.removeEventListener('abort', stop);
  }
}

/** Six decimals are a tenth of a metre. */
const position = ({ latitude, longitude }: Point) => ({ lat: latitude.toFixed(6), lon: longitude.toFixed(6) });
