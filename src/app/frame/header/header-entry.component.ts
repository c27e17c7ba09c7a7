/*
 * Draws one menu entry as a link when it has a `link`, and otherwise as a button whose press runs
 * `act`. Both ways end by emitting `chosen`, so a parent can react without knowing which kind of
 * entry was pressed.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { HeaderPanels } from '../../core/messages/header-panels';
import { HeaderNavigation } from './header-navigation';
import { HeaderEntry } from './header-rows';

/** One entry of a header's menu, whatever it does. */
@Component({
  selector: 'app-header-entry',
  imports: [RouterLink],
  template: `
    @let row = entry();
    @if (row.link) {
      <a [class]="look()" [routerLink]="row.link" (click)="panels.close('mySidenav'); chosen.emit()">{{ row.label }}</a>
    } @else {
      <button type="button" [class]="look()" (click)="act()">
        {{ row.label }}
        @if (row.opens) {
          →
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .list-row {
      min-height: 3rem;
      font-size: 1.0625rem;
      font-weight: 600;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderEntryComponent {
  protected readonly panels = inject(HeaderPanels);
  private readonly navigation = inject(HeaderNavigation);
  readonly entry = input.required<HeaderEntry>();
  /** One line of a panel instead of a part of a bar. */
  readonly line = input(false, { transform: booleanAttribute });
  readonly chosen = output();
  protected readonly look = computed(() => (this.line() ? 'list-row' : 'header-entry'));

  protected act(): void {
    const { opens, products } = this.entry();
    if (opens) {
      // The order matters: closing after opening would shut the new panel again if `opens` were
      // 'mySidenav' itself.
      this.panels.close('mySidenav');
      this.panels.open(opens);
    }
    // An empty object is truthy, so `products: {}` still opens the listing, with no choice made.
    // `chosen` goes out without waiting for it.
    if (products) void this.navigation.productsList(products);
    this.chosen.emit();
  }
}
