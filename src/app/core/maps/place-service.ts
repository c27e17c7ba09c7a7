import { FoundPlace, placesIn } from './found-place';
import { Point } from './point';

/** Milliseconds that an answer may take. */
const patience = 10_000;

/** Milliseconds until a request is repeated that came while the service had too many. */
const breather = 2000;

const suggestions = 5;

/** Where the customers are. */
const country = 'IN';

/** Speaks with a place service in its open form: GET requests, answered in GeoJSON. Every method can reject. */
export class PlaceService {
  /** @param url with the service's key, if it needs one */
  constructor(private readonly url: string) {}

  /** What the text may mean, the nearest first where that is of use. `dropped` ends a request that has become useless. */
  async suggest(text: string, near?: Point, dropped?: AbortSignal): Promise<FoundPlace[]> {
    const query = { q: text, countrycode: country, limit: suggestions, ...(near && { ...position(near), zoom: 12 }) };
    const found = await this.ask('api', query, country, dropped);
    // a long street comes in several pieces, which read the same
    return found.filter(({ location }, index) => found.findIndex((other) => other.location === location) === index);
  }

  async placeAt(point: Point): Promise<FoundPlace | undefined> {
    return (await this.ask('reverse', position(point))).at(0);
  }

  /** A place that really has this postcode, and not just the same digits in its name. */
  async placeWithPostcode(postcode: string): Promise<FoundPlace | undefined> {
    const found = await this.ask('api', { q: postcode, countrycode: country, limit: 15 }, country);
    return found.find(({ zipcode }) => zipcode === postcode);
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
      await new Promise((next) => setTimeout(next, breather));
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
  const timer = setTimeout(stop, patience);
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
