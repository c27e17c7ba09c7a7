/*
 * Builds the filter panel from the shop's layout: the heading, a dialog with categories or
 * projected lists and the groups, and the availability choices after it. One dialog serves both
 * widths; a narrow window gives it the layer class and its native role, a wide one the role of a
 * group. Choices live in ProductFilter, while this component keeps only whether the dialog and the
 * category section are open.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal } from '@angular/core';
import { IconComponent } from '../../../ui/icon.component';
import { ModalDirective } from '../../../ui/dialog/modal.directive';
import { KeepFocusDirective } from '../../../ui/focus/keep-focus.directive';
import { windowUpTo } from '../../../ui/window-width';
import { AvailabilityComponent } from './availability.component';
import { CategoryRowsComponent } from './category-rows.component';
import { FilterGroupComponent } from './filter-group.component';
import { ProductFilter } from './product-filter';

/**
 * The choices beside the products. On a phone they lie over the page and are opened by their heading. A shop that chooses
 * by schools puts in the lists of them.
 */
@Component({
  selector: 'app-product-filter',
  imports: [
    AvailabilityComponent,
    CategoryRowsComponent,
    FilterGroupComponent,
    IconComponent,
    KeepFocusDirective,
    ModalDirective,
    NgTemplateOutlet,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="head" appKeepFocus [class.mobile-only]="!layout.wideHeading && !layout.clearAll">
      @if (layout.wideHeading) {
        <h2 class="desktop-only" tabindex="-1"><app-icon name="filter" /> Filters</h2>
      }
      <button
        type="button"
        class="btn btn-outline-secondary mobile-only"
        [attr.aria-expanded]="open()"
        aria-controls="collapseFilter"
        (click)="open.set(true)"
      >
        <app-icon name="filter" /> {{ layout.narrowHeading }}
      </button>
      @if (layout.clearAll && clears()) {
        <button type="button" class="btn btn-link desktop-only" (click)="filter.clearAll()">Clear All</button>
      }
    </div>

    <dialog
      id="collapseFilter"
      [class.layer]="narrow()"
      [(appModal)]="open"
      [attr.role]="narrow() ? null : 'group'"
      aria-label="Filters"
    >
      <div class="head mobile-only">
        <h2>{{ layout.narrowHeading }}</h2>
        @if (layout.clearFilters && clears()) {
          <button type="button" class="btn btn-link" (click)="filter.clearAll(); open.set(false)">Clear Filters</button>
        }
      </div>
      @if (layout.first && (filter.facets().category?.length || (layout.first === 'schools' && !narrow()))) {
        <section [class.mobile-only]="layout.first !== 'categories' && layout.first !== 'schools'">
          @if (layout.first === 'schools') {
            <ng-content />
          } @else {
            @if (layout.first === 'categories') {
              <h3>
                <button
                  type="button"
                  class="plain-button"
                  [attr.aria-expanded]="treeShown() && !!layout.tree"
                  (click)="treeShown.set(!treeShown())"
                >
                  Categories <app-icon name="chevron-down" />
                </button>
              </h3>
            }
            @if (layout.tree?.buttonFirst) {
              <ng-container [ngTemplateOutlet]="apply" />
            }
            @if (layout.tree) {
              <app-category-rows [hidden]="!treeShown()" [categories]="filter.facets().category ?? []" />
            }
            @if (!layout.tree?.buttonFirst) {
              <ng-container [ngTemplateOutlet]="apply" />
            }
          }
        </section>
      }
      @if (brandsKnown()) {
        @for (group of layout.groups; track group.heading) {
          <app-filter-group [group]="group" />
        }
      }
      <div class="done mobile-only">
        <button type="button" class="btn btn-primary apply" (click)="open.set(false)">Apply Filter</button>
      </div>
    </dialog>

    @if (layout.availability) {
      <app-availability />
    }

    <ng-template #apply>
      <button type="button" class="btn btn-outline-primary mobile-only apply" (click)="open.set(false)">
        Apply Filter
      </button>
    </ng-template>
  `,
  styleUrls: ['./group-heading.scss', './layer.scss', './product-filter.component.scss'],
})
export class ProductFilterComponent {
  /**
   * Neither root nor this component provides ProductFilter, so an injector above has to. The
   * groups below inject the same instance, which is how a tick there reaches the rest of the
   * panel.
   */
  protected readonly filter = inject(ProductFilter);
  /**
   * The order of the groups matters: when the first one is the brand list, no group is drawn until
   * the facets hold a brand list. An empty one is enough.
   */
  protected readonly layout = this.filter.layout;
  /**
   * "Apply Filter" only sets this to false, as each tick has already opened its URL. The binding
   * goes both ways, so the modal directive can change it as well.
   */
  protected readonly open = signal(false);
  /**
   * Also decides about the lists for schools: in a narrow window they appear only when the facets
   * hold categories, in a wide one regardless.
   */
  protected readonly narrow = windowUpTo(600);
  /**
   * Hides the tree without removing it, so its component lives on while closed. A shop without a
   * tree still has the heading, and aria-expanded then stays false.
   */
  protected readonly treeShown = signal(true);
  /** Dunmerrow offers to clear only while there is a category to clear. */
  protected readonly clears = computed(() => !this.layout.clearsWhileActive || this.filter.active().trim() !== '');
  /** Kestrune's tree stands in the group of the brands and comes with them. */
  protected readonly brandsKnown = computed(
    () => this.layout.groups[0]?.list !== 'brand' || !!this.filter.facets().brand,
  );

  constructor() {
    effect(() => {
      // Closes the layer when the window grows wide, so that it does not come back open when the
      // window narrows again. The choices are untouched, since the filter holds them.
      if (!this.narrow()) this.open.set(false);
    });
  }
}
