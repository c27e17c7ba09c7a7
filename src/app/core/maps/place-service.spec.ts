/*
 * Tests the way from a GeoJSON answer to places, and the requests that lead to it. The first group
 * hands features straight to `placesIn`. The second replaces the global `fetch` with prepared
 * replies and records each requested URL in `asked`, so that a test can check both the result and
 * the number of requests. Each of its tests calls `answers` before it asks, which also empties
 * that record.
 */
import { placesIn } from './found-place';
import { PlaceService } from './place-service';

/**
 * GeoJSON puts the longitude first: [80.27, 13.03] has to come out as latitude 13.03 and longitude
 * 80.27.
 */
const feature = (properties: object, coordinates: unknown = [80.27, 13.03]) => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates },
  properties,
});
const collection = (...features: unknown[]) => ({ type: 'FeatureCollection', features });

describe('an answer of the place service', () => {
  const chennai = { city: 'Chennai', county: 'Chennai District', state: 'Tamil Nadu', country: 'India' };

  // Each row holds the properties, the expected line and the expected parts. "600 028" is joined
  // to 600028, "n/a" gives no zipcode, and a street that differs from the name only in case is not
  // told twice. The match ignores parts that a row does not list, so {} checks the line and the
  // point alone.
  it.each<[string, object, string, object]>([
    [
      'a house with a name',
      { ...chennai, name: 'Rose Garden', housenumber: 5, street: 'Beach Road', postcode: '600 028' },
      'Rose Garden, 5 Beach Road, Chennai, Tamil Nadu 600028, India',
      { city: 'Chennai', zipcode: '600028' },
    ],
    [
      'a street, which repeats its name',
      { ...chennai, type: 'street', name: 'Beach Road', street: 'beach road', district: 'Mylapore', postcode: 'n/a' },
      'Beach Road, Mylapore, Chennai, Tamil Nadu, India',
      { zipcode: undefined },
    ],
    ['a house without a street', { housenumber: '7', district: 'Fort', state: 'Kerala' }, '7, Fort, Kerala', {}],
    ['a town', { type: 'city', name: 'Vellore', country: 'India' }, 'Vellore, India', { city: 'Vellore' }],
    ['a district alone', { name: 'Lake', county: 'Theni' }, 'Lake, Theni', { city: 'Theni', state: undefined }],
    [
      'a postcode',
      { osm_value: 'postcode', name: '600028', state: 'Tamil Nadu' },
      'Tamil Nadu 600028',
      { zipcode: '600028' },
    ],
  ])('tells %s on one line', (_, properties, location, parts) => {
    expect(placesIn(collection(feature(properties)))).toMatchObject([
      { location, ...parts, point: { latitude: 13.03, longitude: 80.27 } },
    ]);
  });

  it('leaves out what has no words, no point or another country, and is none without a list', () => {
    // Each entry fails for one reason: it is no feature, has no words, has no coordinates, or lies
    // in LK while IN is wanted.
    const answer = collection(
      null,
      feature({ countrycode: 'IN' }),
      feature({ name: 'Nowhere' }, []),
      feature({ name: 'Beach Road', countrycode: 'LK' }),
    );
    expect(placesIn(answer, 'IN')).toEqual([]);
    // Undefined differs from an empty list: `ask` throws on the first and accepts the second as an
    // answer without places.
    expect(placesIn({ message: 'wrong' })).toBeUndefined();
  });
});

