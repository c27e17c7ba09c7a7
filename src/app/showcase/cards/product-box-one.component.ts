/*
 * Turns one product record and the shop's store into the texts, picture and buttons that the
 * card's template shows. The derived values are computed signals, so a new product or a changed
 * name recalculates what depends on it, and there is no state to keep in step by hand.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { isPrice } from '../../core/shop/price';
import { ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { brandRule, titleCase } from '../../catalogue/words/title-case';
import { PictureComponent } from '../../ui/picture.component';
import { cardButtons } from '../card-buttons';
import { CartControlComponent } from '../cart-control.component';
import { GoodsPriceComponent } from './goods-price.component';
import { ProductLinkDirective } from './product-link.directive';

/** The product card of the home pages, in the form of the shop. */
@Component({
  selector: 'app-product-box-one',
  imports: [CartControlComponent, GoodsPriceComponent, PictureComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './product-box-one.component.html',
  styleUrl: './product-box-one.component.scss',
})
export class ProductBoxOneComponent {
  readonly product = input.required<ProductRecord>();

  protected readonly store = inject(Store);
  /**
   * Undefined when the product has no assets or an empty list; later assets are not looked at.
   */
  protected readonly picture = computed(() => this.product().assets?.[0]?.image_source);
  protected readonly storedName = computed(() => this.product().name ?? '');
  protected readonly name = computed(() => brandRule(titleCase(this.storedName())));
  /**
   * Cut before the title case is applied, so the limit counts stored characters and can fall
   * inside a word: "bagasse plate with four compartments, ten inches" ends as "Bagasse Plate With
   * Four Compartments, Te".
   */
  protected readonly shortName = computed(() => titleCase(this.storedName().slice(0, 40)));
  protected readonly buttons = computed(() => cardButtons(this.store.title, this.product().type));

  /** Kestrune tells the brand of a product that has no price. */
  protected readonly brandInstead = computed(() =>
    this.store.is('Kestrune') && !isPrice(this.product().pricing?.raw?.price) ? this.product().brand?.name : undefined,
  );
}
