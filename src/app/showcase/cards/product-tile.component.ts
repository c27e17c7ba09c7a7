import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../core/requests/records';
import { Store } from '../../core/shop/store';
import { IconComponent, IconName } from '../../ui/icon.component';
import { PictureComponent } from '../../ui/picture.component';
import { ProductLinkDirective } from './product-link.directive';

/** Picture, name and, if it has a text, a button; each opens the product. What is put into the tile stands before the button. */
@Component({
  selector: 'app-product-tile',
  imports: [IconComponent, PictureComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card">
      <a [appProductLink]="product().id" tabindex="-1" aria-hidden="true">
        <app-picture [src]="product().assets?.[0]?.image_source" [placeholder]="noPicture" [alt]="product().name" />
      </a>
      <div class="card-body">
        <h3 class="card-name">
          <a [appProductLink]="product().id" [attr.aria-label]="product().name ? null : 'Product'">{{
            product().name
          }}</a>
        </h3>
        <ng-content />
        @if (button(); as text) {
          <a
            class="btn btn-outline-primary"
            [appProductLink]="product().id"
            [attr.aria-label]="text + ': ' + (product().name ?? '')"
          >
            @if (icon(); as name) {
              <app-icon [name]="name" />
            }
            {{ text }}
          </a>
        }
      </div>
    </article>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
    app-picture {
      transition: scale 0.25s;
    }
    .card:hover app-picture {
      scale: 1.03;
    }
  `,
})
export class ProductTileComponent {
  readonly product = input.required<ProductRecord>();
  readonly button = input<string>();
  readonly icon = input<IconName>();
  protected readonly noPicture = inject(Store).config.noImageAvailable;
}
