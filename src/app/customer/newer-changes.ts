/**
 * A record as a form sends it, with what another tab or device has changed meanwhile in the fields that the form has left
 * alone. `before` is the record that has filled the form, `newest` the one that the service has now. The fields of a
 * `unit` belong together: where the form has changed one of them, all are its own.
 */
export function withNewerChanges<T extends object>(
  sent: T,
  before: Partial<T>,
  newest: Partial<T>,
  unit: readonly (keyof T)[] = [],
): T {
  const changedIn = (record: Partial<T>, field: keyof T) => !alike(record[field], before[field]);
  const unitChanged = unit.some((field) => changedIn(sent, field));
  const names = Object.keys(sent) as (keyof T)[];
  const newer = names.filter(
    (field) => changedIn(newest, field) && !(unit.includes(field) ? unitChanged : changedIn(sent, field)),
  );
  // a field that has been emptied is missing
  const emptied = (field: keyof T) => (typeof before[field] === 'number' ? null : '');
  return { ...sent, ...Object.fromEntries(newer.map((field) => [field, newest[field] ?? emptied(field)])) };
}

/** What is missing, empty or not ticked is the same to the services. */
function alike(one: unknown, other: unknown): boolean {
  const [a, b] = [one || '', other || ''];
  if (typeof a !== 'object' && typeof b !== 'object') return a === b;
  const [record, second] = [a, b] as Record<string, unknown>[];
  return Object.keys({ ...record, ...second }).every((name) => alike(record[name], second[name]));
}
