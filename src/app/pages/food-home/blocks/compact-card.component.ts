/*
 * Draws a small product card with the cart control projected into it by the parent. The one
 * product record feeds the picture, the link, the name and the price. The control's place keeps a
 * minimum height, so the card does not jump when the projected content is empty or changes.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { GoodsPriceComponent } from '../../../showcase/cards/goods-price.component';
import { ProductLinkDirective } from '../../../showcase/cards/product-link.directive';
import { ProductPictureComponent } from '../../../showcase/cards/product-picture.component';

/** Picture, name and price. Its content is the cart control. */
@Component({
  selector: 'app-compact-card',
  imports: [GoodsPriceComponent, ProductLinkDirective, ProductPictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-product-picture [product]="product()" />
    <div class="card-body">
      <h3 class="card-name">
        <a [appProductLink]="product().id">{{ product().name }}</a>
      </h3>
      <p class="price"><app-goods-price gap=" " [goods]="product()" /></p>
      <div class="control"><ng-content /></div>
    </div>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      --picture-height: 16rem;
    }
    .control {
      min-height: 2.875rem;
    }
  `,
})
export class CompactCardComponent {
  /**
   * Required, since the template reads its id and name without a check.
   */
  readonly product = input.required<ProductRecord>();
}
