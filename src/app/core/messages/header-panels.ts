import { Injectable, signal } from '@angular/core';

/**
 * The slide-in panels of the narrow headers and how much of the window's width each takes when open. The names are those
 * of one grocer's panels: `myfruits` holds all categories in some shops. `panel-rows.ts` says what each shop shows.
 */
export const panelWidths = {
  mySidenav: 60,
  myfruits: 50,
  myvegetables: 50,
  myothers: 100,
  mySidenav1: 60,
  myfruits1: 50,
  myvegetables1: 50,
  myothers1: 100,
  searchnav: 100,
} as const;

export type HeaderPanel = keyof typeof panelWidths;

export type HeaderDialog = 'bag' | 'enquiry' | 'pincode-model';

/** The panels that close when another one opens. All others stay open until they are closed by name. */
const closedBy: Partial<Record<HeaderPanel | HeaderDialog, HeaderPanel[]>> = {
  mySidenav: ['myfruits', 'myvegetables', 'myothers'],
  mySidenav1: ['myfruits1', 'myvegetables1', 'myothers1'],
  searchnav: ['mySidenav'],
};

/**
 * Headers and pages open and close the header's panels and dialogs here, by name. A name that the shown header lacks
 * does nothing.
 */
@Injectable({ providedIn: 'root' })
export class HeaderPanels {
  private readonly opened = signal<ReadonlySet<string>>(new Set());

  isOpen(name: HeaderPanel | HeaderDialog): boolean {
    return this.opened().has(name);
  }

  open(name: HeaderPanel | HeaderDialog): void {
    this.close(...(closedBy[name] ?? []));
    this.opened.update((names) => new Set([...names, name]));
  }

  close(...names: (HeaderPanel | HeaderDialog)[]): void {
    if (names.some((name) => this.isOpen(name))) {
      this.opened.update((opened) => new Set([...opened].filter((name) => !names.some((closed) => closed === name))));
    }
  }

  /** A header that has just been created starts with everything closed. */
  closeAll(): void {
    this.opened.set(new Set());
  }
}
