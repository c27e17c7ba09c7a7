import { Injectable } from '@angular/core';

/** The browser's two text stores: the persistent one, and the one that ends with the page. */
@Injectable({ providedIn: 'root' })
export class LocalService {
  set(key: string, value: string): void {
    localStorage.setItem(key, value);
  }

  get(key: string): string | null {
    return localStorage.getItem(key);
  }

  remove(key: string): void {
    localStorage.removeItem(key);
  }

  setSesstionVal(key: string, value: string): void {
    sessionStorage.setItem(key, value);
  }

  getSessionVal(key: string): string | null {
    return sessionStorage.getItem(key);
  }

  removeSessionVal(key: string): void {
    sessionStorage.removeItem(key);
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
