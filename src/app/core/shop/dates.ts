import { Pipe, PipeTransform } from '@angular/core';

type Moment = string | number | undefined;

function dateOf(moment: Moment): Date | undefined {
  // a day without a time would be read as UTC, and be the day before in half the world
  const date = new Date(/^\d{4}-\d\d-\d\d$/.test(String(moment)) ? `${moment}T00:00` : (moment ?? NaN));
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** The local day, as "05 Jan, 2026". What is no date shows nothing. */
@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  transform(moment: Moment): string {
    const date = dateOf(moment);
    if (!date) return '';
    const month = date.toLocaleDateString('en-US', { month: 'short' });
    return `${String(date.getDate()).padStart(2, '0')} ${month}, ${date.getFullYear()}`;
  }
}

/** Date and time as the device writes them. What is no date shows nothing. */
@Pipe({ name: 'localTime' })
export class LocalTimePipe implements PipeTransform {
  transform(moment: Moment): string {
    return dateOf(moment)?.toLocaleString() ?? '';
  }
}

/** The day of a review, which is stored as "7-3-2019" or as a moment. Any other text stays as it is. */
@Pipe({ name: 'storedDay' })
export class StoredDayPipe implements PipeTransform {
  private readonly day = new DayPipe();

  transform(stored = ''): string {
    const [, day, month, year] = /^(\d{1,2})-(\d{1,2})-(\d{4})$/.exec(stored) ?? [];
    const moment = day ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : stored;
    return (/^\d{4}-\d\d-\d\d/.test(moment) && this.day.transform(moment)) || stored;
  }
}
