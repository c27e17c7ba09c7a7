/*
 * Shows up to three products from the home page's texts, each with a linked picture and name, its
 * price and the struck msrp. The list is taken from the Store once, when the component is created,
 * and then drawn without further state. In the styles three items share a row: at the full 44rem
 * each gets (44 - 2) / 3 = 14rem, the 2rem being the two gaps. Up to 639 pixels two fit, and the
 * third is centred below.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { PictureComponent } from '../../../../ui/picture.component';

/** The first three best sellers of the home page. They stand above every listing, whatever it holds. */
@Component({
  selector: 'app-best-sellers',
  imports: [MoneyPipe, PictureComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section aria-labelledby="best-sellers">
      <h2 id="best-sellers">BEST SELLER</h2>
      <p class="subtitle">Best Seller Product This Week</p>
      <ul class="plain-list">
        @for (plant of plants; track $index) {
          <li>
            <a [appProductLink]="plant.id ?? undefined">
              <app-picture [src]="plant.image" ratio="4 / 3" [eager]="true" />
              {{ plant.name }}
            </a>
            <p class="price">
              {{ plant.price | money: 'decimals' }}
              <s><span class="visually-hidden">instead of </span>{{ plant.msrp | money: 'decimals' }}</s>
            </p>
          </li>
        }
      </ul>
    </section>
  `,
  styles: `
    :host {
      grid-column: 1 / -1;
      padding: 1.5rem 1rem;
      border-radius: 1rem;
      background: var(--shop-accent-soft);
      text-align: center;
    }
    h2 {
      margin: 0;
      font-size: 1.25rem;
      letter-spacing: 0.06em;
    }
    h2::after {
      content: '';
      display: block;
      width: 3rem;
      margin: 0.5rem auto;
      border-top: 3px solid var(--shop-accent);
    }
    ul {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: 1rem;
      max-width: 44rem;
      margin-inline: auto;
    }
    li {
      flex: 0 0 calc((100% - 2rem) / 3);
    }
    a {
      display: block;
      color: inherit;
      font-weight: 600;
      line-height: 1.35;
      text-decoration: none;
    }
    a:hover {
      color: var(--shop-accent-text);
    }
    app-picture {
      margin-bottom: 0.5rem;
      border-radius: 0.75rem;
    }
    .price {
      justify-content: center;
      font-size: 1rem;
    }
    @media (max-width: 639px) {
      li {
        flex-basis: calc((100% - 1rem) / 2);
      }
    }
  `,
})
export class BestSellersComponent {
  /**
   * A plain value, not a signal: products that reach the Store later do not appear until the
   * component is created anew. Slice copies, so the Store's own array stays as it is, and a
   * shorter list is taken whole. Without fixedProducts the list is empty, but the headings are
   * still shown.
   */
  protected readonly plants = inject(Store).texts('home').fixedProducts?.slice(0, 3) ?? [];
}
