/*
 * Draws the shop's category menu and fills its lists. An effect loads the categories for the
 * outlet in effect, again when that outlet changes, and attaches them to the entries in MenuItems,
 * from which the bar and the panel both draw. CategoryMenu holds the layout and whether the panel
 * is open; a shop without a layout gets neither a menu nor a load.
 */
import { ChangeDetectionStrategy, Component, OnInit, computed, effect, inject, untracked } from '@angular/core';
import { CategoryLoader } from '../../catalogue/category-loader';
import { OutletService } from '../../catalogue/outlet';
import { Latest } from '../../core/requests/latest';
import { Store } from '../../core/shop/store';
import { IconComponent } from '../../ui/icon.component';
import { ModalDirective } from '../../ui/dialog/modal.directive';
import { windowUpTo } from '../../ui/window-width';
import { CategoryMenu } from './category-menu';
import { MenuItems } from './menu-items';
import { MenuListComponent } from './menu-list.component';

/** The category menu under a header: a bar from 1200 pixels, below that a button that opens a panel. */
@Component({
  selector: 'app-menu',
  imports: [IconComponent, MenuListComponent, ModalDirective],
  providers: [CategoryMenu],
  template: `
    @if (menu.layout && !narrow()) {
      <nav #bar aria-label="Categories" (document:pointerdown)="pressed(bar, $event)">
        @if (tagline) {
          <p class="slogan">{{ tagline }}</p>
        }
        <app-menu-list bar [entries]="items.entries" />
      </nav>
    } @else if (menu.layout) {
      <button
        type="button"
        class="header-entry"
        aria-label="Menu"
        [attr.aria-expanded]="menu.mainMenuToggle()"
        (click)="navMainMenuToggle()"
      >
        <app-icon name="menu" />
      </button>
      <dialog class="side-panel" aria-label="Menu" [(appModal)]="menu.mainMenuToggle">
        @if (menu.mainMenuToggle()) {
          <button type="button" class="back" (click)="navMainMenuToggle()"><app-icon name="chevron-left" />Back</button>
          @if (tagline) {
            <p class="slogan">{{ tagline }}</p>
          }
          <app-menu-list [entries]="items.entries" />
        }
      </dialog>
    }
  `,
  styleUrl: './menu.component.scss',
  // a step back leads to another page, which the panel would cover
  host: { '(window:popstate)': 'menu.mainMenuToggle.set(false)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuComponent implements OnInit {
  protected readonly items = inject(MenuItems);
  protected readonly menu = inject(CategoryMenu);
  private readonly categories = inject(CategoryLoader);
  private readonly newest = new Latest();
  private readonly outlet = inject(OutletService);
  /** A sign-out in any tab may change it. */
  private readonly outletId = computed(() => this.outlet.outletInEffect());
  /**
   * Just below 1200, so that 1200 itself gets the bar and a width such as 1199.5 still gets the
   * button.
   */
  protected readonly narrow = windowUpTo(1199.98);
  private readonly store = inject(Store);
  protected readonly tagline = this.store.texts('header', { tagline: '' }).tagline;

  constructor() {
    // Nothing would be drawn, so nothing is loaded either.
    if (!this.menu.layout) return;
    effect(() => {
      const outlet_id = this.outletId();
      // Signals that the load reads before its first `await` would otherwise start it again. As it
      // is, the effect depends on the outlet alone.
      untracked(() => void this.getAllCategories(outlet_id));
    });
  }

  /**
   * MenuItems outlives this component, so lists opened under an earlier menu may still be open
   * here.
   */
  ngOnInit(): void {
    // what was open in the panel of a narrow window would hang from the bar of a wide one
    if (!this.narrow()) this.items.closeLists();
  }

  protected navMainMenuToggle(): void {
    this.menu.mainMenuToggle.update((open) => !open);
  }

  /**
   * Presses inside the bar are left to the rows, which open and close their own lists.
   */
  protected pressed(bar: HTMLElement, { target }: Event): void {
    if (!bar.contains(target as Node)) this.items.closeLists();
  }

  private async getAllCategories(outlet_id: number): Promise<void> {
    try {
      const request = this.categories.load({
        sortfield: 'sort_order',
        extras: { find: { outlet_id } },
        accept: 'success',
      });
      // Every load goes through the same `Latest`. When it yields nothing, the lists already
      // attached stay.
      const categories = await this.newest.of(request);
      // The outlet goes along because `attach` merges into the lists of the same outlet, but
      // starts afresh for another. An empty array counts as a result too, and so clears the lists
      // of the outlet before.
      if (categories) this.items.attach(categories, outlet_id);
    } catch (failure) {
      // Caught here because the effect does not wait for the promise. The entries themselves are
      // still drawn, with the lists they had.
      console.warn('The category menu stays without its lists', failure);
    }
  }
}
