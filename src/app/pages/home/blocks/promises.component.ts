/*
 * Draws a row of short promises, each with a picture, heading and sentence, and a link when the
 * host passes an address. On a narrow screen the items stack in one column; from 37.501em the grid
 * flows by column, so three promises make three equal columns with a line between neighbours. The
 * sentence takes up the spare height of its item, which keeps the links level at the bottom.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';

/** What a shop stands for, side by side: each a sign, a heading and a sentence. */
@Component({
  selector: 'app-promises',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="plain-list">
      @for (promise of promises(); track promise) {
        <li>
          <img loading="lazy" width="88" height="88" alt="" [src]="promise.image" />
          <h3>{{ promise.title }}</h3>
          <p>{{ promise.text }}</p>
          @if (learnMoreAt(); as url) {
            <a [routerLink]="url" [attr.aria-label]="'Learn More: ' + promise.title">Learn More</a>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 2rem 0;
    }
    li {
      display: flex;
      flex-direction: column;
      align-items: center;
      padding-inline: clamp(1rem, 3vw, 3rem);
      text-align: center;
    }
    img {
      padding: 1.125rem;
      border-radius: 50%;
      background: #fff;
      box-shadow: 0 0 0 1px var(--shop-line);
    }
    h3 {
      margin: 1rem 0 0.375rem;
      font-size: 1.1875rem;
      font-weight: 700;
    }
    p {
      flex: 1;
      max-width: 22rem;
      margin: 0;
      color: var(--shop-muted);
    }
    a {
      padding: 0.625rem;
      font-weight: 600;
    }
    @media (min-width: 37.501em) {
      ul {
        grid-auto-columns: minmax(0, 1fr);
        grid-auto-flow: column;
      }
      li:not(:last-child) {
        border-right: 1px solid var(--shop-line);
      }
    }
  `,
})
export class PromisesComponent {
  /**
   * Items are tracked by object identity, so a host should keep the same objects between changes;
   * an array of newly built ones makes the list draw each item again.
   */
  readonly promises = input.required<readonly { title: string; text: string; image: string }[]>();
  /** The page that tells more of each. */
  readonly learnMoreAt = input<string>();
}
