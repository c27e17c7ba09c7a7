/** What a town or a state has in its name: "Tamil Nadu", "Jammu & Kashmir", "St. Thomas Mount". */
export const namesPlace = /[\p{L}\p{M} .'&-]/u;

/**
 * Refuses a key that types another sign. Keys with a name pass, such as Backspace, and so do shortcuts. When
 * Chrome fills in the field, its `keydown` has no key at all.
 */
export function takeOnly(signs: RegExp, event: KeyboardEvent): void {
  if (event.key?.length === 1 && !event.ctrlKey && !event.metaKey && !signs.test(event.key)) event.preventDefault();
}
