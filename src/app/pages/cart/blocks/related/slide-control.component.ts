/*
 * Decides what a customer can do with a related product from inside its card. Three derived values
 * steer the template: `unsold` gives a link to the product's page, a false `sold` gives a button
 * there, and `marked` moves the cart control onto the picture. The cart control itself is present
 * in every case and is merely told, through `addsNew`, whether a new line may be started. The
 * cards set `sells` and `pictured` to fit their design.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { chosenGoods } from '../../../../cart/variants/card-choice';
import { goesIntoCart, isOnEnquiry, isSoldOut } from '../../../../cart/goes-into-cart';
import { relatedQuantities } from '../../../../cart/quantities/cart-page-quantities';
import { isVariable } from '../../../../cart/variants/variant-choice';
import { AppService } from '../../../../core/requests/app.service';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { CartControlComponent } from '../../../../showcase/cart-control.component';
import { LineOpener } from '../../state/line-opener';
import { RelatedProductSlide } from '../../state/related-product-slide';

/** The add button of a card, or its stepper. A product that cannot be added here gets a button to its page. */
@Component({
  selector: 'app-slide-control',
  imports: [CartControlComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (unsold()) {
      <a class="btn btn-outline-primary" [appProductLink]="slide().id"
        >VIEW DETAILS<span class="visually-hidden">: {{ slide().name }}</span></a
      >
    } @else if (!sold()) {
      <button type="button" class="btn btn-outline-primary" (click)="opener.navigateToDetails(slide().id)">
        VIEW DETAILS<span class="visually-hidden">: {{ slide().name }}</span>
      </button>
    }
    <app-cart-control
      [class.on-picture]="marked() && pictured()"
      [class.on-front]="marked() && !pictured()"
      [product]="slide()"
      [variable]="sells()"
      [rule]="rule"
      [addsNew]="!unsold()"
    >
      <ng-content>ADD TO CART</ng-content>
    </app-cart-control>
  `,
  styles: `
    :host {
      display: grid;
    }
    .btn {
      min-height: 2.75rem;
    }
    @mixin on-picture {
      position: absolute;
      top: 0.5rem;
      right: 0.5rem;
      justify-content: center;
      height: 2rem;
      padding-inline: 0.625rem;
      border-radius: 1rem;
      background: #fff;
    }
    .on-picture {
      @include on-picture;
    }
    // a flip card's back hangs below its picture there
    @media not all and (hover: hover) {
      .on-front {
        @include on-picture;
      }
    }
  `,
})
export class SlideControlComponent {
  readonly slide = input.required<RelatedProductSlide>();
  /**
   * With "page" the product itself is judged, and a variable one is left to the cart control. With
   * "option" the option chosen on the card is judged, so the result can change with each choice.
   */
  readonly sells = input<'page' | 'option'>('page');
  /**
   * The control is on the same side of the card as the picture. There "Out of Stock" takes no room: below the button it
   * made the row taller.
   */
  readonly pictured = input(false, { transform: booleanAttribute });

  private readonly app = inject(AppService);
  protected readonly opener = inject(LineOpener);
  private readonly store = inject(Store);
  protected readonly rule = relatedQuantities(this.store.title);

  /** The product's own page does not sell it either. */
  protected readonly unsold = computed(() =>
    [isSoldOut, isOnEnquiry].some((applies) => applies(this.slide(), this.store)),
  );
  /**
   * True for a sold-out product that has no line in the cart. One that is already in the cart
   * keeps its control in the normal place. The ids are compared strictly, so a line for a
   * variation with an id of its own does not count as this product.
   */
  protected readonly marked = computed(() => {
    const isInCart = this.app.cartProducts.results().some(({ product_id }) => product_id === this.slide().id);
    return isSoldOut(this.slide(), this.store) && !isInCart;
  });
  protected readonly sold = computed(() => {
    // `app-cart-control` leads to the options by itself
    if (this.sells() === 'page' && isVariable(this.slide())) return true;
    // With "option", nothing may be chosen yet. The result is then false, not an error, and the
    // customer gets the "VIEW DETAILS" button until goods that can go into the cart are chosen.
    const goods = this.sells() === 'option' ? chosenGoods(this.slide()) : this.slide();
    return !!goods && goesIntoCart(goods, this.store);
  });
}
