/*
 * Shows the newsletter form in a white box over a picture that fills the section. A signal for the
 * window width chooses between two pictures from the shop's home texts, and the style sheet
 * changes the layout at the same width. Since the form stands outside that choice, crossing the
 * width leaves it in place.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { NewsletterComponent } from '../../../../showcase/newsletter.component';
import { IconComponent } from '../../../../ui/icon.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { windowUpTo } from '../../../../ui/window-width';
import { WendalisHeadingComponent } from './heading.component';

/** One form at every width; only the picture behind it changes. */
@Component({
  selector: 'app-newsletter-sign-up',
  imports: [IconComponent, NewsletterComponent, PictureComponent, WendalisHeadingComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <app-picture fit="cover" ratio="" alt="" [src]="narrow() ? pictures?.narrow : pictures?.wide" />
      <div class="container">
        <div class="box">
          <app-icon name="mail-open" />
          <app-wendalis-heading
            heading="NEWSLETTER SIGNUP"
            line="Join our list and get 15% off on your first purchase"
          />
          <app-newsletter placeholder="Enter your email address.." />
        </div>
      </div>
    </section>
  `,
  styles: `
    section {
      position: relative;
      padding-block: clamp(2rem, 5vw, 4rem);
    }
    app-picture {
      position: absolute;
      inset: 0;
    }
    .box {
      position: relative;
      max-width: 32rem;
      padding: clamp(1rem, 3vw, 2.25rem);
      border-radius: 0.75rem;
      background: #fff;
      box-shadow: var(--shop-shadow);
    }
    app-icon {
      display: block;
      margin: 0 auto 0.75rem;
      color: var(--shop-accent-text);
      font-size: 2.5rem;
    }
    @media (max-width: 600px) {
      section {
        padding-bottom: 72vw;
        background: var(--shop-accent-soft);
      }
      app-picture {
        top: auto;
        height: 100vw;
        mask: linear-gradient(transparent, #000 25%);
      }
      app-newsletter {
        --newsletter-wrap: wrap;
      }
    }
  `,
})
export class SignUpComponent {
  /**
   * These texts are asked for without a fallback, so the template reads them with a question mark
   * and passes an undefined source when there is no newsletter entry.
   */
  protected readonly pictures = inject(Store).texts('home').newsletter;
  /**
   * Keep this 600 in step with the media query in the styles. Otherwise the wide picture could
   * land in the strip below the box that is meant for the narrow one.
   */
  protected readonly narrow = windowUpTo(600);
}
