/*
 * Shows a tinted strip of badges, each with an icon, a title and a short text. Titles and texts
 * come from one list of the shop's home texts and the icons from another, joined by index. The
 * style sheet fits as many columns as the width allows and puts the icon above the words on narrow
 * windows.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';

/** Three things that every buyer can count on. */
@Component({
  selector: 'app-service-badges',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <ul class="plain-list">
        @for (badge of texts.points; track badge) {
          <li>
            <img width="48" height="48" alt="" [src]="texts.features[$index]" />
            <p>
              <strong>{{ badge.title }}</strong> {{ badge.text }}
            </p>
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(5rem, 1fr));
      gap: 0.5rem;
      padding: clamp(1rem, 2.5vw, 1.75rem) 0.5rem;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    li {
      display: flex;
      gap: 0.5rem 1rem;
      align-items: center;
      justify-content: center;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
      line-height: 1.35;
    }
    strong {
      display: block;
      color: var(--shop-ink);
    }
    @media (max-width: 767.98px) {
      li {
        flex-direction: column;
        justify-content: start;
        font-size: clamp(0.75rem, 2.4vw, 1rem);
        text-align: center;
      }
      img {
        width: 2.25rem;
        height: 2.25rem;
      }
    }
  `,
})
export class ServiceBadgesComponent {
  /**
   * Both lists must have the same order: the badge at index 1 takes the icon at index 1.
   */
  protected readonly texts = inject(Store).texts('home', { features: [], points: [] });
}
