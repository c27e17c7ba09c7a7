/*
 * Flattens the cart into rows: the outer loop goes through the lines, the inner one through the
 * sub-items of each. A line with three sub-items gives three rows that share its picture and
 * brand, and a line without any gives none. The rows hold no state; presses go to `LineOpener` and
 * `SubItemsService`, and the list follows the signal in `CartPage`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { subItemsOf } from '../../../../cart/sub-items/sub-items';
import { SubItemsService } from '../../../../cart/sub-items/sub-items.service';
import { plainText } from '../../../../core/records/spellings';
import { SubItemStepperComponent } from '../../../../showcase/sub-items/sub-item-stepper.component';
import { IconComponent } from '../../../../ui/icon.component';
import { LinePictureComponent } from '../../line-picture.component';
import { CartPage } from '../../state/cart-page';
import { LineOpener } from '../../state/line-opener';

/** One row for each size in the cart. Long names are not cut, because sizes differ only at the end of the name. */
@Component({
  selector: 'app-sub-item-rows',
  imports: [IconComponent, LinePictureComponent, SubItemStepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="plain-list unpriced">
      @for (line of page.lines(); track line.product_id) {
        @for (item of subItemsOf(line); track item.name) {
          <li data-row tabindex="-1">
            <button
              type="button"
              class="plain-button picture"
              tabindex="-1"
              aria-hidden="true"
              (click)="opener.navigateToSubDetails(line, item.name)"
            >
              <app-line-picture [line]="line" />
            </button>
            <div class="about">
              <button type="button" class="plain-button name" (click)="opener.navigateToSubDetails(line, item.name)">
                {{ item.name }}
              </button>
              @if (line.brand) {
                <p>{{ plainText(line.brand) }}</p>
              }
            </div>
            <app-sub-item-stepper [productId]="line.product_id" [item]="item" />
            <button
              type="button"
              class="round-button remove"
              [attr.aria-label]="'Remove ' + item.name"
              (click)="subItems.change(line, item.name, 'remove')"
            >
              <app-icon class="desktop-only" name="close" />
              <app-icon class="mobile-only" name="trash" />
            </button>
          </li>
        }
      }
    </ul>
  `,
  styleUrl: '../../cart-rows.scss',
})
export class SubItemRowsComponent {
  /**
   * Picture and name lead to the same page, so the picture's button is kept out of the tab order
   * and hidden from screen readers.
   */
  protected readonly opener = inject(LineOpener);
  protected readonly page = inject(CartPage);
  /**
   * A sub-item is addressed by its line and its name. The inner loop also tracks by name, so names
   * have to be unique within a line.
   */
  protected readonly subItems = inject(SubItemsService);
  protected readonly plainText = plainText;
  /**
   * This and `plainText` are fields because the template cannot call imported functions.
   */
  protected readonly subItemsOf = subItemsOf;
}
