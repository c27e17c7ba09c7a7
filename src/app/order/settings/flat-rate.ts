export interface FlatRateSetting {
  /** The shop's name for it. The misspelling is kept throughout. */
  readonly diaplayName: string;
  /** "PER ORDER" or "PER ITEM". */
  readonly type: string;
  readonly rate: number;
}

/** An item is a line, whatever its quantity. Any type but "PER ORDER" counts the lines. */
export function flatRateCharge({ type, rate }: FlatRateSetting, lines: number): number {
  return type.toUpperCase() === 'PER ORDER' ? rate : rate * lines;
}
