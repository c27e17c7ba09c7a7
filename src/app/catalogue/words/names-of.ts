import { Named } from '../../core/records/records';

/** The names in a field that catalogues fill with a text, one named record or a list of them. */
export function namesOf(value: string | Named | readonly Named[] | undefined): string[] {
  return [value ?? []].flat().flatMap((entry) => (typeof entry === 'string' ? entry : entry.name) || []);
}
