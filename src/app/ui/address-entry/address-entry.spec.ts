/*
 * Drives an address entry against a geocoder and a device position that answer only when a test
 * says so. Each test sets a starting place, asks one or more questions, settles them in a chosen
 * order and then compares the fields, the point and the flags. Answers are addressed by the
 * position of their question, counted from 0 for each service, so an added or removed call to
 * selectLocation or getCurrentLocation shifts the numbers after it.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, Validators } from '@angular/forms';
import { MapsService } from '../../core/maps/maps.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { AddressEntry, AddressEntryRow } from './address-entry';

const beach = { latitude: 13, longitude: 80.3 };
const hill = { latitude: 12, longitude: 79 };

/** Each question stays open until the test answers it. */
function questions<T>() {
  // Resolvers are kept in the order of asking, which lets a test settle the second question before
  // the first. Answering also returns the promise of replies(), to be awaited before anything is
  // checked.
  const open: ((answer: T) => void)[] = [];
  return {
    ask: () => new Promise<T>((resolve) => open.push(resolve)),
    answer: (position: number, answer: T) => (open[position](answer), replies()),
  };
}

function setUp(row: Partial<AddressEntryRow> = {}) {
  openShop('Moribel');
  const maps = TestBed.inject(MapsService);
  const geocoder = questions<Awaited<ReturnType<MapsService['addressAt']>>>();
  const device = questions<Awaited<ReturnType<MapsService['devicePosition']>>>();
  // The members are replaced on the injected instance, so the entry's later lookups land in the
  // two queues instead of a real service.
  Object.assign(maps, { available: true, addressAt: geocoder.ask, devicePosition: device.ask });
  const control = () => new FormControl('', { nonNullable: true });
  const fields = { location: control(), city: control(), state: control(), country: control(), zipcode: control() };
  fields.location.addValidators(Validators.required);
  const entry = TestBed.runInInjectionContext(() => new AddressEntry({ fields, zoom: 14, ...row }));
  return { entry, geocoder, device, ...fields };
}

