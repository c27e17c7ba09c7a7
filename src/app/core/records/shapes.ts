/**
 * Replies and stored records may hold anything. A shape reads such a value and gives what its type promises:
 * a value of the wrong kind counts as absent, and one broken record never hides another.
 */
export type Shape<T> = (value: unknown) => T | undefined;

/** The type that a shape gives. */
export type Read<S> = S extends Shape<infer T> ? NonNullable<T> : never;

export const anything: Shape<unknown> = (value) => value;

/** A number counts as its digits. */
export const text: Shape<string> = (value) =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined;

/** Text with something in it, for names that things are told apart by. */
export const filledText: Shape<string> = (value) => (text(value)?.trim() ? text(value) : undefined);

/** A text of digits counts as its number, also with commas between thousands: "1,299.00", "1,29,900". */
export const number: Shape<number> = (value) => {
  const digits = filledText(amount(value));
  return digits !== undefined && Number.isFinite(Number(digits)) ? Number(digits) : undefined;
};

/** As it came: for prices and ids that are shown or sent back in the service's own form. */
export const numberOrText: Shape<number | string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? value : undefined;

/** As it came, but without the commas between thousands, with which nothing can be reckoned. */
export const amount: Shape<number | string> = (value) =>
  typeof value === 'string' && /^\s*-?\d{1,3}(,\d{2,3})*,\d{3}(\.\d+)?\s*$/.test(value)
    ? value.replaceAll(',', '')
    : numberOrText(value);

/** Some services say 1 and 0, or "true" and "false". */
export const flag: Shape<boolean> = (value) =>
  value === true || value === 1 || value === 'true'
    ? true
    : value === false || value === 0 || value === 'false'
      ? false
      : undefined;

/** The first of two shapes that can read the value. */
export function either<A, B>(one: Shape<A>, other: Shape<B>): Shape<A | B> {
  return (value) => one(value) ?? other(value);
}

/** The entries that can be read; what is no list is an empty one. */
export function listOf<T>(entry: Shape<T>): (value: unknown) => T[] {
  return (value) => (Array.isArray(value) ? value.map((item) => entry(item)).filter(isThere) : []);
}

/** For lists that are read by position: `hole` takes the place of an entry that cannot be read. */
export function positions<T>(entry: Shape<T>, hole: T): (value: unknown) => T[] {
  return (value) => (Array.isArray(value) ? value.map((item) => entry(item) ?? hole) : []);
}

/** Services answer with a list also where there is one record. */
export function firstOf<T>(entry: Shape<T>): Shape<T> {
  return (value) => listOf(entry)(value)[0];
}

/** A record whose keys are data. */
export function dictionaryOf<T>(entry: Shape<T>): Shape<Record<string, T>> {
  return (value) => {
    if (!isRecord(value)) return undefined;
    const entries = Object.entries(value).map(([key, item]) => [key, isThere(item) ? entry(item) : undefined] as const);
    return Object.fromEntries(entries.filter((pair): pair is [string, T] => isThere(pair[1])));
  };
}

/** The fields that a type names, without its index signature. */
type Named<T> = { [K in keyof T as string extends K ? never : K]: T[K] };

/**
 * The shape of an interface; the compiler asks for a shape of each field that it names.
 * Other fields are kept as they are, because records are sent back to the services whole.
 * Without one of the `required` fields there is no record.
 */
export function record<T extends object>(
  shapes: { [K in keyof Named<T>]-?: Shape<Named<T>[K]> },
  ...required: (keyof Named<T> & string)[]
): Shape<T> {
  return fields(shapes as Record<string, Shape<unknown>>, ...required) as Shape<T>;
}

type Fields<S, Required extends keyof S> = { readonly [K in keyof S]?: Read<S[K]> } & {
  readonly [K in Required]: Read<S[K]>;
};

/** As `record`, where no interface is written: the type follows from the shapes. */
export function fields<S extends Record<string, Shape<unknown>>, Required extends keyof S & string = never>(
  shapes: S,
  ...required: Required[]
): Shape<Fields<S, Required>> {
  return (value) => {
    if (!isRecord(value)) return undefined;
    const read: Record<string, unknown> = {};
    for (const [name, field] of Object.entries(value)) {
      const known = Object.hasOwn(shapes, name);
      const safe = known && isThere(field) ? shapes[name](field) : field;
      if (name !== '__proto__' && (!known || isThere(safe))) read[name] = safe;
    }
    return required.every((name) => name in read) ? (read as Fields<S, Required>) : undefined;
  };
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function isThere<T>(value: T): value is NonNullable<T> {
  return value !== undefined && value !== null;
}
