/*
 * Sets a headline, a tagline and a shop button beside the general banner, in a 3 to 7 split that
 * becomes a single column up to 600px. The words come from the home texts, while the banner gets
 * no inputs here. Its min-width of 0 lets the grid column shrink below the width of its content;
 * without it wide slides could push the words aside.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BannerComponent } from '../../../../showcase/banner/banner.component';
import { HomePage } from '../../home-page';

/** What the association stands for, beside its slides. */
@Component({
  selector: 'app-umbrel-banner',
  imports: [BannerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="words">
      <h2>
        @for (line of texts.headline; track $index) {
          <span>{{ line }}</span>&ngsp;
        }
      </h2>
      <p>{{ texts.tagline }}</p>
      <button type="button" class="btn btn-primary" (click)="page.openListing()">SHOP NOW</button>
    </div>
    <app-banner />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 3fr 7fr;
      align-items: center;
      background: var(--shop-accent-soft);
    }
    .words {
      display: flex;
      flex-direction: column;
      gap: clamp(0.75rem, 1.5vw, 1.25rem);
      align-items: center;
      padding: 1rem clamp(0.75rem, 1.5vw, 2rem);
      text-align: center;
    }
    h2 {
      margin: 0;
      font-size: clamp(1rem, 1.32vw, 1.75rem);
    }
    span {
      display: block;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
    app-banner {
      min-width: 0;
    }
    @media (max-width: 600px) {
      :host {
        grid-template-columns: 1fr;
      }
      .words {
        padding-block: 1.5rem;
      }
      h2 {
        font-size: 1.125rem;
      }
    }
  `,
})
export class UmbrelBannerComponent {
  protected readonly page = inject(HomePage);
  /**
   * The headline is a list of lines, each shown as a block of its own. The &ngsp; after a line
   * keeps a real blank between them, so the words do not run together where the text is taken
   * without its layout.
   */
  protected readonly texts = inject(Store).texts('home');
}
