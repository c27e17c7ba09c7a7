import { DestroyRef, Injectable, Signal, computed, inject, signal } from '@angular/core';
import { Shape, listOf } from '../records/shapes';
import { SessionKey, StorageKey } from './storage-keys';

/** One of the browser's text stores. What it refuses, because it is full or blocked, is kept until the page is closed. */
class TextStore {
  private readonly refused = new Map<string, string>();

  constructor(private readonly open: () => Storage) {}

  get(key: string): string | null {
    try {
      return this.refused.get(key) ?? this.open().getItem(key);
    } catch {
      return null;
    }
  }

  /** Whether the value outlives the page. */
  set(key: string, value: string): boolean {
    try {
      this.open().setItem(key, value);
      this.refused.delete(key);
      return true;
    } catch {
      this.refused.set(key, value);
      return false;
    }
  }

  remove(key: string): void {
    this.refused.delete(key);
    try {
      this.open().removeItem(key);
    } catch {
      // a blocked store holds nothing
    }
  }
}

/** The browser's two text stores: the persistent one, and the one that ends with the page. */
@Injectable({ providedIn: 'root' })
export class LocalService {
  private readonly persistent = new TextStore(() => localStorage);
  private readonly session = new TextStore(() => sessionStorage);

  /** Counts the changes of the persistent store, whichever tab made them. */
  private readonly changes = signal(0);

  constructor() {
    const changed = () => this.changed();
    // a page that comes back from the browser's memory has missed what happened meanwhile
    for (const event of ['storage', 'pageshow']) {
      window.addEventListener(event, changed);
      inject(DestroyRef).onDestroy(() => window.removeEventListener(event, changed));
    }
  }

  /** Whether the value outlives the page; it can be read back until then in any case. */
  set(key: StorageKey, value: string): boolean {
    const kept = this.persistent.set(key, value);
    this.changed();
    return kept;
  }

  get(key: StorageKey): string | null {
    return this.persistent.get(key);
  }

  remove(key: StorageKey): void {
    this.persistent.remove(key);
    this.changed();
  }

  setSesstionVal(key: SessionKey, value: string): void {
    this.session.set(key, value);
  }

  getSessionVal(key: SessionKey): string | null {
    return this.session.get(key);
  }

  removeSessionVal(key: SessionKey): void {
    this.session.remove(key);
  }

  /** The text under a key; nothing when it is absent, empty or the word "undefined" that a missing value once left there. */
  text(key: StorageKey): string | undefined {
    const value = this.get(key);
    return value && value !== 'undefined' ? value : undefined;
  }

  record<T>(key: StorageKey, shape: Shape<T>): T | undefined {
    return storedRecord(this.get(key), shape);
  }

  /** The `text` under a key as a signal, which also follows the other tabs of the shop. */
  watch(key: StorageKey): Signal<string | undefined> {
    return computed(() => {
      this.changes();
      return this.text(key);
    });
  }

  private changed(): void {
    this.changes.update((count) => count + 1);
  }
}

/** A stored record; text that cannot be read counts as absent. */
export function storedRecord<T>(text: string | null | undefined, shape: Shape<T>): T | undefined {
  let value: unknown;
  try {
    value = JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
  return shape(value);
}

/** What was read last with each shape. A long cart takes a phone a while, and every change looks at it many times. */
const lastRead = new WeakMap<
  Shape<unknown>,
  { readonly text: string; readonly entries: readonly unknown[] | undefined }
>();

/** The readable entries of a stored list; anything else under the key counts as absent. */
export function storedList<T>(text: string | null | undefined, entry: Shape<T>): readonly T[] | undefined {
  const last = lastRead.get(entry);
  if (last && last.text === text) return last.entries as readonly T[] | undefined;
  const entries = storedRecord(text, (value) => (Array.isArray(value) ? listOf(entry)(value) : undefined));
  if (text) lastRead.set(entry, { text, entries });
  return entries;
}
