/*
 * Looks up the drawing for a kind of good by name and falls back to a parcel for unknown kinds.
 */
import { food } from './food.ts';
import { produce } from './produce.ts';
import type { Drawing } from './shapes.ts';
import { tableware } from './tableware.ts';
import { parcel } from './packaging.ts';

/**
 * Where a kind occurs in more than one set, the later one wins: produce over food over tableware.
 * A map also keeps names like "constructor" from finding inherited members.
 */
const drawings = new Map<string, Drawing>(Object.entries({ ...tableware, ...food, ...produce }));

export const isDrawn = (kind: string) => drawings.has(kind);
export const drawingOf = (kind: string): Drawing => drawings.get(kind) ?? parcel;
