import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { Subscription, skip } from 'rxjs';
import { CategoryLoader } from '../../../catalogue/category-loader';
import { NewNavbarService } from '../../../core/messages/event-buses';
import { Latest } from '../../../core/requests/latest';
import { CategoryRecord } from '../../../core/records/records';

/** The category tree that all panels of a header share. The first panel loads it, and "categoryData" on the bus loads it again. */
@Injectable({ providedIn: 'root' })
export class PanelCategories {
  private readonly loader = inject(CategoryLoader);
  private readonly newest = new Latest();
  private readonly notices = inject(NewNavbarService);
  private panels = 0;
  private following?: Subscription;

  readonly all = signal<readonly CategoryRecord[] | undefined>(undefined);
  readonly failed = signal(false);

  /** Until the panel is destroyed. */
  follow(panel: DestroyRef): void {
    if (this.panels++ === 0) {
      void this.getAllCategories();
      // the bus replays its last notice, and that load has just been made
      this.following = this.notices.currentData.pipe(skip(1)).subscribe((notice) => {
        if (notice && notice.name === 'categoryData') void this.getAllCategories();
      });
    }
    panel.onDestroy(() => {
      if (--this.panels === 0) this.following?.unsubscribe();
    });
  }

  /** After a failure the categories that are shown stay. */
  async getAllCategories(): Promise<void> {
    try {
      const categories = await this.newest.of(this.loader.load());
      if (categories) this.all.set(categories);
      this.failed.set(false);
    } catch {
      this.failed.set(!this.all());
    }
  }

  /** What stands below the top category of this name, whatever the case of its letters. */
  below(name: string): readonly CategoryRecord[] {
    return (
      this.all()
        ?.filter((category) => category.name.toLowerCase() === name.toLowerCase())
        .at(-1)?.subcategories ?? []
    );
  }
}
