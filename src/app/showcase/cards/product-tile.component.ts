/*
 * Lays out a product as a card, with links made by ProductLinkDirective, which works out the
 * address and handles the click. The product's id decides whether picture and name are links or
 * plain content. The picture and the small line are taken out of the tab order, so the keyboard
 * meets the name first and then the button, not the same target several times over. Padding and
 * letters shrink by the tile's own width, through container queries, so a narrow column on a wide
 * screen gets the small form too.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { IconComponent, IconName } from '../../ui/icon.component';
import { PictureComponent } from '../../ui/picture.component';
import { ProductLinkDirective } from './product-link.directive';

/** What a tile shows of a product. Without an id it leads nowhere. */
export type TileProduct = Partial<Pick<ProductRecord, 'id' | 'name' | 'assets'>>;

/**
 * Picture, name and, if it has a text, a button; each opens the product. What is put into the tile, such as stars or a
 * price, stands before the button.
 */
@Component({
  selector: 'app-product-tile',
  imports: [IconComponent, PictureComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card">
      @let id = product().id;
      @let picture = product().assets?.[0]?.image_source;
      @if (pictured()) {
        @if (id === undefined) {
          <div><app-picture [src]="picture" [placeholder]="noPicture" alt="" /></div>
        } @else {
          <a [appProductLink]="id" tabindex="-1" aria-hidden="true">
            <app-picture [src]="picture" [placeholder]="noPicture" [alt]="product().name" />
          </a>
        }
      }
      <div class="card-body">
        @if (overline()) {
          <a class="overline" [appProductLink]="id" tabindex="-1">{{ overline() }}</a>
        }
        <h3 class="card-name">
          @if (id === undefined) {
            {{ product().name }}
          } @else {
            <a [appProductLink]="id" [attr.aria-label]="product().name ? null : 'Product'">{{ product().name }}</a>
          }
        </h3>
        <ng-content />
        @if (button(); as text) {
          <a
            class="btn btn-outline-primary"
            [appProductLink]="id"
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
      container-type: inline-size;
    }
    app-picture {
      transition: scale 0.25s;
    }
    .card:hover a app-picture {
      scale: 1.03;
    }
    @container (max-width: 10rem) {
      .card-body {
        padding: 0.625rem 0.5rem;
      }
      .card-name,
      .btn {
        padding-inline: 0;
        font-size: 0.875rem;
      }
    }
    @container (max-width: 8.5rem) {
      .btn {
        font-size: 0.75rem;
      }
    }
    @container (max-width: 8rem) {
      .card-name {
        font-size: 0.8125rem;
      }
    }
    .overline {
      margin-bottom: -0.25rem;
      color: var(--shop-muted);
      font-size: 0.8125rem;
      line-height: 1.5rem;
      text-decoration: none;
    }
  `,
})
export class ProductTileComponent {
  /**
   * The template compares the id with undefined and does not test it for truth, so an id of 0
   * still gets its links. A linked product without a name is announced as "Product".
   */
  readonly product = input.required<TileProduct>();
  /**
   * False leaves out the picture together with its link; the name is not affected.
   */
  readonly pictured = input(true);
  /** A small line above the name. */
  readonly overline = input<string>();
  /**
   * Undefined and an empty text both leave the button out. The text also begins the label for
   * screen readers: "View" on a product named "Mug" is heard as "View: Mug", which tells the
   * buttons of a list apart.
   */
  readonly button = input<string>();
  /**
   * Drawn inside the button, before its text, so it does not show without a button text.
   */
  readonly icon = input<IconName>();
  /**
   * Read once when the tile is created and held as a plain value, not as a signal.
   */
  protected readonly noPicture = inject(Store).config.noImageAvailable;
}