describe('an address entry', () => {
  // The two failures are told apart: 'none' means that the service found nothing there, undefined
  // that it gave no answer.
  it.each([['none' as const], [undefined]])('keeps text and point when the service answers %s', async (answer) => {
    const { entry, geocoder, location } = setUp();
    entry.start('Beach', beach);
    void entry.selectLocation(hill);
    // While the question is open the new point is only asked about; the marker stays at the old
    // one.
    expect([entry.asked(), entry.marker()]).toEqual([hill, beach]);
    await geocoder.answer(0, answer);
    expect([location.value, entry.point(), entry.asked()]).toEqual(['Beach', beach, undefined]);
    expect([entry.nothingFound(), entry.notTold()]).toEqual([answer === 'none', !answer]);
  });

  it('takes any text while nothing can be looked up, but not where the form has a way to type an address', async () => {
    for (const [manual, errors] of [
      [undefined, null],
      [signal(false), { incorrect1: true }],
    ] as const) {
      // Both turns run in one test, so the injector has to be made anew before the shop is opened
      // again.
      TestBed.resetTestingModule();
      const { entry, geocoder, location } = setUp({ refusesTypedText: true, manual });
      location.setValue('Behind the old mill');
      expect(location.errors).toEqual({ incorrect1: true });
      void entry.selectLocation(hill);
      await geocoder.answer(0, undefined);
      expect(location.errors).toEqual(errors);
      // Here manual is the signal itself, an object, so !manual is false in the second turn
      // although the signal holds false.
      expect(entry.asksZipcode()).toBe(!manual);
    }
  });

  it('asks for a postcode that the service does not know, and leaves alone what is typed meanwhile', async () => {
    const { entry, geocoder, location, zipcode, city } = setUp();
    const found = { location: 'Hill', city: 'Vellore', point: hill };
    entry.changeAddress(found);
    expect(entry.asksZipcode()).toBe(true);
    // The postcode is typed while this question is open, so the 632001 of the answer must not
    // replace 632004.
    void entry.selectLocation({ ...hill, latitude: 12.001 });
    zipcode.setValue('632004');
    await geocoder.answer(0, { ...found, zipcode: '632001' });
    expect([zipcode.value, city.value, entry.asksZipcode()]).toEqual(['632004', 'Vellore', true]);
    // a marker moved to the next house, and to another town
    void entry.selectLocation(hill);
    // This answer has no postcode but names the same town, so the typed one stays. The next place
    // lies in another town, and there it is cleared.
    await geocoder.answer(1, found);
    expect(zipcode.value).toBe('632004');
    entry.changeAddress({ location: '9 Beach Road, Chennai', city: 'Chennai', point: beach });
    expect(zipcode.value).toBe('');
    // with another number of the house it is still that place
    for (const [text, point] of [
      ['12, Beach Road, Chennai', beach],
      ['Beach Road 12, Chennai', beach],
      ['Beach Lane 12, Chennai', undefined],
    ] as const) {
      // Number and street may swap places, but another street name loses the point.
      location.setValue(text);
      expect(entry.placed(), text).toEqual(point);
    }
    // a street is not where the middle of its town is
    for (const [place, point] of [
      ['Chennai, Tamil Nadu, India', undefined],
      ['Beach Road, Chennai, Tamil Nadu, India', beach],
    ] as const) {
      // Both typed texts end with the whole found place. When that place is only a town, the added
      // street makes the point too vague to keep; when it already names the street, a house name
      // in front changes nothing.
      entry.changeAddress({ location: place, city: 'Chennai', point: beach });
      location.setValue(`Sea View, Beach Road, ${place}`);
      expect(entry.placed(), place).toEqual(point);
    }
  });

  // Neither place brings a postcode. The typed 600017 survives only where the found city equals
  // the one in the field, and in both cases the field goes on being asked for.
  it.each([
    ['its own town', { location: 'Lotus Pond, Chennai, India', city: 'Chennai' }, '600017'],
    ['another town', { location: 'Station Road, Vellore, India', city: 'Vellore' }, ''],
  ])('finds a typed address in %s, where no postcode is known', (_, place, postcode) => {
    const { entry, city, zipcode } = setUp();
    city.setValue('Chennai');
    zipcode.setValue('600017');
    entry.start('9 Typed Lane');
    entry.changeAddress({ ...place, point: hill });
    expect([zipcode.value, entry.asksZipcode()]).toEqual([postcode, true]);
  });

  it('shows a saved postcode that was typed, so that it can be corrected and outlives a new text', () => {
    const { entry, location, zipcode } = setUp();
    zipcode.setValue('600017');
    // The field is hidden only if the saved text contains the postcode and a point is known. The
    // second row lacks the postcode in its text, the third lacks the point.
    for (const [text, point, asks] of [
      ['Old Mill Road, Chennai 600017', hill, false],
      ['Old Mill Road, Chennai', hill, true],
      ['12B,Chennai,Tamil Nadu,600017', undefined, true],
    ] as const) {
      entry.start(text, point);
      expect(entry.asksZipcode(), text).toBe(asks);
    }
    location.setValue('New Mill Road');
    expect(entry.outdated('zipcode')).toEqual({});
  });

  // A refusal ends the search and sets the flag without touching the point; the next position that
  // arrives lowers the flag.
  it('keeps its point when the position is refused, and tells so until one arrives', async () => {
    const { entry, device } = setUp();
    entry.start('Beach', beach);
    void entry.getCurrentLocation();
    await device.answer(0, 'blocked');
    expect([entry.point(), entry.location_bloked(), entry.searching()]).toEqual([beach, true, false]);
    void entry.getCurrentLocation();
    await device.answer(1, hill);
    expect(entry.location_bloked()).toBe(false);
  });

  it('asks for no position where no maps service could find its address', () => {
    const { entry } = setUp();
    // Availability is taken away after the entry was built, so it has to be read at the time of
    // the call.
    Object.assign(TestBed.inject(MapsService), { available: false });
    void entry.getCurrentLocation();
    expect(entry.searching()).toBe(false);
  });

  const chennai = {
    location: '5 Beach Road, Chennai 600028',
    city: 'Chennai',
    state: 'Tamil Nadu',
    zipcode: '600028',
    point: beach,
  };

  // The columns are the case, whether the address is typed by hand, the fields that change, and
  // whether the point stays. By hand, the search text no longer counts: 'half a search' keeps the
  // point, while another city or postcode drops it.
  it.each<[string, boolean, Partial<Omit<typeof chennai, 'point'>>, boolean]>([
    ['nothing typed', false, {}, true],
    ['a text corrected within its postcode', false, { location: '5, Beach Road, 600028' }, true],
    ['another text', false, { location: 'Lodi Road, Delhi' }, false],
    ['by hand, nothing typed', true, { location: 'half a search' }, true],
    ['by hand, another postcode', true, { zipcode: '110001' }, false],
    ['by hand, another city', true, { city: 'Delhi' }, false],
  ])('leaves the point when another place is typed: %s', async (_, byHand, typed, stays) => {
    const manual = signal(false);
    const { entry, geocoder } = setUp({ manual });
    void entry.selectLocation(beach);
    await geocoder.answer(0, chennai);
    manual.set(byHand);
    for (const [name, value] of Object.entries(typed)) entry.row.fields[name as keyof typeof typed].setValue(value);
    // Only placed() reacts to the typing; validAddress() still gives the last found text in every
    // row.
    expect([entry.placed(), entry.validAddress()]).toEqual([stays ? beach : undefined, chennai.location]);
  });

  it('keeps what was typed where the geocoder names nothing, but no postcode of the former place', async () => {
    const { entry, geocoder, city, zipcode } = setUp();
    void entry.selectLocation(beach);
    await geocoder.answer(0, chennai);
    city.setValue('Mylapore');
    void entry.selectLocation(hill);
    // The answer names neither city nor postcode. The city was typed after the first answer and is
    // kept, but 600028 came with the former place and would be wrong at the new point.
    await geocoder.answer(1, { location: 'Hill', point: hill });
    expect([city.value, zipcode.value]).toEqual(['Mylapore', '']);
  });

  it('takes the marker back from a point that is not delivered to, not the point from its text', async () => {
    const { entry, geocoder } = setUp({ delivers: () => Promise.resolve(false), retreat: () => beach });
    void entry.selectLocation(hill);
    await geocoder.answer(0, { location: 'Hill', point: hill });
    // The marker goes back to the point from retreat, while the found text keeps the point it
    // belongs to.
    expect([entry.marker(), entry.placed()]).toEqual([beach, hill]);
  });

  it('drops answers for a point or a form that was left', async () => {
    const { entry, geocoder, device, location, city } = setUp();
    void entry.getCurrentLocation();
    void entry.selectLocation(hill);
    void entry.selectLocation(beach);
    // The later question is settled first. The older geocoder answer and the device position, both
    // overtaken by the last selection, must then change nothing.
    await geocoder.answer(1, { location: 'Beach', city: 'Chennai', point: beach });
    await geocoder.answer(0, { location: 'Hill', city: 'Vellore', point: hill });
    await device.answer(0, hill);
    expect([location.value, city.value, entry.point(), entry.searching()]).toEqual(['Beach', 'Chennai', beach, false]);

    void entry.selectLocation(hill);
    // A fresh start empties the entry, and the answer to question 2 must not fill it again.
    entry.start();
    await geocoder.answer(2, { location: 'Hill', point: hill });
    expect([location.value, entry.point()]).toEqual(['', undefined]);
  });

  it.each([
    [true, null],
    [false, { incorrect: true }],
  ])('lets a save wait for the geocoder and a delivery test that says %s', async (delivers, errors) => {
    const test = questions<boolean | undefined>();
    const { entry, geocoder, location } = setUp({ refusesTypedText: true, delivers: test.ask });
    location.setValue('Hi');
    void entry.selectLocation(hill);
    // Typed text is refused here, yet the field has to be valid while a question is open, or the
    // form would block the save before it could wait.
    location.updateValueAndValidity();
    expect(location.valid).toBe(true);
    const confirmed = entry.confirmed();
    await geocoder.answer(0, { location: 'Hill View', point: hill });
    // Saving waits for two answers in turn: the address first, then the delivery test. A refusal
    // appears as 'incorrect', whereas text typed afterwards gives 'incorrect1'.
    await test.answer(0, delivers);
    expect([await confirmed, location.errors]).toEqual([delivers, errors]);
    location.setValue('Hill View, by hand');
    expect(location.errors).toEqual({ incorrect1: true });
  });

  it('lets no save wait for an answer that no longer counts, nor take what is typed next', async () => {
    const { entry, geocoder } = setUp();
    entry.start('Beach', beach);
    void entry.selectLocation(hill);
    const early = entry.confirmed();
    // Dropping the answers releases the waiting save with undefined instead of leaving it pending.
    // The next attempt returns true, since nothing is open any more.
    entry.dropAnswers();
    expect([await early, await entry.confirmed()]).toEqual([undefined, true]);
    void entry.selectLocation(hill);
    const saved = entry.confirmed();
    void entry.selectLocation({ ...hill, latitude: 12.1 });
    // Question 0 was dropped and question 1 was overtaken, so the save that began during question
    // 1 ends with the answer to question 2.
    await geocoder.answer(2, { location: 'Hill View', point: hill });
    expect([await saved, entry.validAddress()]).toEqual([true, 'Hill View']);
  });

  it.each([['none' as const], [undefined]])(
    'does not save the former place when the service answers %s for the one just chosen, but at the next attempt',
    async (answer) => {
      const { entry, geocoder } = setUp();
      entry.start('Beach', beach);
      void entry.selectLocation(hill);
      const saved = entry.confirmed();
      await geocoder.answer(0, answer);
      // The customer chose a new place, so saving the old one unasked would surprise them: the
      // first attempt gives undefined and is held back. A second attempt counts as consent and
      // saves the old point.
      expect([await saved, entry.heldBack(), entry.nothingFound()]).toEqual([undefined, true, !!answer]);
      expect([await entry.confirmed(), entry.heldBack(), entry.placed()]).toEqual([true, false, beach]);
    },
  );

  it('waits a while for the position that its customer has asked for last', async () => {
    const { entry, geocoder, device } = setUp();
    entry.start('Beach', beach);
    void entry.getCurrentLocation();
    const saved = entry.confirmed();
    // The save has to follow a chain: the position arrives first, and only then is the geocoder
    // asked for its address.
    await device.answer(0, hill);
    await geocoder.answer(0, { location: 'Hill View', point: hill });
    expect([await saved, entry.placed()]).toEqual([true, hill]);

    vi.useFakeTimers();
    // Registered before the waiting starts, so real timers come back for later tests even if this
    // one fails.
    onTestFinished(() => void vi.useRealTimers());
    void entry.getCurrentLocation();
    const unanswered = entry.confirmed();
    // Device question 1 is never answered. Running the timers ends the wait, and the save is held
    // back. The array is evaluated from left to right, so heldBack() is read before the second
    // attempt.
    await vi.runAllTimersAsync();
    expect([await unanswered, entry.heldBack(), await entry.confirmed()]).toEqual([undefined, true, true]);
  });

  it('judges a postcode by its country, and a saved one only for an order that needs it', () => {
    const { entry, zipcode, country } = setUp();
    zipcode.setValue('60001');
    // Starting from a saved address does not judge its postcode; the five digits turn invalid only
    // when judgeZipcode() is called.
    entry.start('Beach', beach);
    expect(zipcode.valid).toBe(true);
    entry.judgeZipcode();
    expect([zipcode.errors, entry.asksZipcode()]).toEqual([{ zipcode2: true }, true]);
    // The found country fills its field and changes the rule: 44600 also has five digits but is
    // valid for Nepal.
    entry.changeAddress({ location: 'Boudha Road', country: 'Nepal', point: hill });
    zipcode.setValue('44600');
    expect([country.value, zipcode.valid]).toEqual(['Nepal', true]);
  });

  it('saves no point whose delivery test has failed, and tests again at the next attempt', async () => {
    const test = questions<boolean | undefined>();
    const { entry, geocoder } = setUp({ delivers: test.ask });
    void entry.selectLocation(hill);
    const first = entry.confirmed();
    await geocoder.answer(0, { location: 'Hill View', point: hill });
    // An undefined result is a failed test, not a yes, so the first attempt ends with false. The
    // second asks the delivery test again, without a new geocoder question.
    await test.answer(0, undefined);
    const second = entry.confirmed();
    await test.answer(1, true);
    expect([await first, await second]).toEqual([false, true]);
  });
});

it('measures along the great circle', () => {
  openShop('Moribel');
  const maps = TestBed.inject(MapsService);
  // A quarter of the circle with a radius of about 6371 km: 6371 × π / 2 ≈ 10007.54.
  expect(maps.distance({ latitude: 0, longitude: 0 }, { latitude: 0, longitude: 90 })).toBeCloseTo(10007.54, 1);
  // The shortest way leads over the pole, 30 degrees up and 30 down, so 6371 × π / 3 ≈ 6671.7.
  // Following the parallel would give about 10007.5 instead.
  expect(maps.distance({ latitude: 60, longitude: 0 }, { latitude: 60, longitude: 180 })).toBeCloseTo(6671.7, 1);
});
