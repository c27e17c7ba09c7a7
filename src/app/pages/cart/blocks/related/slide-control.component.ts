import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenGoods } from '../../../../cart/card-choice';
import { goesIntoCart } from '../../../../cart/goes-into-cart';
import { Store } from '../../../../core/shop/store';
import { CartControlComponent } from '../../../../showcase/cart-control.component';
import { RelatedProductSlide } from './related-product-slide';
import { RelatedProducts } from './related-products';

/** The add button of a card, then its steppers. What cannot go into the cart leads to its page. */
@Component({
  selector: 'app-slide-control',
  imports: [CartControlComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (!sold()) {
      <button type="button" class="btn btn-outline-primary" (click)="related.open(slide())">VIEW DETAILS</button>
    }
    <app-cart-control [product]="slide()" [variable]="sells()" [rule]="related.rule()">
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
  `,
})
export class SlideControlComponent {
  readonly slide = input.required<RelatedProductSlide>();
  readonly sells = input<'itself' | 'option'>('itself');

  protected readonly related = inject(RelatedProducts);
  private readonly store = inject(Store);

  protected readonly sold = computed(() => {
    const goods = this.sells() === 'option' ? chosenGoods(this.slide()) : this.slide();
    return !!goods && goesIntoCart(goods, this.store);
  });
}
