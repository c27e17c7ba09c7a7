/*
 * Draws one product with the choice made in it, but keeps no choice of its own. `chosenVariant`
 * derives the current option and the marked children from the product record, and the template
 * lays out a price row and a purchase block for each marked child. Picks travel the other way: the
 * buttons, or the swatches, hand the product and the picked value to `ListChoice`. A press on the
 * name goes to `ListingPage` with the product's id.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenVariant } from '../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { ColourSwatchesComponent } from '../../../showcase/choice/colour-swatches.component';
import { OptionButtonsComponent } from '../../../showcase/choice/option-buttons.component';
import { StarsComponent } from '../../../ui/stars.component';
import { ListChoice } from '../list-choice';
import { ListingPage } from '../listing-page';
import { CardNameComponent } from './card-name.component';
import { CardPictureComponent } from './card-picture.component';
import { CardPromotionsComponent } from './card-promotions.component';
import { CardPurchaseComponent } from './card-purchase.component';
import { OptionRowComponent } from './option-row.component';
import { PriceRowComponent } from '../../../showcase/cards/price-row.component';
import { LivePriceDirective } from '../../../showcase/cards/live-price.directive';

/** Sells a colour or type of an option: chosen by drop-down and pictures, or at Palvestro by two rows of buttons. */
@Component({
  selector: 'app-child-card',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPromotionsComponent,
    CardPurchaseComponent,
    ColourSwatchesComponent,
    LivePriceDirective,
    OptionButtonsComponent,
    OptionRowComponent,
    PriceRowComponent,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let option = chosen().option;
    <article appLivePrice class="card" [class.alone]="!byButtons">
      <header>
        <app-card-name
          class="w-100"
          [product]="product()"
          [opens]="true"
          (pressed)="page.productDetails(product().id)"
        />
      </header>
      <div class="picture">
        <app-card-promotions [product]="product()" />
        @for (child of pictured(); track $index) {
          <app-card-picture [product]="product()" [variant]="child" [missing]="noImage" [broken]="noImage" />
        }
      </div>
      <div class="card-body">
        @if (byButtons) {
          @if (option) {
            <app-option-buttons
              [label]="product().variant?.name ?? ''"
              [showsLabel]="false"
              [options]="product().variant?.option_values ?? []"
              [chosen]="option"
              (picked)="choice.selectOption(product(), $event)"
            />
            <app-option-buttons
              label="Type"
              field="type"
              [showsLabel]="false"
              [options]="option.child ?? []"
              [byMarks]="true"
              (picked)="choice.selectColour(product(), $event)"
            />
          }
        } @else {
          <app-option-row [product]="product()" />
          <app-colour-swatches
            [colours]="option?.child"
            [label]="'Colours: ' + (product().name ?? '')"
            [thumbnails]="true"
            (picked)="choice.selectColour(product(), $event)"
          />
        }
        @for (child of chosen().marked; track $index) {
          @let raw = child.pricing?.raw;
          <app-price-row [price]="raw?.price" [struck]="raw?.full_price" [off]="raw?.discount_percentage">
            @if (byButtons) {
              <app-stars class="fs-6" [value]="product().reviews?.average" [whole]="true" />
            }
          </app-price-row>
          <app-card-purchase [product]="product()" [variant]="child" />
        }
      </div>
    </article>
  `,
  styleUrl: './option-card.scss',
})
export class ChildCardComponent {
  /**
   * The computed values below hang on this input. Giving it the same object again does not make
   * them run anew, so a change of choice has to arrive as a new record to be noticed through it.
   */
  readonly product = input.required<ProductRecord>();

  /**
   * Receives the product together with the pick, as it is told of picks from whichever card they
   * come.
   */
  protected readonly choice = inject(ListChoice);
  protected readonly page = inject(ListingPage);
  /**
   * Settled once when the card is created, so the layout does not switch later. It also moves the
   * stars: with buttons they stand in the price row, otherwise `app-option-row` brings them.
   */
  protected readonly byButtons = inject(Store).is('Palvestro');
  /**
   * Given to the picture both for a missing and for a broken image, so the two cases look alike.
   */
  protected readonly noImage = 'assets/images/gorvella/NoImage.png';

  /**
   * Two marked children give two price rows and two purchase blocks, and none marked gives
   * neither. Outside the button layout the pictures follow the same list. With buttons, `pictured`
   * is a list holding one `undefined`, so the loop still runs once and draws a picture without a
   * variant; an empty list would draw none.
   */
  protected readonly chosen = computed(() => chosenVariant(this.product()));
  /** Types have no look of their own, so the product's picture stands for them. */
  protected readonly pictured = computed(() => (this.byButtons ? [undefined] : this.chosen().marked));
}
