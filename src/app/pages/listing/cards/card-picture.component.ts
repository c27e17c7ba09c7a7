import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { OptionRecord, ProductRecord } from '../../../core/records/records';
import { PictureName } from '../../../core/shop/named-pictures';
import { Store } from '../../../core/shop/store';
import { PictureComponent } from '../../../ui/picture.component';
import { ListChoice } from '../list-choice';
import { ListingPage } from '../listing-page';
import { firstRow } from '../load/listed-products';

/** The product's first picture; a press opens the product. */
@Component({
  selector: 'app-card-picture',
  imports: [NgTemplateOutlet, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (opens() === 'nothing') {
      <ng-container [ngTemplateOutlet]="picture" />
    } @else {
      <button type="button" class="plain-button" [attr.aria-label]="label()" (click)="open()">
        <ng-container [ngTemplateOutlet]="picture" />
      </button>
    }
    <ng-template #picture>
      <app-picture
        [src]="source()"
        [placeholder]="store.picture(source() ? broken() : missing())"
        [alt]="alt() ?? product().name"
        [ratio]="ratio()"
        [eager]="inFirstRow()"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      display: block;
      width: 100%;
    }
    app-picture {
      transition: scale 0.25s;
    }
    button:hover app-picture {
      scale: 1.03;
    }
  `,
})
export class CardPictureComponent {
  readonly product = input.required<ProductRecord>();
  /** The option or colour whose picture shows in place of the product's. */
  readonly variant = input<OptionRecord>();
  /** What a press leads to; "variant" is the product's page with that variant chosen. */
  readonly opens = input<'product' | 'variant' | 'nothing'>('product');
  readonly ratio = input('1');
  /** In place of the product's name. */
  readonly alt = input<string>();
  /** Shows for a product without a picture. */
  readonly missing = input<PictureName>('assets/images/No_Image_old.png');
  /** Shows when the product's picture fails to load. */
  readonly broken = input<PictureName>('assets/images/vendor/No_Image_old.png');
  private readonly choice = inject(ListChoice);
  private readonly page = inject(ListingPage);
  protected readonly store = inject(Store);
  /** The card's other buttons are called by the product's name too. */
  protected readonly label = computed(() => ['View Details', this.product().name].filter(Boolean).join(': '));
  protected readonly source = computed(() => (this.variant() ?? this.product()).assets?.[0]?.image_source);
  protected readonly inFirstRow = computed(() =>
    firstRow(this.page.filterItemsOfType(), this.store.title).some(({ id }) => id === this.product().id),
  );

  protected open(): void {
    if (this.opens() === 'variant') this.choice.openVariant(this.product(), this.variant());
    else this.page.productDetails(this.product().id);
  }
}
