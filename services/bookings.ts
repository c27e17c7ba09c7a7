/*
 * Answers a shop's table booking calls: the settings, the slots of a day, the seats left and the
 * booking itself. Slots and seats are worked out from the request at each call; the only state is
 * the list of bookings kept with the shop. `book` asks `slotsFor` and `freeSeats` again, so a
 * booking is held to the same rules as the earlier answers.
 */
import { action, done, list, refused, type Answers, type Call } from './answer.ts';
import { notVerified, useVerified } from './customer/codes.ts';
import { pictures } from './pictures/url.ts';
import { numberAt, same, textAt, type Data } from './records.ts';
import { nextId, type Shop } from './shops.ts';

const seats = 20;
const brunch = ['10:30 AM - 12:00 PM'];
const lunch = ['12:00 PM - 01:30 PM', '01:30 PM - 03:00 PM'];
const dinner = ['07:00 PM - 08:30 PM', '08:30 PM - 10:00 PM'];

/** The outlet by the lake opens in the evening only, and Sundays begin with a brunch. */
function slotsFor(wanted: Data): string[] {
  // A bare date such as "2024-06-02" is read as midnight UTC, so the weekday is asked in UTC too;
  // local time west of Greenwich would make this Sunday a Saturday.
  const sunday = new Date(textAt(wanted, 'date')).getUTCDay() === 0;
  return [...(sunday ? brunch : []), ...(textAt(wanted, 'add_outlet').includes('Lakeside') ? [] : lunch), ...dinner];
}

const bookingsOf = (shop: Shop) => shop.keep('table bookings', () => [] as Data[]);

function freeSeats(shop: Shop, wanted: Data): number {
  // Seats count per outlet, date and time: parties of 4 and 6 in one slot leave 10 of the 20.
  return bookingsOf(shop)
    .filter((booking) => ['date', 'time', 'add_outlet'].every((field) => same(booking[field], wanted[field])))
    .reduce((left, booking) => left - numberAt(booking, 'no_of_persons'), seats);
}

const settings = {
  id: 1,
  description: 'Book a table for your family or your friends. We keep it for fifteen minutes.',
  image: `${pictures}/banner/pizza-1.svg`,
  rules: 'Please arrive on time.\nTell us about allergies in the request note.\nFor more than twenty guests, call us.',
  terms_and_condition:
    'You can cancel up to two hours before your time. A table that is not taken within fifteen minutes goes to the next guests.',
  days_allowed_to_book: 30,
};

function book(call: Call) {
  const wanted = action(call, 'tablebooking_creation');
  if (!useVerified(call.shop, textAt(wanted, 'mobile_number'))) return refused(notVerified);
  if (!slotsFor(wanted).includes(textAt(wanted, 'time'))) return refused('No tables are given at this time.');
  // Nothing is awaited between this count and the push below, so two requests cannot both take the
  // last seats.
  const left = freeSeats(call.shop, wanted);
  if (numberAt(wanted, 'no_of_persons') > left)
    return refused(left ? `Only ${left} seats are left at this time.` : 'No seats are left at this time.');
  // The id comes after the spread, so one sent with the request cannot replace it.
  const booking = { ...wanted, id: nextId() };
  bookingsOf(call.shop).push(booking);
  return done([{ id: booking.id }], 'Your booking has been received.');
}

export const bookingAnswers = {
  GETALL_TABLEBOOKINGSETTINGS: (call) => list(call, [settings]),
  GETALL_TABLEBOOKINGTIMESLOT: (call) => done(slotsFor(call.find)),
  GETALL_TABLEBOOKINGAVAILABLESEAT: (call) => done(freeSeats(call.shop, call.find)),
  ADD_TABLEBOOKING: book,
} satisfies Answers;
