import { action, done, list, refused, type Answers, type Call } from './answer.ts';
import { isVerified } from './codes.ts';
import { numberAt, same, textAt, type Data } from './records.ts';
import { nextId, type Shop } from './shops.ts';

/** Tables and gift meals: both are booked for a date, a time slot and an outlet. */
interface Kind {
  name: 'tablebooking' | 'giftmeal';
  description: string;
}

const tables: Kind = { name: 'tablebooking', description: 'Book a table for your family or your friends. We keep it for fifteen minutes.' };
const meals: Kind = { name: 'giftmeal', description: 'Invite somebody to a meal. We send the invitation and you pay here.' };

const seats = 20;
const slots = ['12:00 PM - 01:30 PM', '01:30 PM - 03:00 PM', '07:00 PM - 08:30 PM', '08:30 PM - 10:00 PM'];

const bookings = (shop: Shop, kind: Kind) => shop.keep(kind.name, () => [] as Data[]);

function free(shop: Shop, kind: Kind, wanted: Data): number {
  const taken = bookings(shop, kind)
    .filter(booking => ['date', 'time', 'add_outlet'].every(field => same(booking[field], wanted[field])))
    .reduce((sum, booking) => sum + numberAt(booking, 'no_of_persons'), 0);
  return seats - taken;
}

const settings = (kind: Kind) => (call: Call) => list(call, [{
  id: 1, description: kind.description, image: 'http://127.0.0.1:9518/pictures/banner/pizza-1.svg',
  rules: '<ul><li>Please arrive on time.</li><li>Tell us about allergies in the message.</li></ul>',
  terms_and_condition: '<p>You can cancel up to two hours before your time.</p>', days_allowed_to_book: 30,
}]);

function book(kind: Kind) {
  return (call: Call) => {
    const wanted = action(call, `${kind.name}_creation`);
    if (!isVerified(call.shop, textAt(wanted, 'mobile_number'))) return refused('Please verify the OTP first.');
    const left = free(call.shop, kind, wanted);
    if (numberAt(wanted, 'no_of_persons') > left) return refused(left ? `Only ${left} seats are left at this time.` : 'No seats are left at this time.');
    const booking = { ...wanted, id: nextId() };
    bookings(call.shop, kind).push(booking);
    return done([{ id: booking.id }], 'Your booking has been received.');
  };
}

export const bookingAnswers = {
  GETALL_TABLEBOOKINGSETTINGS: settings(tables),
  GETALL_TABLEBOOKINGTIMESLOT: () => done(slots),
  GETALL_TABLEBOOKINGAVAILABLESEAT: call => done(free(call.shop, tables, call.find)),
  ADD_TABLEBOOKING: book(tables),
  GETALL_GIFTMEALSETTINGS: settings(meals),
  GETALL_GIFTMEALTIMESLOT: () => done(slots),
  GETALL_GIFTMEALAVAILABLESEAT: call => done(free(call.shop, meals, call.find)),
  GIFT_MEAL_CREATE: book(meals),
  CREATE_GIFT_MEAL: book(meals),
} satisfies Answers;
