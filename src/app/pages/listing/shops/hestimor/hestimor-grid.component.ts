/*
 * Shows shirts three to a row, or one on a narrow window, and passes the size question to a single
 * dialog that all cards share. Variable products get links, a second picture that fades in on
 * hover, and a bag button or sold-out note. Simple ones show only picture and name, and a product
 * of another type leaves its cell empty. Clicking the button hands the product to the dialog,
 * which does the rest.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { goesIntoCart } from '../../../../cart/goes-into-cart';
import { ProductRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { ListCart } from '../../list-cart';
import { ListingPage } from '../../listing-page';
import { SizeDialogComponent } from './size-dialog.component';

/** Large pictures over the whole width, without filters or pages. The size is asked for on the way into the bag. */
@Component({
  selector: 'app-hestimor-grid',
  imports: [
    CardPictureComponent,
    GridHeadComponent,
    ListingShellComponent,
    PictureComponent,
    ProductLinkDirective,
    SizeDialogComponent,
    SoldOutComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [bare]="true">
      <app-grid-head heading="All Shirts" [crumbsFirst]="true" [clears]="false" [last]="page.category()" />
      <ng-template #cell let-product>
        @let variable = product.product_type === 'Variable';
        @if (variable || product.product_type === 'Simple') {
          <article>
            <div class="picture" [class.turns]="variable">
              <app-card-picture
                [product]="product"
                [opens]="variable ? 'product' : 'nothing'"
                [missing]="noImage"
                [broken]="noImage"
              />
              @if (variable && product.assets?.[1]?.image_source; as second) {
                <app-picture aria-hidden="true" [src]="second" [placeholder]="product.assets[0].image_source" />
              }
            </div>
            <h2 class="card-name">
              @if (variable) {
                <a [appProductLink]="product.id">{{ product.name }}</a>
              } @else {
                {{ product.name }}
              }
            </h2>
            @if (variable && sellsASize(product) && cart.isSoldOut(product)) {
              <app-sold-out />
            } @else if (variable && sellsASize(product)) {
              <button
                type="button"
                class="btn btn-outline-primary"
                aria-haspopup="dialog"
                (click)="sizes.show(product)"
              >
                ADD TO BAG<span class="visually-hidden">: {{ product.name }}</span>
              </button>
            }
          </article>
        }
      </ng-template>
    </app-listing-shell>
    <app-size-dialog #sizes />
  `,
  styles: `
    :host {
      grid-column: 1 / -1;
    }
    app-listing-shell {
      --cards: repeat(3, minmax(0, 1fr));
    }
    article {
      display: grid;
      gap: 0.5rem;
      max-width: 28rem;
      margin: 0 auto 1.5rem;
      text-align: center;
    }
    .picture {
      position: relative;
      margin-bottom: 0.375rem;
      overflow: hidden;
    }
    /* the frame would cut the button's own ring off */
    .picture:has(:focus-visible) {
      outline: 3px solid var(--shop-accent-text);
      outline-offset: 2px;
    }
    app-picture {
      position: absolute;
      inset: 0;
      display: none;
      opacity: 0;
      pointer-events: none;
    }
    @media (hover: hover) {
      .turns > * {
        display: block;
        transition:
          opacity 0.5s,
          scale 2s;
      }
      .turns:hover > * {
        opacity: 1;
        scale: 1.2;
      }
    }
    @media (max-width: 767.98px) {
      app-listing-shell {
        --cards: minmax(0, 1fr);
      }
    }
  `,
})
export class HestimorGridComponent {
  /**
   * Asked for the sold-out state only after sellsASize has said yes. A product without a sellable
   * size therefore gets neither the note nor the button.
   */
  protected readonly cart = inject(ListCart);
  /**
   * Supplies the category for the last crumb. The cards themselves do not call it: opening a
   * product goes through the picture and the product link.
   */
  protected readonly page = inject(ListingPage);
  /**
   * Serves both cases of the first picture, a product without one and one that fails to load. The
   * second picture has no need of it: it is drawn only when its source exists, with the first as
   * placeholder.
   */
  protected readonly noImage = 'assets/images/gorvella/NoImage.png';
  /**
   * Private, since only sellsASize uses it, to pass on to goesIntoCart.
   */
  private readonly store = inject(Store);

  /** Without a size that has a price, the pop-up would have nothing to put into the bag. */
  protected sellsASize({ variant }: ProductRecord): boolean {
    // Stops at the first size that passes: with three sizes of which the second passes, two are
    // tested. An empty list gives false, and the double negation turns the undefined of a product
    // without variants into false too. The template may ask twice for one card in a single pass,
    // so this must stay cheap and change nothing.
    return !!variant?.option_values?.some((size) => goesIntoCart(size, this.store));
  }
}
