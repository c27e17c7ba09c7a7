/*
 * Shows the shop's welcome text above a list of points, each with a small round icon.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';

/**
 * The breakpoints are in em and so follow the letter size set in the browser: at 16px the single
 * column applies up to 272px, at 32px up to 544px, which gives a 400px phone one column instead of
 * two.
 */
@Component({
  selector: 'app-marvolt-welcome',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container section">
      <p>{{ texts.welcome }}</p>
      <ul class="plain-list">
        @for (point of texts.points; track point) {
          <li><img [src]="texts.features[$index]" width="72" height="72" alt="" loading="lazy" />{{ point.title }}</li>
        }
      </ul>
    </div>
  `,
  styles: `
    p {
      max-width: 56rem;
      margin: 0 auto clamp(1.75rem, 4vw, 3rem);
      font-size: clamp(1rem, 1.4vw, 1.125rem);
      line-height: 1.7;
    }
    ul {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 1.5rem 1rem;
      padding-bottom: clamp(2rem, 5vw, 4rem);
      border-bottom: 1px solid var(--shop-line);
    }
    li {
      display: flex;
      flex-direction: column;
      gap: 0.75rem;
      align-items: center;
      font-weight: 600;
      text-align: center;
    }
    img {
      padding: 1rem;
      border-radius: 50%;
      background: var(--shop-accent-soft);
    }
    /* a phone with much larger letters */
    @media (max-width: 17em) {
      ul {
        grid-template-columns: 1fr;
      }
    }
    @media (min-width: 37.501em) {
      p {
        text-align: center;
      }
      ul {
        grid-template-columns: repeat(4, 1fr);
      }
    }
  `,
})
export class MarvoltWelcomeComponent {
  /**
   * Points and features are two lists matched by position: the third point shows features[2].
   * Adding, removing or moving a point means doing the same with its picture.
   */
  protected readonly texts = inject(Store).texts('home', { features: [], points: [] });
}
