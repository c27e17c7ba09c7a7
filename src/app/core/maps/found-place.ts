import { fields, listOf, number, text } from '../records/shapes';
import { Point } from './point';
import { postcodeOf } from './postcode';

/** A place with its address. A part that the place service does not name is absent. */
export interface FoundPlace {
  /** The whole address on one line. */
  readonly location: string;
  /** The district, not the locality. */
  readonly city?: string;
  readonly state?: string;
  readonly country?: string;
  /** In India six digits. */
  readonly zipcode?: string;
  readonly point: Point;
  /** Where another place of the same list reads the same: what tells them apart. */
  readonly apart?: string;
}

const featureShape = fields(
  {
    // longitude first
    geometry: fields({ coordinates: listOf(number) }, 'coordinates'),
    properties: fields({
      osm_value: text,
      type: text,
      name: text,
      housenumber: text,
      street: text,
      locality: text,
      district: text,
      city: text,
      county: text,
      state: text,
      postcode: text,
      country: text,
      countrycode: text,
    }),
  },
  'geometry',
  'properties',
);

const collectionShape = fields({ features: listOf(featureShape) }, 'features');

/** Each part once, whatever its capitals. */
function line(...parts: (string | undefined)[]): string {
  const given = parts.map((part) => part?.trim() ?? '').filter(Boolean);
  const first = (part: string) => given.findIndex((other) => other.toLowerCase() === part.toLowerCase());
  return given.filter((part, index) => first(part) === index).join(', ');
}

/** The places in an answer of the place service; nothing when it is no such answer. One without any name is left out. */
export function placesIn(answer: unknown, country?: string): FoundPlace[] | undefined {
  return collectionShape(answer)?.features.flatMap(({ geometry, properties }) => {
    const [longitude, latitude] = geometry.coordinates;
    const { type, housenumber, street, locality, district, county } = properties;
    // a postcode can be a place of its own
    const isPostcode = /^post(al_)?code$/.test(properties.osm_value ?? '');
    const name = isPostcode ? undefined : properties.name;
    const postcode = properties.postcode ?? (isPostcode ? properties.name : undefined);
    const whole = (kind: string) => (type === kind ? name : undefined);
    const town = properties.city ?? whole('city');
    const state = properties.state ?? whole('state');
    const zipcode = postcodeOf({
      zipcode: postcode?.split(';')[0],
      country: properties.countrycode ?? properties.country,
    });
    const house = [housenumber, street].filter(Boolean).join(' ');
    const region = [state, zipcode].filter(Boolean).join(' ');
    const districtName = (county ?? whole('county'))?.replace(/ district$/i, '');
    const location = line(name, house, locality, district, town ?? districtName, region, properties.country);
    const elsewhere = country && properties.countrycode && properties.countrycode.toUpperCase() !== country;
    if (!location || elsewhere || !(Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180)) return [];
    return [
      {
        location,
        city: districtName ?? town,
        state,
        country: properties.country,
        zipcode,
        point: { latitude, longitude },
      },
    ];
  });
}
