import { Read, fields, text } from '../../core/records/shapes';

export const timeWindowShape = fields({ from: text, to: text });

/** A span of the day on the 12-hour clock, as in "11:30 AM". */
export type TimeWindow = Read<typeof timeWindowShape>;

const slotLength = 30 * 60_000;

/**
 * Whether the shop takes orders now; without windows it always does.
 * A window closes as its last minute begins, but for one until 11:59 PM, which ends with the day. One that runs past
 * midnight is never open.
 */
export function isOpen(windows: readonly TimeWindow[], now = new Date()): boolean {
  const lastMinute = at('11:59 PM', now);
  const isIn = ({ from, to }: TimeWindow) => {
    const end = at(to, now);
    return at(from, now) <= now && (now <= end || end >= lastMinute);
  };
  return !windows.length || windows.some(isIn);
}

/**
 * The starts of the day's slots that are still to come, every half hour from the beginning of each window.
 * The last one of a window is never offered.
 */
export function slotStarts(windows: readonly TimeWindow[], day: Date, now = new Date()): Date[] {
  return windows.flatMap((window) => startsIn(window, day).slice(0, -1)).filter((start) => start >= now);
}

/** Every half hour of one window on that day, its end included. */
export function startsIn({ from, to }: TimeWindow, day: Date): Date[] {
  const starts: Date[] = [];
  for (let start = at(from, day); start <= at(to, day); start = new Date(start.getTime() + slotLength))
    starts.push(start);
  return starts;
}

/** An unreadable time gives an invalid date, which lies neither before nor after any other. */
function at(time: string | undefined, day: Date): Date {
  const [, hour, minute, half] = /^\s*(\d{1,2}):(\d{2})\s*([AP])M\s*$/i.exec(time ?? '') ?? [];
  const hours = (Number(hour) % 12) + (half?.toUpperCase() === 'P' ? 12 : 0);
  return new Date(new Date(day).setHours(hours, Number(minute), 0, 0));
}
