import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Params, RouterLink } from '@angular/router';
import { ProductRecord } from '../../core/records/records';
import { PictureName } from '../../core/shop/named-pictures';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';

/** A product's first picture, as a link to its page. `--picture-height` keeps a wide one low. */
@Component({
  selector: 'app-product-picture',
  imports: [PictureComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <a
      [routerLink]="['/product-details', product().id]"
      [queryParams]="query()"
      [attr.tabindex]="tabStop() ? null : -1"
    >
      <app-picture
        [src]="product().assets?.[0]?.image_source"
        [alt]="product().name || 'Product'"
        [placeholder]="store.picture(missing())"
        [eager]="eager()"
      />
    </a>
  `,
  styles: `
    :host,
    a {
      display: block;
    }
    a:focus-visible {
      outline: none;
    }
    a:focus-visible app-picture::after {
      content: '';
      position: absolute;
      inset: 0;
      border: 3px solid var(--shop-accent-text);
    }
    app-picture {
      max-height: var(--picture-height, none);
    }
  `,
})
export class ProductPictureComponent {
  readonly product = input.required<ProductRecord>();
  /** Shows for a product whose picture is missing or does not load. */
  readonly missing = input<PictureName>('assets/images/No_Image_old.png');
  readonly query = input<Params>();
  /** For a card whose name is no link; elsewhere the keyboard takes that one. */
  readonly tabStop = input(false);
  readonly eager = input(false);

  protected readonly store = inject(Store);
}
