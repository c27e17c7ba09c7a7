/*
 * Shows a product in its chosen size and colour and offers that variant for sale. The size row and
 * the colour swatches change the choice, and the card reads it back from the product record
 * through chosenVariant. The marked children are gone through twice, once for the pictures and
 * once for the prices and purchase buttons, so both parts show the same variants in the same
 * order. With none marked, neither part appears.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenVariant } from '../../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../../core/records/records';
import { ColourSwatchesComponent } from '../../../../showcase/choice/colour-swatches.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { OptionRowComponent } from '../../cards/option-row.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListChoice } from '../../list-choice';
import { NameAndMaterialComponent } from './name-and-material.component';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** Sells a colour of the chosen size, at its sale price. */
@Component({
  selector: 'app-colour-card',
  imports: [
    CardPictureComponent,
    CardPromotionsComponent,
    CardPurchaseComponent,
    ColourSwatchesComponent,
    LivePriceDirective,
    NameAndMaterialComponent,
    OptionRowComponent,
    PriceRowComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article appLivePrice class="card alone">
      <header>
        <app-name-and-material
          otherwise="Not Available"
          [product]="product()"
          (namePressed)="open()"
          (badgePressed)="open()"
        />
      </header>
      <div class="picture">
        <app-card-promotions [product]="product()" />
        @for (child of chosen().marked; track $index) {
          <app-card-picture
            opens="variant"
            [product]="product()"
            [variant]="child"
            [missing]="noImage"
            [broken]="noImage"
          />
        }
      </div>
      <div class="card-body">
        <app-option-row [product]="product()" />
        <app-colour-swatches
          [label]="'Colours: ' + (product().name ?? '')"
          [colours]="chosen().option?.child"
          (picked)="choice.selectColour(product(), $event)"
        />
        @for (child of chosen().marked; track $index) {
          @let raw = child.pricing?.raw;
          <app-price-row [price]="raw?.price" [struck]="raw?.full_price" [off]="raw?.discount_percentage" />
          <app-card-purchase [product]="product()" [variant]="child" />
        }
      </div>
    </article>
  `,
  styleUrl: '../../cards/option-card.scss',
})
export class ColourCardComponent {
  readonly product = input.required<ProductRecord>();

  protected readonly choice = inject(ListChoice);
  /**
   * Used for a variant without a picture as well as for one whose picture fails to load.
   */
  protected readonly noImage = 'assets/images/gorvella/NoImage.png';
  /**
   * The one reading of the choice that the template and open share: option supplies the swatches,
   * marked the pictures and prices, child the variant to open. It is computed once for each record
   * passed in, however often the template asks.
   */
  protected readonly chosen = computed(() => chosenVariant(this.product()));

  protected open(): void {
    // Runs for a press on the name and on the badge alike, and takes the variant chosen at that
    // moment, so the page opens on what the card shows.
    this.choice.openVariant(this.product(), this.chosen().child);
  }
}
