import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { HomePage } from '../../home-page';

/** All featured products, in two columns or as many as `--columns` says. */
@Component({
  selector: 'app-marvolt-featured',
  imports: [ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="plain-list">
      @for (product of page.recommededProducts() ?? waiting; track $index) {
        <li [class.invisible]="!page.recommededProducts()"><app-product-tile [product]="product" /></li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(max(100% / var(--columns, 2) - 1.5rem, 7rem), 1fr));
      gap: clamp(0.75rem, 2vw, 1.5rem);
      text-align: center;
    }
  `,
})
export class MarvoltFeaturedComponent {
  protected readonly page = inject(HomePage);
  /** Hold the room for the products on their way. */
  protected readonly waiting = Array.from({ length: 4 }, () => ({}));
}
