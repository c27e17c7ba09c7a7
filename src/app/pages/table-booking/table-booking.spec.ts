/*
 * Runs TableChoice and TableBooking together against prepared service replies, without rendering
 * the page. Each test starts from a form that could be sent, changes something in the form or the
 * replies, and then looks at the requests, alerts or signals that result.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { unknownReason } from '../../core/requests/failure.service';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { OneTimeCodes } from '../../customer/codes/one-time-codes';
import { TableBooking } from './table-booking';
import { TableChoice } from './table-choice';

let services: FakeServices;
let alerts: string[];
let choice: TableChoice;
let booking: TableBooking;

const accepted = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });
/**
 * The sv locale writes a local date as year-month-day, the form that TableChoice compares as text.
 */
const dayIn = (days: number) => new Date(Date.now() + days * 86_400_000).toLocaleDateString('sv');
const type = (values: Record<string, string>) => choice.tableBookingForm.patchValue(values);
const bookings = () => services.sentTo('ADD_TABLEBOOKING');

/** A form that is ready to be sent. */
beforeEach(async () => {
  services = openShop('Moribel');
  TestBed.configureTestingModule({ providers: [OneTimeCodes, TableBooking, TableChoice] });
  vi.stubGlobal('scrollTo', vi.fn());
  const outlets = Object.entries({ Town: 'Yes', Kiosk: 'No', Other: '' });
  services.answer(
    'GET_OUTLETS',
    accepted(outlets.map(([name, allow_table_booking]) => ({ name, allow_table_booking }))),
  );
  // With 30 days allowed, dayIn(33) is too late in every time zone, although the last day is
  // counted in UTC.
  services.answer('GETALL_TABLEBOOKINGSETTINGS', accepted([{ days_allowed_to_book: 30 }]));
  services.answer('GETALL_TABLEBOOKINGTIMESLOT', accepted(['noon', null, 'night']));
  // The 12 persons typed below just fit; 13 do not.
  services.answer('GETALL_TABLEBOOKINGAVAILABLESEAT', accepted(12));
  alerts = [];
  // Subscribed before the two classes are created, so that no message of theirs is missed.
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
  [choice, booking] = [TestBed.inject(TableChoice), TestBed.inject(TableBooking)];
  // The outlets must be there before one is typed, since handleOutlet looks the name up in the
  // list.
  await replies();
  // patchValue goes through the keys in this order. With the date first, handleDate would find no
  // outlet and turn on validateForm.
  type({ add_outlet: 'Town', date: dayIn(1), no_of_persons: '12 people', name: 'Asha Rao', otp: '1' });
  type({ email_address: 'a.b@mail.example.in', mobile_number: '9876543210' });
  // Needs the outlet and a valid date; without them it holds no slot and only sets validateForm.
  choice.setSlot('noon');
  await replies();
});

afterEach(() => vi.unstubAllGlobals());

// The 13 passes every validator of the form; it is saveForm that finds it to be more than the 12
// seats.
it.each([
  ['no_of_persons', 'two', 'required'],
  ['no_of_persons', '3-4', 'required'],
  ['no_of_persons', '0', 'min'],
  ['no_of_persons', '13', 'incorrect'],
  ['date', dayIn(-1), 'required'],
  ['date', dayIn(33), 'required'],
  ['name', ' Asha', 'pattern'],
  ['email_address', 'a..b@example.com', 'email'],
  ['email_address', 'a@example-.com', 'pattern'],
  ['mobile_number', '98765432101', 'pattern'],
  ['add_outlet', 'Kiosk', 'notAllowed'],
])('sends nothing with %s "%s"', async (field, value, error) => {
  type({ [field]: value });
  await booking.saveForm();
  expect(choice.tableBookingForm.hasError(error, field)).toBe(true);
  // The code is verified before a booking is sent, so an empty list here rules out both requests.
  expect(services.sentTo('VERIFY_OTP')).toEqual([]);
});

