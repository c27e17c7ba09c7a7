import { TimeWindow, slotStarts, startsIn } from '../../../../cart/hours/time-windows';

/** When a shop delivers. Dates are local days, written "YYYY-MM-DD". */
export interface Timetable {
  readonly windows: readonly TimeWindow[];
  /** The last date that can be chosen, if there is one. */
  readonly latestDate?: string;
  /** Offered instead of every half hour. */
  readonly fixedTimes?: readonly string[];
  /** The minutes of notice that a fixed time needs. */
  readonly priorTime?: number;
}

/** The time of an order for "Now". Compared with other times it is the midnight at which the day starts. */
export const noTime = '00:00';

export const notNow = "Sorry we can't deliver food now. Please choose some other time.";

const twoDigits = (value: number) => String(value).padStart(2, '0');

export function isScheduled(preferredTime: string): boolean {
  return preferredTime === 'Later' || preferredTime === 'Pre Order';
}

export function isImmediate(preferredTime: string): boolean {
  return preferredTime === 'Now' || preferredTime === 'Express Delivery 90 Mins';
}

export function dateOf(day: Date): string {
  return `${day.getFullYear()}-${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}`;
}

/** The last of the `expiry` days that can be chosen, of which today is the first. Today can always be chosen. */
export function latestDateOf(expiry: number, now: Date): string {
  return dateOf(new Date(now.getFullYear(), now.getMonth(), now.getDate() + Math.max(0, expiry - 1)));
}

/** The times that can be chosen on a date. A date can also be typed, so it may be any. */
export function findSlots(date: string, timetable: Timetable, now: Date): readonly string[] {
  const { windows, latestDate, fixedTimes, priorTime = 0 } = timetable;
  const day = instantOf(date, noTime);
  if (latestDate && day > instantOf(latestDate, noTime)) return [];
  if (!fixedTimes?.length) return slotStarts(windows, day, now).map(labelOf);
  if (!windows.some((window) => startsIn(window, day).some((start) => start >= now))) return [];
  const tooLate = (time: string) => now.getTime() > instantOf(date, time).getTime() - priorTime * 60_000;
  return date === dateOf(now) ? fixedTimes.filter((time) => !tooLate(time)) : fixedTimes;
}

/** Negative for a time that has passed. */
export function hoursAhead(date: string, time: string, now: Date): number {
  return (instantOf(date, time).getTime() - now.getTime()) / 3_600_000;
}

/** A time may name a span, as in "11:30 AM - 12:30 PM"; its start counts. */
function instantOf(date: string, time: string): Date {
  const instant = new Date(`${date}T00:00`);
  const [, hour, minute = 0] = /(\d{1,2})(?:[:.](\d{2}))?/.exec(time) ?? [];
  if (time !== noTime) instant.setHours((Number(hour) % 12) + (/am/i.test(time) ? 0 : 12), Number(minute));
  return instant;
}

function labelOf(start: Date): string {
  const hours = start.getHours();
  return `${twoDigits(hours % 12 || 12)}:${twoDigits(start.getMinutes())} ${hours < 12 ? 'am' : 'pm'}`;
}
