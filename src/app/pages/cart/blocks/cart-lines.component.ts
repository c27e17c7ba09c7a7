/*
 * Draws the cart's lines as rows and passes what the customer does in them to two collaborators:
 * `CartPage` changes or removes a line, `LineOpener` leads to its product or pictures. Rows are
 * tracked by `product_id`, so that id has to be unique among the lines for a row to keep its
 * elements and focus. Shop settings, read once at creation, decide which figures and controls a
 * row has.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CartItem } from '../../../core/records/records';
import { MoneyPipe } from '../../../core/shop/money';
import { struckPrice } from '../../../core/shop/price';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { StepperComponent } from '../../../ui/stepper.component';
import { cartLayoutOf } from '../cart-layout';
import { LinePictureComponent } from '../line-picture.component';
import { CartPage } from '../state/cart-page';
import { LineOpener } from '../state/line-opener';

/** One row for each line of the cart. Long names wrap and are never cut, because sizes differ only at their end. */
@Component({
  selector: 'app-cart-lines',
  imports: [IconComponent, LinePictureComponent, MoneyPipe, StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="plain-list" [class.unpriced]="!priced">
      @for (line of page.lines(); track line.product_id) {
        @let name = line.product_name || 'Product';
        @let amount = page.amountOf(line);
        <li data-row tabindex="-1" [class.bare]="layout.bareWithoutPicture && line.image_source === ''">
          <button
            type="button"
            class="plain-button picture"
            tabindex="-1"
            aria-hidden="true"
            (click)="opener.openLine(line)"
          >
            <app-line-picture [line]="line" />
          </button>
          <div class="about">
            <button type="button" class="plain-button name" [title]="name" (click)="opener.openLine(line)">
              {{ name }}
            </button>
            @if (layout.unitPrices) {
              <p>
                @let unitPrice = amount / (+line.quantity || 1);
                @if (struckPrice(unitPrice, line.product?.pricing?.raw?.msrp); as msrp) {
                  <s><span class="visually-hidden">List price </span>{{ msrp | money }}</s>
                }
                <span>{{ unitPrice | money: 'grouped' }}/quantity</span>
              </p>
            }
          </div>
          <div class="figures">
            <app-stepper
              [value]="line.quantity"
              [label]="name"
              [typed]="layout.quantity === 'typed'"
              (minus)="step(line, 'down')"
              (plus)="step(line, 'up')"
              (typing)="page.changeQuantity(line, { typing: $event })"
              (settled)="page.changeQuantity(line, { settled: $event })"
            />
            @if (priced) {
              <p class="amount">{{ amount | money: 'grouped' }}</p>
            }
          </div>
          <button
            type="button"
            class="round-button remove"
            [attr.aria-label]="'Remove ' + name"
            (click)="page.removeItem(line)"
          >
            <app-icon class="desktop-only" name="close" />
            <app-icon class="mobile-only" name="trash" />
          </button>
        </li>
      }
    </ul>
  `,
  styleUrl: '../cart-rows.scss',
})
export class CartLinesComponent {
  /**
   * Picture and name both open the line. The picture's button is hidden from screen readers and
   * left out of the tab order, so the keyboard does not meet the same action twice in a row.
   */
  protected readonly opener = inject(LineOpener);
  protected readonly page = inject(CartPage);
  private readonly store = inject(Store);

  protected readonly layout = cartLayoutOf(this.store.title);
  /**
   * Held as a field because a template can only call members of its class. The unit price passed
   * in is the line's amount divided by its quantity: 60 for 3 pieces gives 20. A quantity of 0 or
   * one that is not a number divides by 1 instead.
   */
  protected readonly struckPrice = struckPrice;
  protected readonly priced = !this.store.has('enquiryCart');

  /**
   * Handles plus and minus only. Where the layout says "pictures", both open the pictures and the
   * direction is dropped, so the quantity stays as it is at this point. Typed and settled values
   * bypass this method and go straight to `changeQuantity`.
   */
  protected step(line: CartItem, way: 'up' | 'down'): void {
    void (this.layout.quantity === 'pictures' ? this.opener.openPictures(line) : this.page.changeQuantity(line, way));
  }
}