describe('the place service', () => {
  const asked: URL[] = [];
  const answers = (...replies: [status: number, body?: unknown][]) => {
    asked.length = 0;
    vi.stubGlobal('fetch', (url: string) => {
      // `push` returns the number of requests so far, and the last reply serves all further ones.
      // With one reply, the second request takes index min(2, 1) - 1 = 0, so a lone 429 goes on
      // refusing.
      const [status, body] = replies[Math.min(asked.push(new URL(url)), replies.length) - 1];
      return Promise.resolve({ ok: status === 200, status, json: () => Promise.resolve(body) });
    });
  };
  // The closing slash and the query are there on purpose: the operation must be appended without a
  // double slash, and the key must survive.
  const service = new PlaceService('https://places.test/india/?key=7');

  afterEach(() => {
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });

  it('is asked below its path, with its key, and gives each text once', async () => {
    answers([200, collection(feature({ name: 'Hill' }), feature({ name: 'Hill' }), feature({ name: 'Hill End' }))]);
    const found = await service.suggest('hill & dale', { latitude: 13, longitude: 80.3 });
    expect(found.map(({ location }) => location)).toEqual(['Hill', 'Hill End']);
    expect(asked[0].pathname).toBe('/india/api');
    expect(Object.fromEntries(asked[0].searchParams)).toMatchObject({
      key: '7',
      q: 'hill & dale',
      countrycode: 'IN',
      lat: '13.000000',
      lon: '80.300000',
    });
  });

  // In the first row the districts differ, so no neighbours are asked for. In the others both
  // streets get the same hint from the same neighbours and fall together into one. A postcode
  // beats a name, and "Gandhi Road" is passed over as a hint because the street's own line starts
  // with it.
  it.each<[string, object, object, unknown[], string[]]>([
    ['district', { county: 'Chennai' }, { county: 'Chengalpattu District' }, [], ['Chennai', 'Chengalpattu']],
    ['postcode', {}, {}, [{ name: 'Gandhi Road' }, { name: 'Mill', postcode: '600 017' }], ['near 600017']],
    ['neighbour', {}, {}, [{ name: 'Gandhi Road' }, { name: 'Mill', street: 'End' }], ['near Mill']],
  ])('tells streets of one name apart by their %s', async (_, here, there, beside, apart) => {
    const street = { name: 'Gandhi Road', city: 'Chennai' };
    // The second piece lies about 0.15 km from the first and is merged with it, being under the
    // limit of 2 km. The third is some 14 km away and stays.
    const found = collection(
      feature({ ...street, ...here }),
      feature({ ...street, ...here }, [80.271, 13.031]),
      feature({ ...street, ...there }, [80.2, 12.92]),
    );
    answers([200, found], [200, collection(...beside.map((each) => feature(each as object)))]);
    expect((await service.suggest('gandhi')).map((place) => place.apart)).toEqual(apart);
  });

  it('takes a place for a postcode only if it lies there', async () => {
    // The first feature has the digits only in its name, so it must be skipped although it comes
    // first.
    answers([200, collection(feature({ name: 'Shop 600028' }), feature({ name: 'Fort', postcode: '600028' }))]);
    expect(await service.placeWithPostcode('600028')).toMatchObject({ location: 'Fort, 600028' });
    answers([200, collection(feature({ name: 'Shop 600028' }))]);
    expect(await service.placeWithPostcode('600028')).toBeUndefined();
  });

  it('is asked once more after a while when it has too much to do, and not at all for a dropped search', async () => {
    // The pause before the second request is 2000 ms, which the fake clock skips.
    vi.useFakeTimers();
    answers([429], [200, collection()]);
    const patient = service.suggest('hill');
    await vi.runAllTimersAsync();
    expect([await patient, asked.length]).toEqual([[], 2]);

    answers([429]);
    // The expectation is attached before the timers run; otherwise the promise would reject with
    // nobody listening.
    const refused = expect(service.suggest('hill')).rejects.toThrow('429');
    await vi.runAllTimersAsync();
    await refused;
    expect(asked.length).toBe(2);

    answers([429]);
    const end = new AbortController();
    const dropped = expect(service.suggest('hi', undefined, end.signal)).rejects.toThrow();
    // The stub ignores the signal, so the 429 still arrives. The abort is noticed after the pause,
    // where it prevents the second request, and the missing answer makes the search reject.
    end.abort();
    await vi.runAllTimersAsync();
    await dropped;
    expect(asked.length).toBe(1);
  });
});
