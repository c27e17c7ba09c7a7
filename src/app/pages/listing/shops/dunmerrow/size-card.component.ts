/*
 * Leads the customer from size to pack to cart. The two menus report an index to the choice
 * service, and the computed values below derive everything else from the product record: the menu
 * entries, the variant on show and the one on sale. Until a size is chosen, the card shows a
 * disabled button or the sold-out note; after that, a purchase control for the chosen pack.
 * Nothing of the choice is stored in this component.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenVariant } from '../../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../../core/records/records';
import { OptionMenuComponent } from '../../../../showcase/choice/option-menu.component';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListCart } from '../../list-cart';
import { ListChoice } from '../../list-choice';
import { ListingPage } from '../../listing-page';
import { SizesInCartComponent } from './sizes-in-cart.component';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** Goods from stock: the customer chooses a size, then one of its packs, and that is what the cart gets. */
@Component({
  selector: 'app-size-card',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPurchaseComponent,
    LivePriceDirective,
    OptionMenuComponent,
    PriceRowComponent,
    SizesInCartComponent,
    SoldOutComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let option = chosen().option;
    <article appLivePrice class="card">
      <app-card-picture broken="assets/images/gorvella/NoImage.png" [product]="product()" [variant]="shown()" />
      <app-card-name [product]="product()" [opens]="true" (pressed)="page.productDetails(product().id)" />
      @if (sizes().length) {
        <div class="card-body">
          <div class="above">
            @let raw = shown()?.pricing?.raw;
            <app-price-row [class.tentative]="!option" [price]="raw?.price" [struck]="raw?.full_price" />
            <small aria-hidden="true" [class.done]="option">Select Size</small>
          </div>
          <div class="menus">
            <app-option-menu
              label="Select Size"
              prompt="Size"
              [showsLabel]="false"
              [entries]="sizes()"
              [chosen]="product().current_index ?? -1"
              (picked)="choice.selectOption(product(), $event)"
            />
            @if (types().length) {
              <app-option-menu
                label="Type"
                [showsLabel]="false"
                [entries]="types()"
                [chosen]="product().child_index ?? 0"
                (picked)="choice.selectColour(product(), $event)"
              />
            }
          </div>
          <div class="purchase">
            <app-sizes-in-cart [product]="product()" />
            @if (!option && cart.isSoldOut(product())) {
              <app-sold-out />
            } @else if (!option) {
              <button type="button" class="btn btn-primary" disabled>
                Add to Cart<span class="visually-hidden">: {{ product().name }}</span>
              </button>
            }
            <!-- one for each pack: a quantity that is still being typed must not pass to the next -->
            @for (child of sold(); track child.id) {
              <app-card-purchase
                [product]="product()"
                [variant]="child"
                [typed]="true"
                [addable]="chosen().marked.length > 0"
              />
            }
          </div>
        </div>
      }
    </article>
  `,
  styleUrl: './dunmerrow-card.scss',
  styles: `
    small {
      display: block;
      margin-bottom: -0.25rem;
      color: var(--shop-muted);
    }
    .done {
      visibility: hidden;
    }
    .menus {
      display: flex;
      flex-wrap: wrap;
      gap: 0.5rem;
    }
    .menus > app-option-menu {
      flex: 1 1 auto;
      width: auto;
    }
    .purchase {
      display: flex;
      flex-wrap: wrap;
      gap: 0.25rem;
    }
    .purchase > :not(app-sizes-in-cart) {
      flex: 1 1 8rem;
    }
    @media (max-width: 768px) {
      .above {
        display: grid;
        align-items: end;
      }
      .above > * {
        grid-area: 1 / 1;
      }
      .tentative {
        visibility: hidden;
      }
    }
  `,
})
export class SizeCardComponent {
  /**
   * Carries the choice as well as the goods: the template reads current_index and child_index from
   * it. Without an index the size menu gets -1, so no entry is chosen, while the pack menu gets 0,
   * its first entry.
   */
  readonly product = input.required<ProductRecord>();

  protected readonly cart = inject(ListCart);
  /**
   * Both menus write through this service, and the card follows only when the product input or a
   * signal read through it changes.
   */
  protected readonly choice = inject(ListChoice);
  protected readonly page = inject(ListingPage);

  /**
   * The one place where the choice is worked out; types, sold and shown build on it, so they
   * cannot disagree about the size. Its marked list also decides whether the purchase control may
   * add.
   */
  protected readonly chosen = computed(() => chosenVariant(this.product()));
  /**
   * Keeps the order and length of option_values, because the menu works with positions: filtering
   * here would make a picked index point at another size. An empty list hides the whole card body.
   */
  protected readonly sizes = computed(() => this.product().variant?.option_values?.map(({ option }) => option) ?? []);
  /**
   * The packs of the chosen size only. Before a size is chosen the list is empty, and the second
   * menu is left out.
   */
  protected readonly types = computed(() => this.chosen().option?.child?.map(({ type }) => type) ?? []);
  /**
   * A list of one or none, made for the loop in the template. With a child it is [child]; without
   * one, [[]] flattens to [].
   */
  protected readonly sold = computed(() => [this.chosen().child ?? []].flat());
  /** Until a size is chosen the first one stands for the product. */
  protected readonly shown = computed(() => {
    const { option, child } = this.chosen();
    // Once a size is chosen its own child counts, even when that is undefined, so the first size's
    // price never stands in for it. With three sizes and none chosen, the result is the first pack
    // of the first size, and the template marks that price as tentative.
    return option ? child : this.product().variant?.option_values?.[0]?.child?.[0];
  });
}
