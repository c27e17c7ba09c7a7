import type { Data } from '../records.ts';
import type { Page } from '../page.ts';
import { crossStreet, inBay, kilometres, nameOfStreet, streetAt, townAt, type Spot } from './streets.ts';

/**
 * A place service in the open form that the app speaks: GET requests, answered in GeoJSON. Its data is as patchy as real
 * data: any property may be missing.
 */

interface Feature extends Spot {
  properties: Record<string, string | number>;
  /** How the service behaves when it is asked for this place. */
  answers?: 'late' | 'busy';
}

const india = { country: 'India', countrycode: 'IN', state: 'Tamil Nadu' };
const chennai = { ...india, city: 'Chennai', county: 'Chennai District' };
const house = { osm_key: 'building', osm_value: 'yes', type: 'house' };
const street = { osm_key: 'highway', osm_value: 'residential', type: 'street' };

/** Every shop's first outlet is at 13.0418, 80.2341. */
const places: readonly Feature[] = [
  {
    lat: 13.0332,
    lng: 80.2707,
    properties: { ...house, ...chennai, name: 'Rose Garden', housenumber: 5, street: 'Beach Road', postcode: '600028' },
  },
  {
    lat: 13.0432,
    lng: 80.2358,
    properties: { ...house, ...chennai, housenumber: '12', street: 'Temple Street', postcode: '600017' },
  },
  {
    lat: 13.0398,
    lng: 80.2305,
    properties: { ...house, ...chennai, housenumber: '8', street: 'Market Road', postcode: '600 033' },
  },
  // beyond every delivery radius
  {
    lat: 12.6819,
    lng: 79.9888,
    properties: {
      ...house,
      ...india,
      housenumber: '40',
      street: 'Hill View Road',
      city: 'Chengalpattu',
      postcode: '603001',
    },
  },
  {
    lat: 12.9202,
    lng: 79.1325,
    properties: {
      ...house,
      ...india,
      housenumber: '8',
      street: 'Fort Road',
      city: 'Vellore',
      county: 'Vellore',
      postcode: '632004',
    },
  },
  // a postcode that no courier serves
  {
    lat: 13.09,
    lng: 80.2,
    properties: { ...house, ...chennai, housenumber: '1', street: 'Garrison Lines', postcode: '900056' },
  },
  // one name in three places, two of which read the same; no house number, no postcode
  { lat: 13.0512, lng: 80.2121, properties: { ...street, ...chennai, name: 'Station Road', district: 'Kodambakkam' } },
  { lat: 13.0522, lng: 80.2129, properties: { ...street, ...chennai, name: 'Station Road', district: 'Kodambakkam' } },
  { lat: 12.9711, lng: 79.1382, properties: { ...street, ...india, name: 'Station Road', county: 'Vellore District' } },
  // two streets of one name, 13 kilometres apart, which read the same
  { lat: 13.057, lng: 80.2262, properties: { ...street, ...chennai, name: 'Gandhi Road' } },
  { lat: 12.94, lng: 80.23, properties: { ...street, ...chennai, name: 'Gandhi Road' } },
  // without a street
  {
    lat: 13.0561,
    lng: 80.2262,
    properties: { ...chennai, osm_key: 'natural', osm_value: 'water', type: 'other', name: 'Lotus Pond' },
  },
  // no words at all
  {
    lat: 13.0601,
    lng: 80.2492,
    properties: { osm_key: 'place', osm_value: 'isolated_dwelling', type: 'other', countrycode: 'IN' },
  },
  // abroad, where nothing is delivered
  {
    lat: 6.9271,
    lng: 79.8612,
    properties: { ...street, name: 'Beach Road', city: 'Colombo', country: 'Sri Lanka', countrycode: 'LK' },
  },
  {
    lat: 13.0291,
    lng: 80.2201,
    answers: 'late',
    properties: { ...house, ...chennai, name: 'Snail Lane', postcode: '600033' },
  },
  {
    lat: 13.0251,
    lng: 80.2401,
    answers: 'busy',
    properties: { ...house, ...chennai, name: 'Rush Corner', postcode: '600018' },
  },
];

const headers = { 'Cache-Control': 'no-store' };

const json = (status: number, body: unknown): Page => ({
  status,
  type: 'application/json; charset=utf-8',
  body: JSON.stringify(body),
  headers,
});

/** Milliseconds that a late answer takes. */
const lateness = 3000;

async function answer(found: readonly Feature[]): Promise<Page> {
  if (found.some(({ answers }) => answers === 'busy')) return json(429, { message: 'Too many requests.' });
  if (found.some(({ answers }) => answers === 'late')) await new Promise((next) => setTimeout(next, lateness));
  const features = found.map(({ lat, lng, properties }, index) => ({
    type: 'Feature',
    geometry: { type: 'Point', coordinates: [lng, lat] },
    properties: { osm_type: 'W', osm_id: 1000 + index, ...properties },
  }));
  return json(200, { type: 'FeatureCollection', features });
}

/** The words that a place is found by. A fuzzy search finds more; this one wants every word to begin one of them. */
const wordsIn = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

function search(text: string, { countrycode, limit }: Data): readonly Feature[] {
  const asked = wordsIn(text);
  const fits = ({ properties }: Feature) => {
    const known = wordsIn(Object.values(properties).join(' '));
    return asked.every((word) => known.some((one) => one.startsWith(word)));
  };
  return places
    .filter((place) => fits(place) && (!countrycode || place.properties['countrycode'] === countrycode))
    .slice(0, Number(limit) || 15);
}

/** The places within 300 metres, the nearest first, and then the street there, if there is one within a kilometre. */
function nearest(spot: Spot, limit = 1): readonly Feature[] {
  if (inBay(spot)) return [];
  const near = places
    .map((place) => ({ place, away: kilometres(place, spot) }))
    .filter(({ away }) => away < 0.3)
    .sort((one, other) => one.away - other.away);
  const found = near.map(({ place }) => place);
  const town = townAt(spot);
  if (!town) return found.slice(0, limit);
  const index = streetAt(spot);
  const { name: city, state } = town;
  const properties = { ...street, ...india, name: nameOfStreet(index), city, state };
  return [...found, { lat: spot.lat, lng: crossStreet(index), properties }].slice(0, limit);
}

const refusal = (message: string) => json(400, { message });

/** `operation` is "api" or "reverse". */
export async function placesAt(operation: string, fields: Data): Promise<Page | undefined> {
  if (!fields['key']) return json(403, { message: 'The key is missing.' });
  if (operation === 'api') {
    const text = String(fields['q'] ?? '').trim();
    return text ? answer(search(text, fields)) : refusal('missing search term "q"');
  }
  if (operation !== 'reverse') return undefined;
  const spot = { lat: Number(fields['lat'] ?? NaN), lng: Number(fields['lon'] ?? NaN) };
  const onEarth = Math.abs(spot.lat) <= 90 && Math.abs(spot.lng) <= 180;
  return onEarth ? answer(nearest(spot, Number(fields['limit']) || 1)) : refusal('missing or wrong "lat" or "lon"');
}
