/*
 * Draws a fixed "Products" heading with a breadcrumb and the sort control beside it. It has no
 * inputs or state; the Home link goes through the router, without reloading the page.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { SortComponent } from '../../blocks/sort.component';

@Component({
  selector: 'app-yarrowin-head',
  imports: [RouterLink, SortComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div>
      <h1 class="section-heading">Products</h1>
      <nav aria-label="Breadcrumb"><a routerLink="/">Home</a> / <span>Shop</span></nav>
    </div>
    <app-sort />
  `,
  styleUrl: '../../blocks/grid-head.scss',
})
export class YarrowinHeadComponent {}
