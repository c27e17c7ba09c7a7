/*
 * Shows the testimonials as figures with title, comment and name. The comment is deferred until
 * the browser is idle or the placeholder scrolls into view, whichever comes first. The viewport
 * trigger watches the placeholder's root element, so that empty div has to stay. The quote's
 * minimum height holds room for the text and softens the shift when it arrives.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { MarkupDirective } from '../../../ui/markup.directive';

/** The testimonials of the shop's settings. */
@Component({
  selector: 'app-guest-words',
  imports: [MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      @for (voice of store.config.HOME_SETTINGS.testimonials; track $index) {
        <figure>
          <h2 [class.text-uppercase]="store.is('Gremtoll')">{{ voice.title }}</h2>
          <blockquote>
            <!-- the first screen does not wait for the sanitiser, and the reader does not wait for a busy phone -->
            @defer (on idle; on viewport) {
              <div [appMarkup]="voice.comment"></div>
            } @placeholder {
              <div></div>
            }
          </blockquote>
          <figcaption>- {{ voice.name }} -</figcaption>
        </figure>
      }
    </section>
  `,
  styles: `
    section {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: 2.5rem;
    }
    figure {
      flex: 1 1 20rem;
      max-width: 44rem;
      margin: 0;
      text-align: center;
    }
    h2 {
      color: var(--shop-accent-text);
      font-size: clamp(1.25rem, 1.1rem + 0.8vw, 1.75rem);
    }
    blockquote {
      min-height: 3.1em;
      margin: 0.75rem 0;
      font-size: 1.125rem;
    }
    figcaption {
      color: var(--shop-muted);
    }
  `,
})
export class GuestWordsComponent {
  /**
   * Gives the template the testimonials and decides whether the titles are in capitals.
   */
  protected readonly store = inject(Store);
}
