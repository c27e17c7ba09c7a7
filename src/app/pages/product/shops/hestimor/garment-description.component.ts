/*
 * Sets out the descriptive texts of a garment, with a row of small fact tiles between them. The
 * texts come from the product's facts and change with them, while the tiles come from the shop's
 * own texts. Each text is wrapped as a section with a fixed heading, so the shared sections block
 * can draw it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SectionsComponent } from '../../blocks/sections/sections.component';
import { ProductFacts } from '../../state/product-facts';

/**
 * The tiles follow the width of this block, the pair of texts that of the window. The host is the
 * size container because a container query styles descendants, not the container itself. With a
 * root size of 16px, four columns start at 568px, two fill the range below, and at 272px or less
 * one is left.
 */
@Component({
  selector: 'app-garment-description',
  imports: [SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="pair">
      <app-sections [sections]="[{ heading: 'Details', markup: [facts.bulletPoints()] }]" />
      <app-sections [sections]="[{ heading: 'Benefits Of Wearing Linen', markup: [facts.shortDescription()] }]" />
    </div>
    <app-sections [sections]="[{ heading: 'Description', markup: [facts.description()] }]" />
    <ul class="plain-list">
      @for (tile of tiles; track $index) {
        <li>
          <img width="40" height="40" alt="" [src]="tile.image" />
          <b>{{ tile.value }}</b>
          <span>{{ tile.label }}</span>
        </li>
      }
    </ul>
    <app-sections [sections]="[{ heading: 'MATERIAL & CARE', markup: [facts.otherDescription()] }]" />
  `,
  styles: `
    :host {
      container-type: inline-size;
    }
    :host,
    .pair {
      display: grid;
      gap: 1.5rem clamp(1.5rem, 4vw, 3.5rem);
    }
    .pair {
      align-items: start;
      padding-block: 1.5rem;
      border-block: 1px solid var(--shop-line);
    }
    ul {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 0.75rem;
    }
    li {
      display: grid;
      grid-template-rows: auto 1fr auto;
      justify-items: center;
      gap: 0.25rem;
      padding: 1.25rem 0.5rem;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
      text-align: center;
    }
    span {
      font-size: 0.875rem;
    }
    @media (min-width: 600.02px) {
      .pair {
        grid-template-columns: 1fr 1fr;
      }
    }
    @container (min-width: 35.5rem) {
      ul {
        grid-template-columns: repeat(4, 1fr);
      }
    }
    /* a phone with much larger letters */
    @container (max-width: 17rem) {
      ul {
        grid-template-columns: 1fr;
      }
    }
  `,
})
export class GarmentDescriptionComponent {
  protected readonly facts = inject(ProductFacts);
  /**
   * Read once at creation. The tiles are tracked by position, which suits a list that is not
   * reordered.
   */
  protected readonly tiles = inject(Store).texts('productDetails').facts;
}
