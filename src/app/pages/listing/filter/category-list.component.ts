/*
 * Shows the filter's categories in one `dialog` element that serves two layouts. On a wide window
 * it is a group within the page; on a narrow one it is a layer that a button opens through `open`.
 * In the layer, the round button clears the filter and closes, while "Back" merely closes, and a
 * pick reported by the rows closes it too. With no categories neither the button nor the dialog is
 * drawn, though the host keeps its height.
 */
import { ChangeDetectionStrategy, Component, inject, linkedSignal } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { ModalDirective } from '../../../ui/dialog/modal.directive';
import { IconComponent } from '../../../ui/icon.component';
import { windowUpTo } from '../../../ui/window-width';
import { CategoryRowsComponent } from './category-rows.component';
import { ProductFilter } from './product-filter';

/** The plain list of categories of the directories, and Tovrin's courses. A small screen opens it over the page. */
@Component({
  selector: 'app-category-list',
  imports: [CategoryRowsComponent, IconComponent, ModalDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let categories = filter.facets().category;
    @if (categories?.length) {
      @if (narrow()) {
        <button type="button" class="btn btn-outline-secondary" [attr.aria-expanded]="open()" (click)="open.set(true)">
          Categories <app-icon name="chevron-down" />
        </button>
      }
      <dialog
        [class.layer]="narrow()"
        [(appModal)]="open"
        [attr.role]="narrow() ? null : 'group'"
        aria-label="Categories"
      >
        @if (narrow()) {
          <div class="row-of-two back">
            <button
              type="button"
              class="round-button"
              aria-label="Back to all categories"
              (click)="filter.clearAll(); open.set(false)"
            >
              <app-icon name="chevron-left" />
            </button>
            <button type="button" class="plain-button" (click)="open.set(false)">Back</button>
          </div>
        }
        @if (courses) {
          <h2><app-icon name="diamond" /> COURSES</h2>
        } @else if (!narrow()) {
          <div class="row-of-two">
            <h2>Categories</h2>
            <button type="button" class="round-button" aria-label="Reset categories" (click)="filter.clearAll()">
              <app-icon name="reset" />
            </button>
          </div>
        }
        <app-category-rows [categories]="categories ?? []" (picked)="open.set(false)" />
      </dialog>
    }
  `,
  styleUrl: './layer.scss',
  styles: `
    :host {
      display: block;
      /* the button comes with the first reply and must not push the cards away */
      min-height: 2.875rem;
    }
    .btn {
      width: 100%;
      height: 2.875rem;
    }
    h2 {
      margin: 0;
      padding: 0.75rem 0.5rem;
      font-size: 1.125rem;
    }
    .row-of-two {
      display: flex;
      align-items: center;
      justify-content: space-between;
      border-top: 1px solid var(--shop-line);
    }
    .back {
      margin-bottom: 0.5rem;
      border-top: 0;
      border-bottom: 1px solid var(--shop-line);
    }
    .back .plain-button {
      flex: 1;
      min-height: 3rem;
      font-weight: 600;
    }
  `,
})
export class CategoryListComponent {
  protected readonly filter = inject(ProductFilter);
  /**
   * Stands before `narrow`, which reads it while the fields are set up. It also swaps the heading,
   * and with it the reset button of the wide layout.
   */
  protected readonly courses = inject(Store).is('Tovrin');
  /**
   * The limit is 600 for Tovrin and 640 elsewhere, so a window 620 wide has the layer in other
   * shops but not there.
   */
  protected readonly narrow = windowUpTo(this.courses ? 600 : 640);
  /**
   * Falls back to closed whenever `narrow` changes. A layer left open while the window is widened
   * is therefore not still open when it becomes narrow again.
   */
  protected readonly open = linkedSignal({ source: this.narrow, computation: () => false });
}
