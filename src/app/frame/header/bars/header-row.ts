import { Type } from '@angular/core';
import { HeaderPanel } from '../../../core/messages/header-panels';
import { IconName } from '../../../ui/icon.component';
import { AccountEntry, HeaderEntry, NameCut } from '../pieces/header-entries';

/** One of the shared pieces, or a component of the shop's own. */
export type BarPiece = 'logo' | 'menu' | 'hoverSearch' | 'searchGroup' | 'account' | 'cart' | Type<unknown>;

/** One line of the wide bar. */
export interface BarLine {
  start?: BarPiece[];
  middle?: BarPiece[];
  end?: BarPiece[];
  /** A low line on the shop's tint, or one under a rule. */
  look?: 'strip' | 'ruled';
}

/** A slide-in panel of the narrow bar. */
export interface SidePanelRow {
  id: HeaderPanel;
  /** Where the back control leads; without it the panel just closes. */
  back?: HeaderPanel;
  label?: string;
  entries?: HeaderEntry[];
  category?: string;
}

export interface SearchGroupRow {
  /** The words on the button of the categories. */
  categories: string;
  categoriesLast?: boolean;
  placeholder: string;
}

export interface WideRow {
  lines: BarLine[];
  logoHeight: number;
  menu: HeaderEntry[];
  /** The logo stands in the menu, after so many entries. */
  logoAfter?: number;
  /** Smaller words, for a line with much in it. */
  dense?: boolean;
  searchText?: string;
  searchGroup?: SearchGroupRow;
  signInText?: string;
  signInWithoutIcon?: boolean;
  name?: NameCut;
  cartIcon: IconName;
  cartText?: string;
}

export interface NarrowRow {
  /** With any, the bar has the button that opens `mySidenav`. */
  panels?: SidePanelRow[];
  besideLogo?: Type<unknown>;
  /** The magnifier opens the search panel; with "hover" a resting pointer also gets the box of the wide bar. */
  search?: 'hover' | 'none';
  /** Signing in and the account menu stand at the top of `mySidenav`, not in the bar. */
  accountInPanel?: boolean;
  name?: NameCut;
  cartIcon: IconName;
}

/** One shop's bars: the wide one from 1100 pixels up, the narrow one below. */
export interface HeaderRow {
  /** Above either bar. It scrolls away with the page. */
  above?: Type<unknown>;
  /** The home page brings a bar of its own. */
  homeWithoutBar?: boolean;
  account?: AccountEntry[];
  confirmSignOut?: boolean;
  /** The box under the magnifier has the drop-down of the categories. */
  categoriesInSearch?: boolean;
  wide: WideRow;
  narrow: NarrowRow;
}

/** The usual wide bar. */
export const oneLine: BarLine[] = [{ start: ['logo'], middle: ['menu'], end: ['hoverSearch', 'account', 'cart'] }];
