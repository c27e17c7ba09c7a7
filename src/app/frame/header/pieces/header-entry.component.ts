/*
 * Draws one menu entry in the first form that fits: a link to a page, a button for products or a
 * panel, a button for a drop-down, or a plain label. Links and `act` end in `chosen`. A drop-down
 * is not opened here: the button emits `asked`, and the parent opens it and reports back through
 * `expanded`.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ShopPages } from '../../../core/navigation/shop-pages';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { IconComponent } from '../../../ui/icon.component';
import { HeaderNavigation } from '../header-navigation';
import { HeaderEntry } from './header-entries';

/** One entry of a header's menu, whatever it does. */
@Component({
  selector: 'app-header-entry',
  imports: [IconComponent, NgTemplateOutlet, RouterLink],
  template: `
    @let row = entry();
    <ng-template #face>
      @if (row.indented) {
        <span aria-hidden="true">-</span>
      }
      {{ row.label }}
      @if (row.opens) {
        <span class="onwards" aria-hidden="true">→</span>
      } @else if (row.category) {
        <app-icon name="chevron-down" />
      }
    </ng-template>
    @if (page(); as link) {
      <a [class]="look()" [routerLink]="link" (click)="panels.close('mySidenav'); chosen.emit()">
        <ng-container [ngTemplateOutlet]="face" />
      </a>
    } @else if (row.products || row.opens) {
      <button type="button" [class]="look()" [class.indented]="row.indented" (click)="act()">
        <ng-container [ngTemplateOutlet]="face" />
      </button>
    } @else if (row.category) {
      <button type="button" [class]="look()" [attr.aria-expanded]="expanded()" (click)="asked.emit()">
        <ng-container [ngTemplateOutlet]="face" />
      </button>
    } @else if (!row.link) {
      <span class="label" [class]="look()">{{ row.label }}</span>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .header-entry {
      flex-direction: row;
      gap: 0.25rem;
    }
    .header-entry app-icon {
      font-size: 1em;
    }
    .list-row {
      gap: 0.5rem;
      min-height: 3rem;
      font-size: 1rem;
      font-weight: 600;
    }
    .indented {
      min-height: 2.75rem;
      padding-left: 1.5rem;
      font-weight: 400;
    }
    .onwards {
      margin-left: auto;
    }
    .label {
      pointer-events: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderEntryComponent {
  protected readonly panels = inject(HeaderPanels);
  private readonly navigation = inject(HeaderNavigation);
  private readonly pages = inject(ShopPages);
  readonly entry = input.required<HeaderEntry>();
  /** One line of a panel instead of a part of a bar. */
  readonly line = input(false, { transform: booleanAttribute });
  /**
   * Held by the parent and used only for `aria-expanded` on the drop-down button.
   */
  readonly expanded = input(false);
  /** It leads somewhere. */
  readonly chosen = output();
  /** It only holds a drop-down, which a finger cannot open by resting on it. */
  readonly asked = output();
  protected readonly page = computed(() => {
    const { link } = this.entry();
    // Undefined both without a `link` and when `ShopPages` does not have it. In the second case
    // the template still tries products, panel and category, and if there are none it draws
    // nothing, because the plain label requires that no `link` was given. So "ABOUT US" disappears
    // in a shop without '/about-us' instead of turning into dead text.
    return link && this.pages.has(link) ? link : undefined;
  });
  protected readonly look = computed(() => (this.line() ? 'list-row' : 'header-entry'));

  /**
   * Runs for entries with `products` or `opens`. One that has `products` and `category` also lands
   * here rather than at `asked`: it shows the chevron, but a press opens the listing.
   */
  protected act(): void {
    const { opens, products } = this.entry();
    if (opens) {
      // Both side panels are closed before the new one opens; the other way round, an entry
      // leading to 'mySidenav1' would close its own target.
      this.panels.close('mySidenav', 'mySidenav1');
      this.panels.open(opens);
    }
    // `categoryEntry('Boxes')` arrives here as `{ category: 'Boxes' }`. An empty object counts as
    // set too and asks for the listing without a choice.
    if (products) void this.navigation.productsList(products);
    // Sent without waiting for the listing, so a parent must not take it as a sign that the page
    // has changed.
    this.chosen.emit();
  }
}
