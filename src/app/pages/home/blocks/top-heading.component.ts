/*
 * Puts a heading, and for some shops a line of text, above the categories. The wording is picked
 * once by the shop's title, and a shop without an entry gets a general heading.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';

interface Heading {
  title?: string;
  line?: string;
}

const line = 'Save Time in search of Suppliers';

/**
 * An entry without a line shows no paragraph: Elstoven and Trelmont have a heading alone.
 */
const headings: Partial<Record<ShopTitle, Heading>> = {
  Quelmar: { title: 'Explore QUELMAR', line },
  Kestrune: { title: 'Explore Kestrune', line },
  Trombey: { title: 'Explore Our Classified Brands', line },
  Elstoven: { title: 'Shop from Top Categories' },
  Trelmont: { title: 'PRODUCTS' },
};

/** What the shop says above its categories. */
@Component({
  selector: 'app-top-heading',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <header class="container">
      <h2 class="section-heading">{{ heading.title }}</h2>
      @if (heading.line) {
        <p>{{ heading.line }}</p>
      }
    </header>
  `,
  styles: `
    header {
      padding-top: clamp(1.5rem, 3.5vw, 2.75rem);
      text-align: center;
    }
    h2 {
      margin: 0;
    }
    p {
      margin: 0.25rem 0 0;
      color: var(--shop-muted);
    }
  `,
})
export class TopHeadingComponent {
  /**
   * The fallback replaces a whole missing entry, never a single field, so Elstoven does not
   * inherit the line.
   */
  protected readonly heading: Heading = headings[inject(Store).title] ?? {
    title: 'Explore Our Classified Categories',
    line,
  };
}
