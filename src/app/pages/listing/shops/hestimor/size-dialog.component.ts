/*
 * Runs from a product to a filled bag in one dialog. Calling show stores an id, the product is
 * looked up by it in the listing page, and the dialog is open for as long as that lookup finds
 * something. Picking a size goes through the choice service, which is given the product; the
 * marked sizes then decide which purchase control is drawn. Its added event closes the dialog and
 * opens the bag.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { chosenVariant } from '../../../../cart/variants/variant-choice';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { OptionRecord, ProductRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { OptionButtonsComponent } from '../../../../showcase/choice/option-buttons.component';
import { DialogComponent } from '../../../../ui/dialog/dialog.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListChoice } from '../../list-choice';
import { ListingPage } from '../../listing-page';

/** Asks for the size of a garment and puts it into the bag, which then opens. */
@Component({
  selector: 'app-size-dialog',
  imports: [CardPurchaseComponent, DialogComponent, OptionButtonsComponent, PictureComponent, PriceRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog heading="Select Size" width="28rem" closeOnBack [open]="!!product()" (openChange)="close()">
      <ng-template>
        @if (product(); as product) {
          @let size = shownSize(product);
          <div class="garment">
            <app-picture [src]="opened()?.picture" [placeholder]="noImage" />
            <div aria-live="polite">
              <p>{{ product.name }} {{ size?.option }}</p>
              <app-price-row gap=" " [price]="size?.pricing?.raw?.price" />
            </div>
          </div>
          <app-option-buttons
            label="Size"
            [showsLabel]="false"
            [options]="sizes()"
            [byMarks]="true"
            (picked)="choice.selectOption(product, $event)"
          />
          @for (marked of markedSizes(); track $index) {
            <app-card-purchase class="mt-4" [product]="product" [variant]="marked" (added)="openBag()"
              >ADD TO BAG</app-card-purchase
            >
          }
        }
      </ng-template>
    </app-dialog>
  `,
  styles: `
    :host {
      --choice-display: grid;
      --choice-columns: 5;
      --choice-padding: 0.25rem;
    }
    .garment {
      display: grid;
      grid-template-columns: 100px minmax(0, 1fr);
      align-items: center;
      gap: 1rem;
      margin-bottom: 1.25rem;
    }
    p {
      margin-bottom: 0.25rem;
      font-weight: 600;
    }
    @media (max-width: 600px) {
      :host {
        --choice-columns: 4;
      }
    }
  `,
})
export class SizeDialogComponent {
  protected readonly choice = inject(ListChoice);
  private readonly page = inject(ListingPage);
  private readonly panels = inject(HeaderPanels);
  /**
   * Passed through the store first, unlike the plain path that the grid hands to its cards,
   * because the picture here takes it directly as placeholder.
   */
  protected readonly noImage = inject(Store).picture('assets/images/gorvella/NoImage.png');

  /** The picture is that of the size it opened on, and stays. */
  protected readonly opened = signal<{ id: number; picture?: string } | undefined>(undefined);
  /**
   * Only the id is kept, so the dialog works on the record that the list holds now. If the product
   * leaves the list, the result is undefined and the dialog closes by itself.
   */
  protected readonly product = computed(() => this.page.products().find(({ id }) => id === this.opened()?.id));
  protected readonly sizes = computed(() => this.product()?.variant?.option_values ?? []);
  /**
   * With the third of five sizes marked this is a list of one, and one button is drawn; with none
   * marked there is no button at all. The loop tracks by index, so the control stays in place when
   * the mark moves to another size.
   */
  protected readonly markedSizes = computed(() => this.sizes().filter((size) => size.is_default));

  show(product: ProductRecord): void {
    // The picture is read once, before any choice is made in the dialog. A size without assets
    // leaves it undefined, and the placeholder is there for that.
    this.opened.set({ id: product.id, picture: this.shownSize(product)?.assets?.[0]?.image_source });
  }

  /** The marked size, which is the one that the button adds; the first while none is marked. */
  protected shownSize(product: ProductRecord): OptionRecord | undefined {
    return chosenVariant(product).option;
  }

  /**
   * Bound to each openChange of the dialog, whatever its value. Clearing the id empties the
   * product, and that is what shuts the dialog.
   */
  protected close(): void {
    this.opened.set(undefined);
  }

  /**
   * Waits for the added event instead of the click, so the bag opens once the purchase control has
   * reported the goods as added.
   */
  protected openBag(): void {
    this.close();
    this.panels.open('bag');
  }
}
