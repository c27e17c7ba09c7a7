/*
 * Parses the description as HTML and keeps the text of its body; a missing or empty description
 * gives an empty string.
 */
import { ProductRecord } from '../core/requests/records';

/** A product's description without its markup. */
export function descriptionText({ description }: ProductRecord): string {
  const markup = description?.['description'];
  return markup ? (new DOMParser().parseFromString(markup, 'text/html').body.textContent ?? '') : '';
}
