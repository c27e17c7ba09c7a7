/*
 * Checks `isOpen` and `slotStarts` against fixed moments, so the result doesn't depend on when the
 * tests run.
 */
import { isOpen, slotStarts } from './time-windows';

const meals = [
  { from: '11:30 AM', to: '03:30 PM' },
  { from: '06:30 PM', to: '10:00 PM' },
];
/**
 * Without a zone the string is read as local time, which matches the `setHours` that places a
 * window on its day.
 */
const at = (time: string, day = '2024-05-10') => new Date(`${day}T${time}`);

it.each<[string, { from: string; to: string }[], boolean]>([
  ['11:29:59', meals, false],
  ['11:30:00', meals, true],
  ['15:30:00', meals, true],
  ['15:30:01', meals, false],
  ['21:00:00', meals, true],
  ['03:00:00', [], true],
  ['12:15:00', [{ from: '12:00 PM', to: '12:30 PM' }], true],
  ['00:15:00', [{ from: '12:00 AM', to: '12:30 AM' }], true],
  ['23:30:00', [{ from: '11:00 PM', to: '02:00 AM' }], false],
  ['23:59:30', [{ from: '12:00 AM', to: '11:59 PM' }], true],
  ['12:15:00', [{ from: 'noon', to: '' }], false],
])('at %s windows %o: %s', (time, windows, open) => expect(isOpen(windows, at(time))).toBe(open));

it('offers the slots that are still to come, without the last of each window', () => {
  // Now is 12:10 on 10 May in every call; only the day asked for varies.
  const starts = (day: string, windows = meals) =>
    slotStarts(windows, at('00:00:00', day), at('12:10:00')).map((start) => start.toTimeString().slice(0, 5));
  const evening = ['18:30', '19:00', '19:30', '20:00', '20:30', '21:00', '21:30'];
  expect(starts('2024-05-10')).toEqual(['12:30', '13:00', '13:30', '14:00', '14:30', '15:00', ...evening]);
  // 12:45 is the last start up to 01:00 PM, so it is the one dropped.
  expect(starts('2024-05-11', [{ from: '11:15 AM', to: '01:00 PM' }])).toEqual(['11:15', '11:45', '12:15']);
  expect(starts('2024-05-09')).toEqual([]);
});
