/** A spot on the earth, in decimal degrees. */
export interface Point {
  readonly latitude: number;
  readonly longitude: number;
}

/** The point of an address or an outlet, if it has one. */
export function pointIn(record?: {
  readonly latitude?: number | null;
  readonly longitude?: number | null;
}): Point | undefined {
  const { latitude, longitude } = record ?? {};
  return typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : undefined;
}
