/*
 * Checks the calculation of slots, last dates and hours against a fixed day. `at` turns a time
 * into a moment of that day, which is passed in as the present, so the results do not depend on
 * when the tests run. Dates without a zone are read as local time here and in the functions under
 * test.
 */
import { Timetable, findSlots, hoursAhead, latestDateOf } from './delivery-times';

const today = '2026-12-19';
const at = (time: string) => new Date(`${today}T${time}`);
const lunch = [{ from: '11:30 AM', to: '3:30 PM' }];
/**
 * The notice of 60 minutes puts the limit for 12:30 PM at 11:30. That moment itself still counts,
 * but at 11:40 only 07:30 PM is left.
 */
const fixed = {
  windows: [...lunch, { from: '6:30 PM', to: '10:00 PM' }],
  fixedTimes: ['12:30 PM', '07:30 PM'],
  priorTime: 60,
};

describe('delivery times', () => {
  it.each<[string, string, Timetable, string, string[]]>([
    ['the rest of today', today, { windows: lunch }, '13:40', ['02:00 pm', '02:30 pm', '03:00 pm']],
    ['never the last start', today, { windows: lunch }, '15:10', []],
    [
      'from the window on',
      '2026-12-20',
      { windows: [{ from: '11:15 AM', to: '1:00 PM' }] },
      '23:00',
      ['11:15 am', '11:45 am', '12:15 pm'],
    ],
    ['midnight', '2026-12-20', { windows: [{ from: '12:00 AM', to: '12:30 AM' }] }, '09:00', ['12:00 am']],
    ['a day gone by', '2026-12-18', { windows: lunch }, '09:00', []],
    ['a typed day beyond the last', '2026-12-26', { windows: lunch, latestDate: '2026-12-25' }, '09:00', []],
    ['no date', '', fixed, '09:00', []],
    ['fixed times with notice', today, fixed, '11:40', ['07:30 PM']],
    ['fixed times at the last moment', today, fixed, '11:30', ['12:30 PM', '07:30 PM']],
    ['fixed times while a last start is left', today, { ...fixed, windows: lunch }, '15:10', ['07:30 PM']],
    ['no fixed times after the windows', today, { ...fixed, windows: lunch }, '15:31', []],
    ['fixed times on another day', '2026-12-20', fixed, '23:00', ['12:30 PM', '07:30 PM']],
  ])('offers %s', (_, date, timetable, now, slots) => {
    expect(findSlots(date, timetable, at(now))).toEqual(slots);
  });

  it('counts today among the days that can be chosen', () => {
    // An expiry of 7 adds six days to the 19th, which gives the 25th. Both 0 and 1 add none.
    expect([0, 1, 7, 14].map((days) => latestDateOf(days, at('10:00')))).toEqual([
      today,
      today,
      '2026-12-25',
      '2027-01-01',
    ]);
  });

  it('counts the hours to the start of a slot', () => {
    const hours = ['00:00', '12:00 am', '12:30 pm', '07:30 PM'].map((time) => hoursAhead(today, time, at('10:00')));
    // Seen from 10:00, midnight lies ten hours back in either spelling. For 12:30 pm the hour
    // becomes 0 and then 12 again, so it is 2.5 hours ahead.
    expect(hours).toEqual([-10, -10, 2.5, 9.5]);
  });
});
