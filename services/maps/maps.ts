import { readFileSync } from 'node:fs';
import type { Page } from '../page.ts';

/** All places that the maps script finds. Every shop's first outlet is at 13.0418, 80.2341. */
const places = [
  { street: 'Rose Garden, 5 Beach Road', city: 'Chennai', zipcode: '600028', lat: 13.0332, lng: 80.2707 },
  { street: '12 Temple Street', city: 'Chennai', zipcode: '600017', lat: 13.0432, lng: 80.2358 },
  { street: '8 Market Road', city: 'Chennai', zipcode: '600033', lat: 13.0398, lng: 80.2305 },
  // beyond every delivery radius
  { street: '40 Hill View Road', city: 'Chengalpattu', zipcode: '603001', lat: 12.6819, lng: 79.9888 },
  { street: '8 Fort Road', city: 'Vellore', zipcode: '632004', lat: 12.9202, lng: 79.1325 },
  // a postcode that no courier serves
  { street: '1 Garrison Lines', city: 'Chennai', zipcode: '900056', lat: 13.09, lng: 80.2 },
  // in the sea, where there is no address
  { lat: 13.0332, lng: 80.2767 },
];

export function mapsScript(key: unknown): Page {
  if (!key) return { status: 403, type: 'text/plain', body: 'The maps script needs a key.' };
  const script = readFileSync(new URL('provider.js', import.meta.url), 'utf8');
  const body = `(() => {\nconst places = ${JSON.stringify(places)};\n${script}})();\n`;
  return { status: 200, type: 'text/javascript; charset=utf-8', body };
}
