/*
 * Renders an entry as a link if it has one, and otherwise as a button that runs act(). Both emit
 * chosen, so that the parent can close whatever holds the entry. A link takes precedence: opens
 * and products are looked at only in the button's branch.
 */
import { Component, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { HeaderPanels } from '../../core/header-panels';
import { HeaderNavigation } from './header-navigation';
import { HeaderEntry } from './header-rows';

/** One entry of a header's menu, whatever it does. */
@Component({
  selector: 'app-header-entry',
  imports: [RouterLink],
  template: `
    @let row = entry();
    @if (row.link) {
      <a class="header-entry" [routerLink]="row.link" (click)="panels.close('mySidenav'); chosen.emit()">{{ row.label }}</a>
    } @else {
      <button type="button" class="header-entry" (click)="act()">{{ row.label }}@if (row.opens) { →}</button>
    }
  `,
})
export class HeaderEntryComponent {
  protected readonly panels = inject(HeaderPanels);
  private readonly navigation = inject(HeaderNavigation);
  readonly entry = input.required<HeaderEntry>();
  readonly chosen = output();

  protected act(): void {
    const { opens, products } = this.entry();
    if (opens) {
      this.panels.close('mySidenav');
      this.panels.open(opens);
    }
    // Not awaited, so chosen is emitted without waiting for the product list.
    if (products) void this.navigation.productsList(products);
    this.chosen.emit();
  }
}
