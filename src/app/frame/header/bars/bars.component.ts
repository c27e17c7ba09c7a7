/*
 * Turns a shop's row into the bar on the page. `barsOf` packs the row, or the function that makes
 * it, as the input of this component; `row` resolves it, and the template picks the narrow or the
 * wide bar. The search panel stands outside the home page check, so it is there even where the bar
 * is not.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { HeaderTexts } from '../../../core/shop/shop-texts';
import { Store } from '../../../core/shop/store';
import { windowUpTo } from '../../../ui/window-width';
import { SearchPanelComponent } from '../pieces/search-panel.component';
import { HeaderLayout } from '../header-layout';
import { HeaderRow } from './header-row';
import { NarrowBarComponent } from './narrow-bar.component';
import { urlAhead } from './url-ahead';
import { WideBarComponent } from './wide-bar.component';

/** A row, or what makes one from the words in the shop's settings. */
type RowSource = HeaderRow | ((texts: HeaderTexts) => HeaderRow);

/** A header that is drawn from a row: the bar that fits the window. */
@Component({
  selector: 'app-bars',
  imports: [NarrowBarComponent, NgComponentOutlet, SearchPanelComponent, WideBarComponent],
  template: `
    @let row = this.row();
    @if (!row.homeWithoutBar || routeurl() !== '/') {
      <ng-container *ngComponentOutlet="row.above ?? null" />
      @if (narrow()) {
        <app-narrow-bar [row]="row" />
      } @else {
        <app-wide-bar [row]="row" />
      }
    }
    @if (row.narrow.search !== 'none') {
      <app-search-panel />
    }
  `,
  styles: ':host { display: contents; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BarsComponent {
  private readonly texts = inject(Store).texts('header');
  readonly source = input.required<RowSource>();
  /**
   * A row is a plain object, so `typeof` is enough to tell it from a function that still needs the
   * texts.
   */
  protected readonly row = computed(() => {
    const source = this.source();
    return typeof source === 'function' ? source(this.texts) : source;
  });
  /**
   * The fraction covers widths between whole pixels: 1099.5 is still narrow, 1100 is wide.
   */
  protected readonly narrow = windowUpTo(1099.98);
  /**
   * Follows the page being opened, so a bar that is left out on the home page goes when the
   * navigation starts, not when it ends.
   */
  protected readonly routeurl = urlAhead();
}

export function barsOf(source: RowSource): HeaderLayout {
  return { component: BarsComponent, inputs: { source } };
}
