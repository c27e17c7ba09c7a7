import { Total } from './records';

/** A catalogue total in either form, 0 when there is none. */
export function totalOf(total: Total | null | undefined): number {
  return Number(typeof total === 'object' ? total?.value : total) || 0;
}
