/*
 * Draws the shared bars from the fixed description below. The wide bar has the measured category
 * bar in its middle, while the narrow one lists three fixed categories in a panel. Creating this
 * component makes the shared header data follow the shop's categories, which CategoryBarComponent
 * then reads from there.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BarsComponent } from '../../bars/bars.component';
import { HeaderRow } from '../../bars/header-row';
import { HeaderData } from '../../header-data';
import { categoryEntry, contactUs, home } from '../../pieces/header-entries';
import { CategoryBarComponent } from './category-bar.component';

/**
 * The wide `menu` is empty because CategoryBarComponent stands in the line where other shops have
 * 'menu' and makes its own entries.
 */
const row: HeaderRow = {
  categoriesInSearch: true,
  wide: {
    lines: [{ start: ['logo'], middle: [CategoryBarComponent], end: ['hoverSearch', 'account', 'cart'] }],
    logoHeight: 48,
    menu: [],
    dense: true,
    name: { letters: 18 },
    cartIcon: 'cart',
  },
  narrow: {
    search: 'hover',
    panels: [
      {
        id: 'mySidenav',
        entries: [
          home,
          categoryEntry('BAKING', 'Baking'),
          categoryEntry('DISPOSABLE CUTLERY', 'Disposable Cutlery'),
          categoryEntry('PACKAGING', 'Packaging'),
          { label: 'SIZE CHART', link: '/sizechart' },
          contactUs,
        ],
      },
    ],
    name: { letters: 4, dots: '...' },
    cartIcon: 'basket',
  },
};

/** Salvinth's bars. Both show the shop's categories, so they are loaded here. */
@Component({
  selector: 'app-salvinth-header',
  imports: [BarsComponent],
  template: '<app-bars [source]="row" />',
  styles: ':host { display: contents; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SalvinthHeaderComponent {
  protected readonly row = row;

  constructor() {
    // `inject` works only while the component is being created, so this cannot move to a later
    // lifecycle hook as it stands.
    inject(HeaderData).followCategories();
  }
}
