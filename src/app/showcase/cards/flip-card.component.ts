/*
 * Renders a product card with two faces from a single product record: picture, name and category
 * in front, and name, description, price and the projected cart control behind. The `linked` input
 * decides whether picture and name lead to the product's page. Text that stands on both faces is
 * exposed once where possible: a linked card takes the front name out of the tab order and leaves
 * the back one in it, while an unlinked card hides the back name from screen readers.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { descriptionText } from '../../catalogue/words/description-text';
import { ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';
import { GoodsPriceComponent } from './goods-price.component';
import { ProductLinkDirective } from './product-link.directive';
import { ProductPictureComponent } from './product-picture.component';

/** Shows the product, and turns to its price under the pointer or the keyboard. Its content is the cart control. */
@Component({
  selector: 'app-flip-card',
  imports: [GoodsPriceComponent, PictureComponent, ProductLinkDirective, ProductPictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let product = this.product();
    @let category = product.parentcategories?.[0]?.name;
    <div class="card front">
      @if (linked()) {
        <app-product-picture [product]="product" />
      } @else {
        <app-picture
          alt=""
          [eager]="eager()"
          [src]="product.assets?.[0]?.image_source || store.picture('assets/images/No_Image_old.png')"
          [placeholder]="store.picture('assets/images/vendor/No_Image_old.png')"
        />
      }
      <div class="card-body">
        <h3 class="card-name">
          @if (linked()) {
            <a tabindex="-1" [appProductLink]="product.id">{{ product.name }}</a>
          } @else {
            {{ product.name }}
          }
        </h3>
        <p class="aside">{{ category }}&nbsp;</p>
      </div>
    </div>
    <div class="card back">
      <div class="card-body">
        @if (linked()) {
          <!-- the front has turned away before a pointer can press it -->
          <p class="card-name repeated">
            <a [appProductLink]="product.id">{{ product.name }}</a>
          </p>
        } @else {
          <p class="card-name repeated" aria-hidden="true">{{ product.name }}</p>
        }
        <p class="about">{{ description() }}</p>
        <p class="aside repeated" aria-hidden="true">{{ category }}</p>
        <div class="offer">
          <p class="price"><app-goods-price gap=" " [goods]="product" /></p>
          <p class="points">5 Points</p>
        </div>
        <ng-content />
      </div>
    </div>
  `,
  styleUrl: './flip-card.component.scss',
})
export class FlipCardComponent {
  /**
   * May lack pictures and categories. An unlinked card then falls back to a stock picture, and the
   * front's category line keeps its height through the non-breaking space that follows the name.
   */
  readonly product = input.required<ProductRecord>();
  /** Picture and name lead to the product's page. */
  readonly linked = input(false, { transform: booleanAttribute });

  /** For a card in the first screen. */
  readonly eager = input(false);

  /**
   * Protected rather than private, because the template asks it for the fallback pictures.
   */
  protected readonly store = inject(Store);
  /**
   * Computed, so the text is worked out again when another product comes in, not at each check of
   * the template.
   */
  protected readonly description = computed(() => descriptionText(this.product()));
}
