/*
 * Lists the shop's selling points, each with picture, title and text. From 768 px the grid has
 * four columns, and a fifth point starts a new row. Below that, a grid 20rem wide asks for columns
 * of at least 50% - 1.5rem = 8.5rem, so two fit. Until the block nears the window its rendering is
 * skipped, and 20rem stands in for its height.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';

/** What the shop says for itself, a column for each point. */
@Component({
  selector: 'app-about-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="container plain-list">
      @for (point of points; track $index) {
        <li>
          <img loading="lazy" width="72" height="72" alt="" [src]="point.image" />
          <h2>{{ point.title }}</h2>
          <p>{{ point.text }}</p>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
      padding-block: clamp(2rem, 5vw, 3.5rem);
      background: var(--shop-accent-soft);
      content-visibility: auto;
      contain-intrinsic-size: auto 20rem;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(max(50% - 1.5rem, 7rem), 1fr));
      gap: 2rem clamp(1rem, 3vw, 2.5rem);
      margin-inline: auto;
      padding-inline: clamp(1rem, 3vw, 2rem);
      text-align: center;

      @media (min-width: 768px) {
        grid-template-columns: repeat(4, minmax(0, 1fr));
      }
    }
    img {
      object-fit: contain;
    }
    h2 {
      margin: 0.75rem 0 0.25rem;
      font-size: 1.0625rem;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
  `,
})
export class AboutListComponent {
  /**
   * Read once on creation and not changed here.
   */
  protected readonly points = inject(Store).config.HOME_SETTINGS.about_st;
}
