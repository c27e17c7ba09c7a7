export interface PriceRange {
  readonly min: number;
  readonly max: number;
}

export const priceStep = 50;
export const wholeRange: PriceRange = { min: 0, max: 650 };

/** The handles stay a step apart and on the scale, wherever they are let go. */
export function settled({ min, max }: PriceRange): PriceRange {
  if (min === wholeRange.max && max - min <= priceStep) min = max - priceStep;
  if (min !== wholeRange.max && max - min <= priceStep) max = min + priceStep;
  return min < wholeRange.min ? { min: wholeRange.min, max: wholeRange.min + priceStep } : { min, max };
}

/** The range in parts of one step, as the catalogue expects it. */
export function partsOf({ min, max }: PriceRange): string[] {
  const parts: string[] = [];
  for (let low = min; low < max; low += priceStep) parts.push(`${low}-${low + priceStep}`);
  return parts;
}

/** The range that such parts came from; the whole one when they are none. */
export function rangeOf(parts: readonly string[]): PriceRange {
  const bounds = parts.flatMap((part) => part.split('-').map(Number));
  if (!bounds.length || !bounds.every((bound) => bound >= wholeRange.min && bound <= wholeRange.max)) return wholeRange;
  return { min: Math.min(...bounds), max: Math.max(...bounds) };
}