it('books no slot that the new day lacks, however late its list comes', async () => {
  const waiting: ((reply: object) => void)[] = [];
  // Holds each request open, so that the test can choose the order of the replies.
  services.answer('GETALL_TABLEBOOKINGTIMESLOT', () => new Promise((reply) => waiting.push(reply)));
  type({ date: dayIn(2) });
  type({ date: dayIn(3) });
  const saving = booking.saveForm();
  await replies();
  // The list of the later choice comes first. The older one must then be ignored, or its noon
  // would replace night and the slot would seem to be on offer.
  waiting[1](accepted(['night']));
  waiting[0](accepted(['noon']));
  await saving;
  expect([choice.tableBookingSlot(), choice.slotTime(), choice.noOfPerson()]).toEqual([
    ['night'],
    undefined,
    undefined,
  ]);
  expect(bookings()).toEqual([]);
});

it('counts the seats anew for a slot that the new day has too', async () => {
  type({ no_of_persons: '13' });
  // Leaves the incorrect error on the field, as 13 is more than 12.
  await booking.saveForm();
  services.answer('GETALL_TABLEBOOKINGAVAILABLESEAT', accepted(20));
  // The new day makes TableChoice forget the count and validate the field again, which removes
  // that error. As noon is offered on this day too, the seats are asked for again, and 13 fits
  // into 20.
  type({ date: dayIn(2) });
  await booking.saveForm();
  expect(bookings()).toMatchObject([{ payload: { tablebooking_creation: { date: dayIn(2), no_of_persons: 13 } } }]);
});

it('asks for the outlet when a date is chosen before it, and keeps what was typed', () => {
  type({ add_outlet: '' });
  type({ date: dayIn(2) });
  expect(choice.tableBookingForm.value).toMatchObject({ date: dayIn(2), name: 'Asha Rao' });
  expect(choice.validateForm()).toBe(true);
});

it('holds no slot of the day before when those of the new day cannot be loaded, and loads them at the next try', async () => {
  services.fail('GETALL_TABLEBOOKINGTIMESLOT');
  type({ date: dayIn(2) });
  await booking.saveForm();
  expect([choice.tableBookingSlot(), choice.slotTime(), choice.slotsMissing()]).toEqual([[], undefined, true]);
  services.answer('GETALL_TABLEBOOKINGTIMESLOT', accepted(['noon']));
  // settled sees slotsMissing and repeats the request. The dropped slot is not put back, so time
  // stays empty and nothing is booked.
  await booking.saveForm();
  expect([choice.tableBookingSlot(), choice.slotsMissing()]).toEqual([['noon'], false]);
  expect(bookings()).toEqual([]);
});

it('books no table for yesterday when the page was left open over midnight', async () => {
  type({ date: dayIn(0) });
  // Only Date is replaced; real timers go on running.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
  await booking.saveForm();
  // dayIn reads the moved clock, so this is the day after the one that was typed.
  expect([choice.mindeliveryDate(), choice.tableBookingForm.hasError('required', 'date')]).toEqual([dayIn(0), true]);
  expect(bookings()).toEqual([]);
  vi.useRealTimers();
});

it('sends one code to a number, and another to another', async () => {
  // Four tries give three messages, because the first number has nine digits and is turned down
  // before a code is asked for.
  for (const mobile_number of ['987654321', '9876543210', '9876543210', '9876543211']) {
    type({ mobile_number });
    await booking.verifyMobileNumber();
  }
  expect(alerts).toEqual([
    'OTP has been sent to 9876543210',
    'OTP has been already sent to 9876543210',
    'OTP has been sent to 9876543211',
  ]);
});

// The third reply has no success field, so its Done is withheld and the unknown reason is told
// instead.
it.each([
  [{ success: 0, status_code: 200, message: 'Full' }, 'Full'],
  [{ success: 1, status_code: 409, message: 'Taken' }, 'Taken'],
  [{ status_code: 200, message: 'Done' }, unknownReason],
])('keeps the form after the reply %o', async (reply, told) => {
  services.answer('ADD_TABLEBOOKING', reply);
  await booking.saveForm();
  // Still being valid shows that the form was not reset, for a reset empties the required fields.
  expect([alerts, choice.tableBookingForm.valid]).toEqual([[told], true]);
});

it('tells the next customer nothing of a booking that was under way', async () => {
  localStorage.setItem('UserId', '7');
  services.answer('ADD_TABLEBOOKING', () => {
    // The customer changes while the booking is being answered, so the request has gone out but
    // its confirmation is not told.
    localStorage.setItem('UserId', '8');
    return accepted([]);
  });
  await booking.saveForm();
  expect([bookings().length, alerts]).toEqual([1, []]);
});
