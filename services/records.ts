/** How the services match, sort and page their records. */

export type Data = Record<string, unknown>;

/** The value under a field path such as "pricing.raw.price"; undefined where the path ends early. */
export function at(record: unknown, path: string): unknown {
  let value = record;
  for (const field of path.split('.')) {
    if (typeof value !== 'object' || value === null) return undefined;
    value = (value as Data)[field];
  }
  return value;
}

export function textAt(record: unknown, path: string): string {
  const value = at(record, path);
  return value === undefined || value === null ? '' : String(value);
}

export function numberAt(record: unknown, path: string): number {
  return Number(at(record, path)) || 0;
}

export function listAt(record: unknown, path: string): unknown[] {
  const value = at(record, path);
  return Array.isArray(value) ? value : [];
}

/** Callers send ids as numbers or texts. A missing value equals nothing, so that a guest's empty id finds nobody. */
export function same(a: unknown, b: unknown): boolean {
  return a !== undefined && a !== null && a !== '' && b !== undefined && b !== null && String(a) === String(b);
}

/** A list among the wanted values stands for "any of these". A field that `find` leaves undefined does not count. */
export function matches(record: unknown, find: Data): boolean {
  return Object.entries(find).every(([path, wanted]) => {
    if (wanted === undefined) return true;
    const stored = at(record, path);
    const choices = Array.isArray(wanted) ? wanted : [wanted];
    return choices.some((choice) =>
      Array.isArray(stored) ? stored.some((one) => same(one, choice)) : same(stored, choice),
    );
  });
}

/** -1 sorts ascending, 1 descending; records without the field come last either way. */
export function sorted<T>(
  records: readonly T[],
  extras: unknown,
  value: (record: T, path: string) => unknown = at,
): T[] {
  const field = textAt(extras, 'sortingDetails.sortfield');
  if (!at(extras, 'sorting') || !field) return [...records];
  const direction = numberAt(extras, 'sortingDetails.sortorder') > 0 ? -1 : 1;
  const key = (record: T) => {
    const found = value(record, field);
    return found === undefined || found === null || found === '' ? undefined : found;
  };
  return [...records].sort((a, b) => {
    const [first, second] = [key(a), key(b)];
    if (first === undefined || second === undefined) return Number(first === undefined) - Number(second === undefined);
    if (typeof first === 'number' && typeof second === 'number') return direction * (first - second);
    return direction * String(first).localeCompare(String(second), 'en', { numeric: true, sensitivity: 'base' });
  });
}

/** `limit` is the page number; 0 or none is the first page. Some callers write `pageSize`. */
export function paged<T>(records: readonly T[], extras: unknown): T[] {
  if (!at(extras, 'pagination')) return [...records];
  const size = numberAt(extras, 'paginationDetails.pagesize') || numberAt(extras, 'paginationDetails.pageSize') || 10;
  const page = Math.max(1, numberAt(extras, 'paginationDetails.limit'));
  return records.slice((page - 1) * size, page * size);
}
