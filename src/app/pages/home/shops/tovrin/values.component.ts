/*
 * Lists the shop's selling points on a coloured band, each with the same icon, a title and a text.
 * The columns go from one to two to four as room grows.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';

@Component({
  selector: 'app-tovrin-values',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="container">
      @for (value of values; track value) {
        <li>
          <app-icon name="tasks" /><span
            ><strong>{{ value.title }}</strong
            ><br />{{ value.text }}</span
          >
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      container-type: inline-size;
      display: block;
      padding-block: clamp(1.5rem, 3vw, 2.5rem);
      background: var(--shop-accent);
      color: var(--shop-on-accent);
    }
    ul {
      display: grid;
      grid-template-columns: auto auto;
      justify-content: space-around;
      gap: 1.25rem 0.75rem;
      margin-block: 0;
      font-size: clamp(0.75rem, 1.7vw, 1.0625rem);
      list-style: none;
    }
    li {
      display: flex;
      align-items: center;
      gap: 0.6em;
    }
    app-icon {
      font-size: clamp(1.125rem, 4vw, 2rem);
    }
    /* a phone with much larger letters */
    @container (max-width: 17rem) {
      ul {
        grid-template-columns: auto;
        justify-content: start;
      }
    }
    @media (min-width: 800px) {
      ul {
        grid-template-columns: repeat(4, auto);
        justify-content: space-between;
      }
    }
  `,
})
export class TovrinValuesComponent {
  /**
   * With an empty list the coloured band keeps its padding and remains visible.
   */
  protected readonly values = inject(Store).texts('home', { points: [] }).points;
}
