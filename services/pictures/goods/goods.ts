/*
 * Merges the drawing tables of the goods categories into one map from kind name to drawing
 * function, built once when the module loads.
 */
import { bakery } from './bakery.ts';
import { care } from './care.ts';
import { clothing, leatherware } from './clothing.ts';
import { garden } from './garden.ts';
import { gifts } from './gifts.ts';
import { groceries } from './groceries.ts';
import { meals } from './meals.ts';
import { packaging, parcel } from './packaging.ts';
import { produce } from './produce.ts';
import type { Drawing } from '../shapes.ts';
import { stationery } from './stationery.ts';
import { tableware } from './tableware.ts';
import { workshop } from './workshop.ts';

/**
 * When two tables share a key, the one spread later wins.
 */
const drawings = new Map<string, Drawing>(Object.entries({
  ...tableware, ...gifts, ...stationery, ...clothing, ...leatherware, ...care, ...packaging, ...workshop,
  ...meals, ...bakery, ...groceries, ...produce, ...garden,
}));

/**
 * Unknown kinds get the parcel, so callers never receive undefined.
 */
export const drawingOf = (kind: string): Drawing => drawings.get(kind) ?? parcel;
