/*
 * Answers distance, quote, rate and district requests from their bodies alone, so equal inputs
 * give equal amounts. Three of the handlers unpack their own body shape and share one formula and
 * one refusal; the distance and the rate by pieces are computed apart and refuse nothing.
 */
import { RequestEnvelope } from '../../../core/records/records';
import { FakeServices } from '../../../core/testing/shop-under-test';
import { done } from '../../../order/testing/checkout-under-test';
import { refusal } from './faulty-network';

/** No courier gives a quote from this latitude on, or for a place without one. */
export const farthest = 60;

interface RateRequest {
  readonly products: readonly { readonly quantity: unknown }[];
  readonly shipment_by: string;
  readonly is_insured: unknown;
}

/** Every input changes the amount of a quote, so a test notices a quote for other inputs. */
export function serveQuotes(services: FakeServices): void {
  const quote = (from: unknown, to: unknown, answer: (amount: number) => unknown) => {
    // A missing origin later counts as 0, but an empty destination must become NaN, because
    // Number('') is 0 and would pass as a place.
    const [start, end] = [Number(from || NaN), Number(to || NaN)];
    // The remainder lets one limit serve latitudes and pincodes: 13 stays 13 and 600004 becomes 4,
    // but 110001 stays as it is and is refused.
    const known = Number.isFinite(end) && end % 600000 < farthest;
    return known ? done(answer(70 + end - (start || 0))) : refusal('We do not deliver there.');
  };
  services.answer('GET_LOCATION_DISTANCE', (body) => {
    const find = (body as unknown as { find: Record<'origin' | 'destination', string> }).find;
    const [from, to] = [find.origin, find.destination].map((point) => Number(point.split(',')[0]));
    return done({ rows: [{ elements: [{ distance: { value: (to - from) * 1000 } }] }] });
  });
  // Takes the first value of the payload, whatever its key.
  const route = <T>(body: RequestEnvelope) => Object.values(body.payload ?? {})[0] as T;
  services.answer('GETPORTERCHARGE', (body) => {
    const { pickup_details, drop_details } = route<Record<string, { lat: unknown }>>(body);
    return quote(pickup_details.lat, drop_details.lat, (minor_amount) => ({ fare: { minor_amount } }));
  });
  services.answer('DUNZO_CHARGES', (body) => {
    const { pickup_details, drop_details } = route<Record<string, { lat: unknown }[]>>(body);
    return quote(pickup_details[0].lat, drop_details[0].lat, (estimated_price) => ({ estimated_price }));
  });
  services.answer('DELHIVERY_CHARGES', (body) => {
    const { o_pin, d_pin, cgm } = route<Record<string, string>>(body);
    // From 600001 to 600004 with a cgm of 500, the amount is 70 + 3 + 5 = 78.
    return quote(o_pin, d_pin, (amount) => [{ total_amount: amount + Number(cgm) / 100 }]);
  });
  services.answer('WRITERS_GET_RATES', (body) => {
    const { products, shipment_by, is_insured } = route<RateRequest>(body);
    const pieces = products.reduce((sum, { quantity }) => sum + Number(quantity), 0);
    // Three pieces by air cost 270, and insurance adds 1 for each piece, which makes 273.
    const shipment_cost = pieces * (shipment_by === 'By Air' ? 90 : 40);
    const insurance_cost = String(is_insured) === 'true' ? pieces : 0;
    return done({ shipment_cost, insurance_cost, shipment_cost_with_insurance: shipment_cost + insurance_cost });
  });
  services.answer('DISTRICT_PINCODE', ({ extras }) =>
    done({ district: extras?.find?.['pincode'], distributors: [{ id: extras?.find?.['pincode'] }] }),
  );
}
