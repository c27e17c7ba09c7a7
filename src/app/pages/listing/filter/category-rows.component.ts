/*
 * Draws one level of the category tree and, for a category with something open below it, another
 * instance of itself one level deeper. Each nested instance gets the path to its parent, so a row
 * knows its full path and can hand it to `ProductFilter` when pressed. The filter also says which
 * rows are chosen and, unless the layout keeps everything open, what lies open below them. The
 * layout's `tree` sets how deep the nesting goes and which trimmings a level has. `picked` goes to
 * the direct parent, and nested rows are not listened to.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { brandRule, titleCase } from '../../../catalogue/words/title-case';
import { IconComponent } from '../../../ui/icon.component';
import { PictureComponent } from '../../../ui/picture.component';
import { CategoryTree } from './filter-layout';
import { Category, ProductFilter } from './product-filter';

/** Categories of one level, each with what lies open below it. */
@Component({
  selector: 'app-category-rows',
  imports: [IconComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class.shut]': 'shut()',
    '(document:keydown.escape)': 'shut.set(true)',
    '(pointerleave)': 'shut.set(false)',
    '(focusin)': 'shut.set(false)',
  },
  template: `
    <ul class="plain-list">
      @for (row of rows(); track row.category.name) {
        @let category = row.category;
        <li>
          <button
            type="button"
            class="plain-button"
            [id]="level() <= tree.ids ? category.name : null"
            [class.capitals]="tree.capitals && level() === 1"
            [class.top]="level() === 1"
            [attr.aria-current]="filter.isChosen(category.name, level()) || null"
            (click)="filter.pick(row.path); picked.emit()"
          >
            @if (tree.picture && level() === 1) {
              <app-picture [src]="category.image" alt="" />
            }
            <span>{{ shown(category.name) }}</span>
            @if (tree.arrow && level() === 1 && category.subcategories) {
              <app-icon name="chevron-down" />
            }
          </button>
          @if (tree.flyOut && level() === 2) {
            <ul class="plain-list fly-out">
              <li><button type="button" class="plain-button" (click)="filter.pick(row.path)">Black</button></li>
              <li>
                <button type="button" class="plain-button" (click)="filter.pick(row.path)">Red</button>
                <ul class="plain-list fly-out">
                  <li><button type="button" class="plain-button" (click)="filter.pick(row.path)">10</button></li>
                  <li><button type="button" class="plain-button" (click)="filter.pick(row.path)">12</button></li>
                </ul>
              </li>
            </ul>
          }
          @if (below(category); as subcategories) {
            <app-category-rows class="below" [categories]="subcategories" [level]="level() + 1" [path]="row.path" />
          }
        </li>
      }
    </ul>
  `,
  styles: `
    li {
      position: relative;
    }
    button {
      display: flex;
      align-items: center;
      gap: 0.625rem;
      width: 100%;
      min-height: 2.25rem;
      padding: 0.25rem 0.5rem;
      border-radius: var(--bs-border-radius-sm);
    }
    button:hover {
      background: var(--shop-surface);
      color: var(--shop-accent-text);
    }
    button[aria-current] {
      background: var(--shop-accent-soft);
      color: var(--shop-accent-text);
      font-weight: 600;
    }
    .top {
      font-weight: 500;
    }
    .capitals {
      font-size: 0.875rem;
      text-transform: uppercase;
    }
    app-picture {
      flex: none;
      width: 55px;
      border-radius: var(--bs-border-radius-sm);
    }
    app-icon {
      margin-left: auto;
      color: var(--shop-muted);
    }
    .below {
      display: block;
      margin-left: 0.75rem;
      padding-left: 0.5rem;
      border-left: 1px solid var(--shop-line);
    }
    .fly-out {
      position: absolute;
      z-index: 2;
      top: 0;
      left: calc(100% - 1rem);
      min-width: 6rem;
      padding: 0.25rem;
      border-radius: var(--bs-border-radius);
      background: #fff;
      box-shadow: var(--shop-shadow);
      visibility: hidden;
    }
    :host(:not(.shut)) li:is(:hover, :focus-within) > .fly-out {
      visibility: visible;
    }
    @media (max-width: 600px), (pointer: coarse) {
      button {
        min-height: 2.75rem;
      }
    }
    @media (max-width: 600px) {
      .fly-out {
        position: static;
        margin-left: 0.75rem;
        box-shadow: none;
      }
      li:not(:hover, :focus-within) > .fly-out {
        display: none;
      }
    }
  `,
})
export class CategoryRowsComponent {
  /**
   * Names have to differ within a level, as the rows are tracked by them.
   */
  readonly categories = input.required<readonly Category[]>();
  /**
   * Counts from 1 at the top, and each nesting adds 1. Pictures, arrows and capitals belong to
   * level 1, and ids are given down to the level in `tree.ids`.
   */
  readonly level = input(1);
  /**
   * The names above this level, outermost first, and empty at the top.
   */
  readonly path = input<readonly string[]>([]);
  /** A category of this level was picked. */
  readonly picked = output();

  /** Escape closes what the pointer has opened, until it leaves or the focus moves on. */
  protected readonly shut = signal(false);
  /**
   * Has to stand before `tree`, whose initial value is read from it.
   */
  protected readonly filter = inject(ProductFilter);
  /** Only shops with a tree draw rows. */
  protected readonly tree = this.filter.layout.tree as CategoryTree;

  /**
   * Adds the category's own name to the path of its parents: with the path ["Rings"], the category
   * "Gold" gets ["Rings", "Gold"]. A new array is made, so rows of the same level do not share
   * one.
   */
  protected readonly rows = computed(() =>
    this.categories().map((category) => ({ category, path: [...this.path(), category.name] })),
  );

  /**
   * Changes the wording on the screen alone; the path, the id and the check for the chosen row
   * keep the stored name. `brandRule` is applied last, to stored and title-cased names alike.
   */
  protected shown(name: string): string {
    return brandRule(this.tree.asStored ? name : titleCase(name));
  }

  /**
   * Ends the recursion. With `tree.levels` at 2, level 1 may have rows below it, while level 2
   * gets `undefined` whatever its category holds.
   */
  protected below(category: Category): readonly Category[] | undefined {
    if (this.level() >= this.tree.levels) return undefined;
    // With `allOpen` the record's own subcategories are shown, and a missing list counts as empty.
    // Otherwise the filter decides by category and level.
    const subcategories = this.tree.allOpen
      ? (category.subcategories ?? [])
      : this.filter.openBelow(category, this.level());
    return subcategories.length ? subcategories : undefined;
  }
}
