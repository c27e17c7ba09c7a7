import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ProductRecord } from '../../../core/requests/records';
import { PictureName } from '../../../core/shop/named-pictures';
import { Store } from '../../../core/shop/store';
import { PictureComponent } from '../../../ui/picture.component';
import { ListingPage } from '../listing-page';

/** The product's first picture; a press opens the product. */
@Component({
  selector: 'app-card-picture',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button
      type="button"
      class="plain-button"
      [attr.aria-label]="product().name || 'View Details'"
      (click)="page.productDetails(product().id)"
    >
      <app-picture
        [src]="source()"
        [placeholder]="store.picture(source() ? broken() : missing())"
        [alt]="alt() ?? product().name"
      />
    </button>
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
  /** In place of the product's name. */
  readonly alt = input<string>();
  /** Shows for a product without a picture. */
  readonly missing = input<PictureName>('assets/images/No_Image_old.png');
  /** Shows when the product's picture fails to load. */
  readonly broken = input<PictureName>('assets/images/vendor/No_Image_old.png');
  protected readonly page = inject(ListingPage);
  protected readonly store = inject(Store);
  protected readonly source = computed(() => this.product().assets?.[0]?.image_source);
}
