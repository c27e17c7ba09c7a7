/*
 * Loads the categories once on creation and derives the tiles from them, either as the whole tree
 * or as its top level only. The tiles are computed, so a successful retry replaces them without
 * further steps.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { CategoryLoader } from '../../catalogue/category-loader';
import { openPage } from '../../core/navigation/open-page';
import { CategoryRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';

const pagesize = 80;
const deepestLevel = 5;

/** Parents before their children. */
function flattened(categories: readonly CategoryRecord[] = [], level = 1): CategoryRecord[] {
  // Levels count from 1, so children of a fifth-level category, at level 6, are left out. A
  // category without `subcategories` adds only itself.
  return level > deepestLevel ? [] : categories.flatMap((one) => [one, ...flattened(one.subcategories, level + 1)]);
}

@Injectable()
export class CategoryTilesPage {
  private readonly categories = inject(CategoryLoader);
  private readonly store = inject(Store);
  private readonly allCategories = signal<readonly CategoryRecord[]>([]);

  readonly failed = signal(false);
  /** Trelmont shows its whole tree in its own pictures; the others their top level, all in one picture. */
  readonly wholeTree = this.store.is('Trelmont');
  /**
   * `wholeTree` has to be initialised above this field, which reads it at once.
   */
  readonly banner = this.store.picture(
    this.wholeTree ? 'assets/images/trelmont/trelmont-003.jpg' : 'assets/images/n2.png',
  );
  readonly tiles = computed(() =>
    this.wholeTree
      ? flattened(this.allCategories())
      : this.allCategories().map(({ name }) => ({ name, image: this.store.picture('assets/images/repair.jpg') })),
  );

  constructor() {
    void this.getAllCategories();
    openPage({ scrollToTop: true });
  }

  async getAllCategories(): Promise<void> {
    const extras = { pagination: true, paginationDetails: { limit: 1, pagesize } };
    // Clears the failure of an earlier attempt while the retry is running.
    this.failed.set(false);
    await this.categories.load({ extras, accept: 'confirmed' }).then(
      (categories) => this.allCategories.set(categories),
      () => this.failed.set(true),
    );
  }
}
