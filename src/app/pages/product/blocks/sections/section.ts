/** A label and its value; the label stands alone where the record has none. */
export type Fact = readonly [label: string, value?: string];

/** One of the sections below the purchase controls. It shows what it has, in this order. */
export interface Section {
  readonly heading?: string;
  readonly picture?: { readonly url: string; readonly alt: string };
  /** Plain text, paragraph by paragraph. */
  readonly lines?: readonly string[];
  readonly markup?: readonly string[];
  readonly facts?: readonly Fact[];
  /** Where to write when the size is hard to choose. */
  readonly sizeHelpAt?: string;
  /** No line separates it from the next one. */
  readonly joined?: boolean;
}

/** A value with its unit; no unit without a value. */
export function withUnit(value: number | string | undefined, unit = ''): string {
  return value === undefined || value === '' ? '' : `${value}${unit}`;
}
