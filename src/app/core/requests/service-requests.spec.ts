/*
 * Checks `ServiceRequests` against fake services, from the envelope that is sent to the data,
 * alerts and page that follow from the reply. Before each test a new shop is opened and the alerts
 * are collected in `alerts`, so a test can compare what the customer was told with the router's
 * URL. Most tests set a reply or failure first, then ask, then look at the result. The last one
 * counts what has been sent, and so depends on when tasks and microtasks run.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService } from '../messages/alert.service';
import { FakeServices, openShop } from '../testing/shop-under-test';
import { LocalService } from '../storage/local.service';
import { AppService } from './app.service';
import { FailureService, somethingBad } from './failure.service';
import { Latest } from './latest';
import { categoryShape, productShape } from '../records/record-shapes';
import { Asking, FailurePolicy, ServiceRequest, ServiceRequests } from './service-requests';
import { listOf } from '../records/shapes';

let fleet: FakeServices;
let services: ServiceRequests;
let alerts: string[];

beforeEach(() => {
  fleet = openShop('Kestrune');
  services = TestBed.inject(ServiceRequests);
  alerts = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
  // Keeps warnings out of the test output; the spy is restored after each test.
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

// A bare `find` moves into `extras`, and an empty request still gets an empty one, but a request
// with a `payload` gets no `extras`. An explicit `user_id` of null is kept and not replaced by 7.
it.each<[ServiceRequest, object]>([
  [{}, { user_id: 7, extras: { find: {} } }],
  [
    { find: { id: 3 }, outlet_id: 2 },
    { user_id: 7, outlet_id: 2, extras: { find: { id: 3 } } },
  ],
  [{ payload: { a: 1 } }, { user_id: 7, payload: { a: 1 } }],
  [
    { user_id: null, extras: { find: {}, sorting: true } },
    { user_id: null, extras: { find: {}, sorting: true } },
  ],
])('puts %j into an envelope of the shop', async (request, envelope) => {
  await services.ask('GET_OUTLETS', request, { onFailure: 'log' });
  expect(fleet.sentTo('GET_OUTLETS')).toEqual([{ domain_name: 'https://shop.example', ...envelope }]);
});

// The second column names the `accept` modes that take the reply. A null `result` is enough for
// "success" but not for "confirmed", and "lenient" takes even `success` 0 as long as there is a
// result.
it.each<[object, NonNullable<Asking<unknown>['accept']>[]]>([
  [{ success: 1, status_code: 200 }, ['success', 'confirmed', 'lenient']],
  [{ success: 1, status_code: 204, result: null }, ['success', 'lenient']],
  [{ success: 0, result: { data: [] } }, ['lenient']],
  [{ success: 0, message: 'No' }, []],
])('takes %j as %j', async (reply, accepting) => {
  fleet.answer('GET_OUTLETS', reply);
  for (const accept of ['success', 'confirmed', 'lenient'] as const) {
    expect((await services.ask('GET_OUTLETS', {}, { accept, onFailure: 'quiet' })).ok, accept).toBe(
      accepting.includes(accept),
    );
  }
});

// Only status 403 opens the sign-in page, and only under "alert" and "session"; "log" leaves
// customer and page alone. A message that is a record and not text counts as none, so the general
// words appear.
it.each<[FailurePolicy, object, string[], string]>([
  ['alert', { message: 'Closed today' }, ['Closed today'], '/'],
  ['alert', { message: { code: 7 } }, ['Something bad happened. Please try again!'], '/'],
  ['alert', { statusCode: 403 }, ['Session Time Out! Please login Again'], '/login-new'],
  ['session', { statusCode: 403 }, ['Session Time Out! Please login Again'], '/login-new'],
  ['session', { message: 'Closed today' }, [], '/'],
  ['log', { statusCode: 403 }, [], '/'],
])('policy "%s" after the failure %j', async (onFailure, body, told, url) => {
  fleet.fail('GET_OUTLETS', body);
  await services.ask('GET_OUTLETS', {}, { onFailure });
  expect([alerts, TestBed.inject(Router).url]).toEqual([told, url]);
});

it('tells an ended session to a customer whose press does not know why it has failed, and no other message in its place', async () => {
  const failures = TestBed.inject(FailureService);
  fleet.fail('GET_OUTLETS', { statusCode: 403 });
  await services.ask('GET_OUTLETS', {}, { onFailure: 'log' });
  failures.tellOfLoad(TestBed.inject(AppService).lastFailure());
  await failures.tell(somethingBad);
  // The one alert comes from `tell`: `tellOfLoad` keeps quiet about a 403, and without a user the
  // last failure is not consulted, so the page stays.
  expect([alerts, TestBed.inject(Router).url]).toEqual([[somethingBad], '/']);
  // With a user, `somethingBad` makes `tell` look at the last failure, which is still the 403.
  // Other words, such as "Please choose.", are shown as they are, without that check.
  TestBed.inject(LocalService).set('UserId', '101');
  await failures.tell('Please choose.');
  await failures.tell(somethingBad);
  expect([alerts, TestBed.inject(Router).url]).toEqual([
    [somethingBad, 'Please choose.', 'Session Time Out! Please login Again'],
    '/login-new',
  ]);
  // A good reply has followed the 403, so the session no longer counts as ended and the plain
  // words are shown again.
  await services.ask('GET_PRELIST', {}, { onFailure: 'log' });
  await failures.tell(somethingBad);
  expect(alerts.at(-1)).toBe(somethingBad);
});

// Both requests share one `Latest`, so the second outdates the first before its failure arrives.
// The first then gives undefined and no alert, in spite of its policy.
it('drops an answer that a newer request has followed, and keeps its failure quiet', async () => {
  const latest = new Latest();
  fleet.fail('GET_OUTLETS');
  const first = services.ask('GET_OUTLETS', {}, { latest, onFailure: 'alert' });
  const second = services.ask('GET_PRELIST', {}, { latest, onFailure: 'alert' });
  expect([await first, (await second)?.ok, alerts]).toEqual([undefined, true, []]);
});

it('gives what the types promise, whatever a good reply holds', async () => {
  // Each field is wrong in its own way: the text '2' becomes the number 2, the null `name` and the
  // text `brand` are left out, the record in place of a list becomes an empty list, and null drops
  // out of `assets`. `own` is unknown to the shape and passes unchanged.
  const broken = {
    id: '2',
    name: null,
    discounts_text: {},
    assets: [null, { image_source: 'a.png' }],
    brand: 'x',
    own: [null],
  };
  fleet.answer('GET_ALL_PRODUCTS', {
    success: 1,
    result: {
      data: [null, { name: 'No id' }, 4, broken],
      total: { value: '9' },
      filters: [null, { brand: [null, {}, { name: 'A' }] }],
    },
  });
  // Products without an `id` are dropped, but a null filter becomes an empty record, because
  // facets are read by position and the later ones must not move up.
  expect(await services.ask('GET_ALL_PRODUCTS', {}, { read: listOf(productShape), onFailure: 'alert' })).toEqual({
    ok: true,
    message: '',
    data: [{ id: 2, discounts_text: [], assets: [{ image_source: 'a.png' }], own: [null] }],
    total: 9,
    filters: [{}, { brand: [{ name: 'A' }] }],
  });
  // A category needs a name that is not blank, at every depth.
  expect(listOf(categoryShape)([{ name: ' ' }, { name: 'Tea', subcategories: [null, {}, { name: 'Green' }] }])).toEqual(
    [{ name: 'Tea', subcategories: [{ name: 'Green' }] }],
  );
});

it('sends one request a task while the app starts, and all at once when the customer has pressed something', async () => {
  const ask = () => [1, 2, 3].forEach(() => void services.ask('GET_OUTLETS', {}, { onFailure: 'log' }));
  const sent = () => fleet.sentTo('GET_OUTLETS').length;
  TestBed.inject(AppService).holdForFirstScreen();
  ask();
  await Promise.resolve();
  // After one microtask only the first of the three has left; the others need later tasks, hence
  // the `waitFor`.
  expect(sent()).toBe(1);
  await vi.waitFor(() => expect(sent()).toBe(3));
  window.dispatchEvent(new Event('pointerdown'));
  ask();
  // The press ends the spacing: three more join the first three without any await in between.
  expect(sent()).toBe(6);
});
