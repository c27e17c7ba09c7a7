/*
 * Draws one panel of a shop's header and opens what the customer picks there. The shop's title and
 * the input `category` select a `PanelRow`, and from it the computed lists of categories and pages
 * follow. Category names come from the tree in `PanelCategories`, which this panel follows until
 * it is destroyed, but only where its row asks for categories. Picks of a category or a fixed
 * choice go through `productListing`, while pages are ordinary router links.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { ListingOpener } from '../../../catalogue/listing-opener';
import { ShopPages } from '../../../core/navigation/shop-pages';
import { Store } from '../../../core/shop/store';
import { PictureComponent } from '../../../ui/picture.component';
import { PopUpDirective } from '../../pop-up.directive';
import { PanelCategories } from './panel-categories';
import { PanelRow, panelRows } from './panel-rows';

/** What a menu entry of a header holds: categories, or pages of the shop. */
@Component({
  selector: 'app-new-navbar',
  imports: [PictureComponent, RouterLink],
  template: `
    @if (row().categories && categories.failed()) {
      <p class="header-note">
        The categories could not be loaded.
        <button type="button" class="btn btn-link" (click)="categories.getAllCategories()">Try again</button>
      </p>
    }
    @if (shown().length || row().choices || pages().length) {
      <ul class="plain-list" [class.two-columns]="row().twoColumns">
        @for (category of shown(); track $index) {
          <li>
            <button type="button" class="list-row" (click)="productListing(category.name)">{{ category.name }}</button>
          </li>
        }
        @for (choice of row().choices; track choice.label) {
          <li>
            <button type="button" class="list-row" (click)="productListing(choice.category ?? choice.label)">
              {{ choice.label }}
            </button>
          </li>
        }
        @for (page of pages(); track page.link) {
          <li>
            <a class="list-row" [routerLink]="page.link" (click)="popUp?.close()">{{ page.label }}</a>
          </li>
        }
      </ul>
    }
    @if (row().pictures && shown().length) {
      <div class="pictures">
        @for (category of shown(); track $index) {
          <!-- the names beside them do the same for the keyboard -->
          <button type="button" tabindex="-1" [title]="category.name" (click)="productListing(category.name)">
            <app-picture [src]="category.category_icon" [alt]="category.name" ratio="6 / 5" />
          </button>
        }
      </div>
    }
  `,
  styleUrl: './new-navbar.component.scss',
  host: { '[class.with-pictures]': 'row().pictures' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewNavbarComponent implements OnInit {
  protected readonly categories = inject(PanelCategories);
  private readonly destroyed = inject(DestroyRef);
  private readonly listing = inject(ListingOpener);
  private readonly panels = inject(HeaderPanels);
  /**
   * Null where no pop-up encloses this component, hence the `?.` at each use.
   */
  protected readonly popUp = inject(PopUpDirective, { optional: true });
  private readonly shopPages = inject(ShopPages);
  private readonly store = inject(Store);

  /** The key of the panel among those of the shop. */
  readonly category = input.required<string>();

  /**
   * A shop without panels, or a key that its shop lacks, ends in an empty row, which renders
   * nothing instead of failing.
   */
  protected readonly row = computed<PanelRow>(() => panelRows[this.store.title]?.[this.category()] ?? {});
  /**
   * Before the first load `all()` is undefined and the list is empty. For Palvestro's `vegetables`
   * the row holds `{ below: 'vegetables' }`, so the subcategories of that top category show.
   */
  protected readonly shown = computed(() => {
    const { categories } = this.row();
    if (!categories) return [];
    return categories === 'top' ? (this.categories.all() ?? []) : this.categories.below(categories.below);
  });

  /**
   * Links that `ShopPages` does not have are dropped, so one row can serve shops with different
   * pages.
   */
  protected readonly pages = computed(() => (this.row().pages ?? []).filter(({ link }) => this.shopPages.has(link)));

  /**
   * The required input cannot be read in the constructor yet, so the row is first looked at here.
   * Rows of pages or fixed choices cause no load.
   */
  ngOnInit(): void {
    if (this.row().categories) this.categories.follow(this.destroyed);
  }

  /**
   * Takes the name to open, not the label: 'Mists/Toner' opens 'Mists and Toner', while 'Masks'
   * has no `category` of its own and opens 'Masks'.
   */
  protected async productListing(category: string): Promise<void> {
    // Panels and pop-up close before the wait, so they do not cover the page while the listing
    // opens. The panel does not know which of these names holds it, so it closes them all.
    this.panels.close('myfruits', 'myvegetables', 'mySidenav', 'myfruits1', 'myvegetables1', 'mySidenav1');
    this.popUp?.close();
    await this.listing.openListing({ category });
  }
}
