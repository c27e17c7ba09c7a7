/*
 * Shows a plant from the shop's settings in the general product tile. The plant is reshaped into
 * the record that the tile expects, while both prices skip that record and are placed inside the
 * tile as content.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { FixedProduct } from '../../../../core/shop/shop-texts';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';

/** A plant as the shop's settings tell it, whatever the catalogue says. */
@Component({
  selector: 'app-plant-tile',
  imports: [MoneyPipe, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-product-tile [product]="product()">
      <p class="price">
        {{ plant().price | money: 'decimals' }}
        <s><span class="visually-hidden">instead of </span>{{ plant().msrp | money: 'decimals' }}</s>
      </p>
    </app-product-tile>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
  `,
})
export class PlantTileComponent {
  readonly plant = input.required<FixedProduct>();

  /**
   * A plant with id null, name Fern and image fern.jpg becomes a product with id undefined, the
   * same name and one asset whose image_source is fern.jpg.
   */
  protected readonly product = computed(() => {
    const { id, name, image } = this.plant();
    return { id: id ?? undefined, name, assets: [{ image_source: image }] };
  });
}
