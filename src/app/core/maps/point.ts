/** A spot on the earth, in decimal degrees. */
export interface Point {
  readonly latitude: number;
  readonly longitude: number;
}

const earthRadius = 6371;

/** Along the great circle, in kilometres. */
export function distanceBetween(from: Point, to: Point): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const haversine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const between =
    haversine(to.latitude - from.latitude) +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * haversine(to.longitude - from.longitude);
  return 2 * earthRadius * Math.asin(Math.sqrt(Math.min(1, between)));
}

/** The point of an address or an outlet, if it has one. */
export function pointIn(record?: {
  readonly latitude?: number | null;
  readonly longitude?: number | null;
}): Point | undefined {
  const { latitude, longitude } = record ?? {};
  return typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : undefined;
}
