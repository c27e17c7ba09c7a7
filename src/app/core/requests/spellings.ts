/**
 * Owners' tools write names as they stand in markup: "Salt &amp; Pepper". The app has them as plain text, from the reply
 * on. The services find a category or a brand only as they have written it, so requests and URLs name it that way.
 */
const spellings = new Map<string, string>();

/** "&amp;amp;" is a name that two tools have written so, one after the other. */
const entity = /&(?:amp;)*(#\d+|#x[\da-f]+|[a-z]+\d*);/gi;
const reader = document.createElement('textarea');

function characterOf(written: string, name: string): string {
  // in the app's title case "&nbsp;" is "&Nbsp;"
  for (const each of [name, name.toLowerCase()]) {
    reader.innerHTML = `&${each};`;
    if (reader.value !== `&${each};`) return reader.value.replace('\u00a0', ' ');
  }
  return written;
}

/** The text that was meant. It is no markup: "&lt;b&gt;" becomes "<b>". */
export function plainText(written: string): string {
  const plain = written.replace(entity, characterOf);
  if (plain !== written && !spellings.has(plain)) spellings.set(plain, written);
  return plain;
}

/** These fields hold markup, in which entities have their place. */
const markupFields = /desc|content|message|banner|points/i;

/** Reads a reply's JSON. */
export function readReply(json: string): unknown {
  if (json.search(entity) < 0) return JSON.parse(json);
  return JSON.parse(json, (field, value: unknown) => {
    if (typeof value !== 'string' || !value.includes('&') || markupFields.test(field)) return value;
    const plain = plainText(value);
    // a name that also stands as it reads is found as it reads
    if (plain === value) spellings.set(plain, value);
    return plain;
  });
}

/** Names as the services write them, in a text, in a list joined by commas, or anywhere in a record. */
export function asWritten<T>(value: T): T;
export function asWritten(value: unknown): unknown {
  if (!spellings.size) return value;
  if (typeof value === 'string') {
    const names = spellings.has(value) ? [value] : value.split(',');
    return names.map((name) => spellings.get(name) ?? name).join();
  }
  if (Array.isArray(value)) return value.map((entry: unknown) => asWritten(entry));
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, asWritten(entry)]));
}
