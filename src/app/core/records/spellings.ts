/**
 * Owners' tools write names as they stand in markup: "Salt &amp; Pepper". The app has them as plain text, from the reply
 * on. The services find a category or a brand only as they have written it, so requests and URLs name it that way.
 *
 * This says how, for each part between two commas: names travel joined by commas, and some have one of their own.
 */
const spellings = new Map<string, string>();

/** "&amp;amp;" is a name that two tools have written so, one after the other. */
const entity = /&(?:amp;)*(#\d+|#x[\da-f]+|[a-z]+\d*);/gi;
const reader = document.createElement('textarea');
/** What the reader has read: it is slow, and a catalogue names the same few characters thousands of times. */
const characters = new Map<string, string>();

function characterOf(written: string, name: string): string {
  const known = characters.get(name);
  if (known) return known;
  // in the app's title case "&nbsp;" is "&Nbsp;"
  for (const each of [name, name.toLowerCase()]) {
    reader.innerHTML = `&${each};`;
    if (reader.value === `&${each};`) continue;
    const character = reader.value.replace('\u00a0', ' ');
    characters.set(name, character);
    return character;
  }
  return written;
}

/** The text that was meant. It is no markup: "&lt;b&gt;" becomes "<b>". */
export function plainText(written: string): string {
  return written.replace(entity, characterOf);
}

/** Also keeps how it is written. Who is `sure` of that replaces what others have said, even if it reads as it is written. */
function learned(written: string, sure = false): string {
  for (const part of written.split(',')) {
    const plain = plainText(part);
    if (sure ? part.includes('&') : plain !== part && !spellings.has(plain)) spellings.set(plain, part);
  }
  return plainText(written);
}

/** These fields hold markup, in which entities have their place. */
const markupFields = /desc|content|message|banner|points/i;

/** Carts, orders and reviews do not count: they come back with the names that the app has sent. */
const fromCatalogue = /\/(product|category|brand|storegallery)\/[^/]*$/;

/** Reads the JSON that the service at this URL has replied with. */
export function readReply(json: string, url: string): unknown {
  const reply = { '': JSON.parse(json) as unknown };
  if (json.includes('&')) readNames(reply, fromCatalogue.test(url));
  return reply[''];
}

/** In place: a phone would take twice as long to let `JSON.parse` ask about every value of some hundred goods. */
function readNames(record: Record<string, unknown>, knows: boolean): void {
  for (const field in record) {
    const value = record[field];
    if (typeof value === 'object' && value) readNames(value as Record<string, unknown>, knows);
    if (typeof value !== 'string' || !value.includes('&') || markupFields.test(field)) continue;
    // listings are asked for categories, brands and the like, and not for what else may be called so
    const isAskedFor = /^(name|categories)$/.test(field) && !('type' in record || 'pricing' in record);
    record[field] = knows ? learned(value, isAskedFor) : plainText(value);
  }
}

/** The other way round than `asWritten`, for what was kept outside the app, or has come in without `readReply`. */
export function asRead<T>(value: T): T {
  return withTexts(value, (text) => learned(text)) as T;
}

/** Names as the services write them, in a text, in a list joined by commas, or anywhere in a record. */
export function asWritten<T>(value: T): T {
  if (!spellings.size) return value;
  const written = (part: string) => spellings.get(part) ?? part;
  return withTexts(value, (text) => text.split(',').map(written).join()) as T;
}

function withTexts(value: unknown, rewrite: (text: string) => string): unknown {
  if (typeof value === 'string') return rewrite(value);
  if (Array.isArray(value)) return value.map((entry: unknown) => withTexts(entry, rewrite));
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, withTexts(entry, rewrite)]));
}
