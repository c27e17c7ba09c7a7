/** One to three entries are repeated, so that they fill a row of cards. */
export function filledToFour<T>(entries: readonly T[]): T[] {
  const length = entries.length && Math.max(entries.length, 4);
  return Array.from({ length }, (_, place) => entries[place % entries.length]);
}
