/*
 * Works out delivery prices, distances and availability from the request alone, keeping nothing
 * between calls. Each handler reads its partner's own field names and answers in that partner's
 * own shape. Behind them are two tariffs, `byDistance` for rides within a town and `byWeight` for
 * parcels, while carriage is priced by the piece. A destination out of reach is mostly answered
 * with `refused`.
 */
import { done, refused, type Answers, type Call } from '../answer.ts';
import { at, listAt, numberAt, textAt } from '../records.ts';

/** Quotes of the delivery partners. They do not deliver to postcodes that begin with 9. */

const reaches = (zipcode: string) => /^[1-8]\d{5}$/.test(zipcode.trim());
const notThere = 'We do not deliver to this postcode.';

interface Point {
  latitude: number;
  longitude: number;
}

/**
 * The haversine formula on a sphere with a radius of 6371 km. One degree of latitude comes to
 * about 111.2 km.
 */
function kilometres(from: Point, to: Point): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const [north, east] = [radians(to.latitude - from.latitude), radians(to.longitude - from.longitude)];
  const part =
    Math.sin(north / 2) ** 2 +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * Math.sin(east / 2) ** 2;
  return 2 * 6371 * Math.asin(Math.sqrt(part));
}

const point = (record: unknown): Point => ({ latitude: numberAt(record, 'lat'), longitude: numberAt(record, 'lng') });

/**
 * Origin and destination come as "lat,lng".
 */
function distance(call: Call) {
  const [from, to] = ['find.origin', 'find.destination'].map((path) => textAt(call.body, path).split(',').map(Number));
  // An empty text splits into one part that counts as 0, which is finite, so the lengths must be
  // checked too. Bad input gives no rows instead of a refusal.
  if (![...from, ...to].every(Number.isFinite) || from.length !== 2 || to.length !== 2) return done({ rows: [] });
  // Roads are taken to be 1.3 times the straight line: 10 km becomes 13000 metres and "13.0 km".
  const road = 1.3 * kilometres({ latitude: from[0], longitude: from[1] }, { latitude: to[0], longitude: to[1] });
  return done({
    rows: [
      { elements: [{ status: 'OK', distance: { value: Math.round(road * 1000), text: `${road.toFixed(1)} km` } }] },
    ],
  });
}

/**
 * A base of 30 and 8 for each kilometre, so 5 km cost 70. The handlers refuse above 50 km, which
 * caps the price at 430.
 */
const byDistance = (km: number) => Math.round(30 + 8 * km);

function pickAndDrop(call: Call) {
  const rate = call.payload['delivery_rate'];
  const straight = kilometres(
    { latitude: numberAt(rate, 'pickupLatitude'), longitude: numberAt(rate, 'pickupLongitude') },
    { latitude: numberAt(rate, 'dropLatitude'), longitude: numberAt(rate, 'dropLongitude') },
  );
  // A distance of 0 counts as not given and falls back to the straight line.
  const km = numberAt(rate, 'distance') || straight;
  return km > 50 ? refused('This address is too far away.') : done({ deliveryCharge: byDistance(km) });
}

function dunzo(call: Call) {
  const quote = call.payload['delivery_quote'];
  // Just the first pickup and the first drop are priced.
  const km = kilometres(point(listAt(quote, 'pickup_details')[0]), point(listAt(quote, 'drop_details')[0]));
  return km > 50 ? refused('This address is too far away.') : done({ estimated_price: byDistance(km) });
}

/**
 * The first half kilogram costs 50 and each further half, once begun, 20. For 1.2 kg there is 0.7
 * left, which makes two halves and a price of 90.
 */
const byWeight = (kilograms: number) => 50 + 20 * Math.ceil(Math.max(0, kilograms - 0.5) / 0.5);

function delhivery(call: Call) {
  const invoice = call.payload['invoice_charge'];
  // The weight comes in grams here, hence the division by 1000.
  return reaches(textAt(invoice, 'd_pin'))
    ? done([{ total_amount: byWeight(numberAt(invoice, 'cgm') / 1000) }])
    : refused(notThere);
}

function porter(call: Call) {
  const route = call.payload['courier_serviceability'];
  const km = kilometres(point(at(route, 'pickup_details')), point(at(route, 'drop_details')));
  return km > 50
    ? refused('This address is too far away.')
    : done({ fare: { currency: 'INR', minor_amount: byDistance(km) } });
}

function courier(call: Call) {
  const request = call.payload['courier_serviceability'];
  const zipcode = textAt(request, 'delivery_postcode');
  // Unlike the other handlers, this one reports an unreachable postcode as a successful answer
  // with status 404 inside, so callers must read that status.
  if (!reaches(zipcode)) return done({ status: 404, message: notThere });
  // The promised day is three days from now. The recommended id below has to match a courier in
  // the list.
  const day = new Date(Date.now() + 3 * 24 * 60 * 60 * 1000);
  const etd = day.toLocaleDateString('en-GB', { day: 'numeric', month: 'short', year: 'numeric' });
  return done({
    status: 200,
    data: {
      recommended_courier_company_id: 10,
      available_courier_companies: [{ courier_company_id: 10, courier_name: 'Surface Parcel', blocked: 0, etd }],
    },
  });
}

/** The distributors of a district, one of whom delivers the order. */
function district(call: Call) {
  // The first three digits stand for the district: 600004 gives "District 600".
  const zipcode = textAt(call.find, 'pincode');
  if (!reaches(zipcode)) return refused('No district has this postcode.');
  return done({
    district: `District ${zipcode.slice(0, 3)}`,
    distributors: [{ id: 1, name: `Distributor ${zipcode.slice(0, 3)}`, pincode: zipcode }],
  });
}

function carriageRates(call: Call) {
  const request = call.payload['get_rates'];
  const pieces = listAt(request, 'products').reduce<number>((sum, product) => sum + numberAt(product, 'quantity'), 0);
  // Anything other than 'By Air' takes the rate of 40. Three pieces by air cost 270, with
  // insurance of 27 that makes 297.
  const shipment_cost = pieces * (textAt(request, 'shipment_by') === 'By Air' ? 90 : 40);
  const insurance_cost = Math.round(shipment_cost * 0.1);
  return done({ shipment_cost, insurance_cost, shipment_cost_with_insurance: shipment_cost + insurance_cost });
}

export const deliveryAnswers = {
  GET_LOCATION_DISTANCE: distance,
  PICKANDDROP: pickAndDrop,
  DUNZO_CHARGES: dunzo,
  DELHIVERY_CHARGES: delhivery,
  // This weight is used as kilograms just as it comes.
  COURIER_CHARGES: (call) => done(byWeight(numberAt(call.find, 'total_product_weight'))),
  GETPORTERCHARGE: porter,
  DELIVERY_AVAILABILITY: courier,
  DISTRICT_PINCODE: district,
  WRITERS_GET_RATES: carriageRates,
} satisfies Answers;
