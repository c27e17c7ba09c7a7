/** The world of the stand-in's map: towns, addresses in them, and streets everywhere else. */

export interface Spot {
  lat: number;
  lng: number;
}

export interface Town extends Spot {
  name: string;
  state: string;
}

export const towns: readonly Town[] = [
  { name: 'Chennai', state: 'Tamil Nadu', lat: 13.06, lng: 80.24 },
  { name: 'Chengalpattu', state: 'Tamil Nadu', lat: 12.69, lng: 79.98 },
  { name: 'Vellore', state: 'Tamil Nadu', lat: 12.92, lng: 79.13 },
  { name: 'Bengaluru', state: 'Karnataka', lat: 12.97, lng: 77.59 },
  { name: 'Kochi', state: 'Kerala', lat: 9.97, lng: 76.28 },
  { name: 'Mumbai', state: 'Maharashtra', lat: 19.08, lng: 72.88 },
  { name: 'Kolkata', state: 'West Bengal', lat: 22.57, lng: 88.36 },
  { name: 'Delhi', state: 'Delhi', lat: 28.61, lng: 77.21 },
];

/** East of the coast there is no address for a good while. */
export const bay = { west: 80.2737, east: 81.2, south: 12.4, north: 13.8 };

export const inBay = ({ lat, lng }: Spot) => lng > bay.west && lng < bay.east && lat > bay.south && lat < bay.north;

export const kilometres = (one: Spot, other: Spot) =>
  111.2 * Math.hypot(one.lat - other.lat, (one.lng - other.lng) * Math.cos((one.lat * Math.PI) / 180));

export function townAt(spot: Spot): Town | undefined {
  const [nearest] = towns.map((town) => ({ town, away: kilometres(town, spot) })).sort((a, b) => a.away - b.away);
  return nearest.away < 30 ? nearest.town : undefined;
}

/** Degrees from one cross street to the next. */
const gap = 0.002;
const lanes = 0.0013;

/** The line that a street or lane keeps to; they stand at uneven distances. */
const lineOf = (index: number, step: number) => (index + 0.3 * Math.sin(index * 12.9898)) * step;

/** The cross streets run from north to south, the lanes from west to east. */
export const crossStreet = (index: number) => lineOf(index, gap);
export const lane = (index: number) => lineOf(index, lanes);

export const indexesBetween = (from: number, to: number, step: 'streets' | 'lanes') => {
  const size = step === 'streets' ? gap : lanes;
  const first = Math.floor(from / size) - 1;
  return Array.from({ length: Math.ceil(to / size) + 1 - first }, (_, index) => first + index);
};

export function nameOfStreet(index: number): string {
  const number = (Math.abs(index) % 60) + 1;
  const ending = number % 100 > 10 && number % 100 < 14 ? 'th' : (['th', 'st', 'nd', 'rd'][number % 10] ?? 'th');
  return `${number}${ending} Cross Street`;
}

/** The cross street that runs nearest to this spot. */
export const streetAt = ({ lng }: Spot) =>
  indexesBetween(lng, lng, 'streets').reduce((one, other) =>
    Math.abs(crossStreet(other) - lng) < Math.abs(crossStreet(one) - lng) ? other : one,
  );
