import { Injectable } from '@angular/core';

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

  /** Whether the value outlives the page; it can be read back until then in any case. */
  set(key: string, value: string): boolean {
    return this.persistent.set(key, value);
  }

  get(key: string): string | null {
    return this.persistent.get(key);
  }

  remove(key: string): void {
    this.persistent.remove(key);
  }

  setSesstionVal(key: string, value: string): void {
    this.session.set(key, value);
  }

  getSessionVal(key: string): string | null {
    return this.session.get(key);
  }

  removeSessionVal(key: string): void {
    this.session.remove(key);
  }

  /** The text under a key; nothing when it is absent, empty or the word "undefined" that a missing value once left there. */
  text(key: string): string | undefined {
    const value = this.get(key);
    return value && value !== 'undefined' ? value : undefined;
  }
}

/** A stored record; text that cannot be read counts as absent. */
export function storedRecord<T>(text: string | null): T | undefined {
  if (!text) return undefined;
  try {
    return (JSON.parse(text) as T | null) ?? undefined;
  } catch {
    return undefined;
  }
}

/** A stored list; anything else under the key counts as absent. */
export function storedList<T>(text: string | null): T[] | undefined {
  const value = storedRecord<unknown>(text);
  return Array.isArray(value) ? (value as T[]) : undefined;
}
