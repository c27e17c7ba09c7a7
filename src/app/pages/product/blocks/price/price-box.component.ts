/*
 * Builds the head of the product page from the loaded details and the field settings in
 * ProductFacts. The first group's `showondetailpage` governs the whole box, and its first field's
 * `visibility` the head, so hiding the title also hides the prices, the rating and the minimum.
 * Lists of shops decide the rest: the picture, the capitals, the description and how the minimum
 * is told. The fixed choices are made once, while name and minimum follow the details.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MetaDataMapService } from '../../../../catalogue/metadata-map.service';
import { titleCase } from '../../../../catalogue/words/title-case';
import { text } from '../../../../core/records/shapes';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { Store } from '../../../../core/shop/store';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PictureComponent } from '../../../../ui/picture.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { PriceRowsComponent } from './price-rows.component';
import { RatingRowComponent } from './rating-row.component';

// prettier-ignore
const tellMinimum: ShopTitle[] = [
  'Quelmar', 'Umbrel', 'Moribel', 'Quirrel', 'Zorvik', 'Gremtoll', 'Brisolen', 'Pomberlin', 'Elstoven', 'Palvestro',
  'Trombey', 'Belquist',
];

/** A choice changes the price here and nowhere else. The other shops tell it once more beside the choice. */
// prettier-ignore
const tellChange: ShopTitle[] = [
  'Dunmerrow', 'Pelvandy', 'Salvinth', 'SorrelbyStore', 'Vospery', 'Wendalis', 'Yestrum',
];

/** Name, prices, rating and short description. A shop's own price rows go inside; what is marked `offers` follows the picture. */
@Component({
  selector: 'app-price-box',
  imports: [MarkupDirective, PictureComponent, PriceRowsComponent, RatingRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.groups[0].showondetailpage) {
      @if (titleField.visibility) {
        <div class="head">
          <h1
            [class.desktop-only]="namedInTitleRow()"
            [class.capitals]="store.is('Pelvandy', 'Wendalis', 'SorrelbyStore')"
          >
            {{ name() }}
          </h1>
          <div class="prices" [attr.aria-live]="tellsChange ? 'polite' : null">
            <app-price-rows />
            <ng-content />
          </div>
          <app-rating-row />
          @if (showsMinimum()) {
            <p class="minimum">Minimum Order Quantity : {{ minimum() }}</p>
          }
        </div>
      }
      @if (!store.is('Vospery', 'Yestrum', 'Dunmerrow', 'Marvolt Cosmetics')) {
        <app-picture
          class="mobile-only"
          [eager]="true"
          [src]="page.newProductDetails()?.assets?.[0]?.image_source"
          [placeholder]="store.config.noImageAvailable"
          [alt]="name()"
        />
      }
      <ng-content select="[offers]" />
      @if (describes && facts.shortDescription()) {
        <div [appMarkup]="facts.shortDescription()"></div>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    .head {
      display: flex;
      flex-direction: column;
      gap: 0.5rem;
    }
    h1 {
      margin: 0;
      font-size: clamp(1.375rem, 1.1rem + 1.1vw, 2rem);
      letter-spacing: -0.01em;
    }
    .prices {
      display: contents;
    }
    .minimum {
      margin: 0;
      font-weight: 600;
    }
    app-picture {
      border-radius: 0.75rem;
    }
    @media (min-width: 600.02px) {
      .capitals {
        text-transform: uppercase;
      }
    }
  `,
})
export class PriceBoxComponent {
  protected readonly facts = inject(ProductFacts);
  protected readonly page = inject(ProductDetailsPage);
  protected readonly store = inject(Store);
  private readonly fields = inject(MetaDataMapService);

  /**
   * Serves two ends: its `visibility` opens the head, and its `nestedinfo` leads to the name. It
   * relies on the title being the first field of the first group.
   */
  protected readonly titleField = this.facts.groups[0].fields[0];
  /**
   * Makes the prices a polite live region, so that a new price is read out. At other shops null
   * removes the attribute, which keeps the price from being announced twice.
   */
  protected readonly tellsChange = this.store.is(...tellChange);
  /**
   * At these five shops the short description stays away even when the product has one.
   */
  protected readonly describes = !this.store.is(
    'Trelmont',
    'Pelvandy',
    'Marvolt Cosmetics',
    'Wendalis',
    'SorrelbyStore',
  );

  protected readonly name = computed(() => {
    // 'Enquiry' stands in while there are no details, or when the field yields no text. As `??`
    // replaces only null and undefined, an empty text would stay empty.
    const name = text(this.fields.findData(this.page.newProductDetails(), this.titleField.nestedinfo)) ?? 'Enquiry';
    // Two shops keep the record's spelling: 'RED oil' stays so at Harrowind and becomes 'Red Oil'
    // elsewhere.
    return this.store.is('Harrowind', 'Marvolt Cosmetics') ? name : titleCase(name);
  });
  /** On narrow screens the name then stands above the picture. */
  protected readonly namedInTitleRow = computed(
    () =>
      this.store.is('Yestrum', 'Dunmerrow') &&
      ['Simple', 'Variable'].includes(this.page.newProductDetails()?.product_type ?? ''),
  );

  /**
   * Undefined as long as the details, or any step down to the raw price, are missing.
   */
  protected readonly minimum = computed(() => this.page.newProductDetails()?.pricing?.raw?.minimumorderquantity);
  /**
   * Without a minimum there is no line at any shop. Yestrum, which is not in `tellMinimum`, goes
   * by the number: 1 is not told, 2 is. The listed shops tell whatever number there is, even 1,
   * and the others tell none.
   */
  protected readonly showsMinimum = computed(() => {
    const minimum = this.minimum();
    return minimum !== undefined && (this.store.is('Yestrum') ? minimum > 1 : this.store.is(...tellMinimum));
  });
}
