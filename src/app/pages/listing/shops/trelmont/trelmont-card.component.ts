/*
 * Shows a product with a drop-down for each of its size menus, what the cart holds of it and the
 * control that changes the cart. Everything shown is computed from the product record and the cart
 * service; the card stores no choice of its own. A picked value goes through SizeChoice to
 * ListChoice under the product's id. Pressing the picture or the name hands over the chosen sizes
 * and opens the product's page. A product without unit words shows only its brand and picture.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenSizes, sizeMenus, unitWords } from '../../../../cart/sub-items/sub-items';
import { SubItemsService } from '../../../../cart/sub-items/sub-items.service';
import { titleCase } from '../../../../catalogue/words/title-case';
import { ProductRecord } from '../../../../core/records/records';
import { SubItemControlComponent } from '../../../../showcase/sub-items/sub-item-control.component';
import { IconComponent } from '../../../../ui/icon.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { DropDownComponent } from './drop-down.component';
import { SizeChoice } from './size-choice';

/** The products whose `size` menu opens further left, and by how many pixels. */
const menuShifts: Partial<Record<number, number>> = { 427: 131, 428: 131, 429: 68 };

/** Goods by size and without prices: the cart is an enquiry. */
@Component({
  selector: 'app-trelmont-card',
  imports: [CardNameComponent, CardPictureComponent, DropDownComponent, IconComponent, SubItemControlComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card">
      <button type="button" class="plain-button" (click)="choice.productSubDetails(product())">
        <span class="brand">{{ product().brand?.name || '-' }}</span>
        <app-card-picture
          opens="nothing"
          missing="assets/images/product-noimage.jpeg"
          broken="assets/images/product-noimage.jpeg"
          [product]="product()"
        />
      </button>
      @if (words().length) {
        <div class="card-body">
          <app-card-name
            [product]="product()"
            [text]="titleCase(subname())"
            [whole]="subname()"
            [opens]="true"
            (pressed)="choice.productSubDetails(product())"
          />
          <div class="order">
            <div class="menus">
              @for (menu of menus(); track menu.list + menu.place) {
                <app-drop-down
                  [label]="menu.label"
                  [of]="product().name"
                  [choices]="menu.choices"
                  [chosen]="sizes()[menu.place]"
                  [prompt]="'Select ' + words()[1]"
                  [shift]="menu.list === 'size' ? shift() : 0"
                  (picked)="choice.select(product(), menu, $event)"
                />
              }
            </div>
            <div class="summary">
              <app-icon name="cart" />
              <ul class="plain-list" aria-label="In the cart">
                @for (item of inCart(); track item.name) {
                  <li>
                    {{ item.name }} <b>x{{ item.count }}</b>
                  </li>
                }
                @if (!chosenIsInCart()) {
                  <li class="text-body-secondary">Select Size</li>
                }
              </ul>
            </div>
            @if (menus().length) {
              <app-sub-item-control [product]="product()" />
            }
          </div>
        </div>
      }
    </article>
  `,
  styles: `
    :host {
      --name-lines: none;
      display: block;
      height: 100%;
    }
    .brand {
      display: block;
      padding: 0.5rem 0.75rem;
      color: var(--shop-muted);
      font-size: 0.8125rem;
      font-weight: 600;
      letter-spacing: 0.03em;
    }
    .card-body {
      padding-bottom: 0.5rem;
    }
    .order {
      display: grid;
      gap: 0.625rem;
    }
    .menus {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(7.5rem, 1fr));
      gap: 0.5rem;
    }
    .summary {
      display: flex;
      gap: 0.5rem;
      font-size: 0.8125rem;
      overflow-wrap: anywhere;
    }
    .summary app-icon {
      flex: none;
      font-size: 1rem;
    }
    li + li {
      margin-top: 0.25rem;
    }
    app-sub-item-control {
      font-size: 0.875rem;
    }
  `,
})
export class TrelmontCardComponent {
  /**
   * The single source for the computed values below; they are worked out again when the list
   * passes a new record.
   */
  readonly product = input.required<ProductRecord>();

  /**
   * SizeChoice is not provided in root: the card works only below a component that provides it, as
   * TrelmontGridComponent does. That one instance serves all cards of the grid, and select keeps
   * them apart by product id.
   */
  protected readonly choice = inject(SizeChoice);
  private readonly subItems = inject(SubItemsService);
  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly titleCase = titleCase;

  /**
   * Uses || so that an empty subname falls back to the name as well as a missing one.
   */
  protected readonly subname = computed(() => this.product().subname || this.product().name);
  /**
   * Decides whether the card has a body at all. The second word completes the prompt of a menu
   * that has no choices.
   */
  protected readonly words = computed(() => unitWords(this.product()));
  /**
   * Without menus the control for the cart is left out too, while the summary stays.
   */
  protected readonly menus = computed(() => sizeMenus(this.product()));
  /**
   * Looked up by menu.place, so each drop-down gets the value chosen for its own position.
   */
  protected readonly sizes = computed(() => chosenSizes(this.product()));
  /**
   * Product 427 gives 131, and an id outside the table gives 0. The template applies it only to
   * the menu whose list is 'size'; the others stay at 0.
   */
  protected readonly shift = computed(() => menuShifts[this.product().id] ?? 0);
  protected readonly inCart = computed(() => this.subItems.inCart(this.product().id));
  /**
   * An exact comparison with the full subname, before titleCase is applied for display. With
   * nothing in the cart it is false, so the list shows its "Select Size" line.
   */
  protected readonly chosenIsInCart = computed(() => this.inCart().some(({ name }) => name === this.subname()));
}
