/*
 * Shows Pomberlin's about-us page as one routed component instead of a list of blocks. Its content
 * comes from the shop's texts, with one extra picture looked up through the store. The styles turn
 * the chain from a row into a column at 768px and rotate the arrow by 90 degrees with it, so the
 * two rules belong together.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { BesidePictureComponent } from '../../blocks/beside-picture.component';
import { PictureRowComponent } from '../../blocks/picture-row.component';

/** A page by itself: it asks no service and leaves the window's title alone. */
@Component({
  selector: 'app-pomberlin-aboutus',
  imports: [AlertsComponent, BesidePictureComponent, PictureComponent, PictureRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './pomberlin-about-us.component.html',
  host: { class: 'container' },
  styles: `
    @use '../../company-page';

    .narrow {
      --narrowest: 5rem;
      max-width: 50rem;
      margin-inline: auto;
    }
    .values {
      display: grid;
      align-items: center;
      grid-template-columns: minmax(0, 1fr);
      gap: 1rem 3rem;
    }
    .chain {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 0.25rem;

      img {
        min-width: 0;
        object-fit: contain;
      }
    }
    @media (min-width: 768px) {
      .values {
        grid-template-columns: 1fr auto 1fr;

        > :first-child {
          text-align: right;
        }
        p {
          margin-bottom: 2.5rem;
        }
      }
      .chain {
        flex-direction: column;
      }
      .arrow {
        rotate: 90deg;
      }
    }
  `,
})
export default class PomberlinAboutUsComponent {
  /**
   * Declared first because the fields below read from it while the component is being constructed.
   */
  private readonly store = inject(Store);

  protected readonly texts = this.store.texts('about');
  /**
   * An empty list stands in where the texts define no values.
   */
  protected readonly values = this.texts.values ?? [];
  /**
   * Goes through the store rather than being used as a plain path in the template.
   */
  protected readonly arrow = this.store.picture('assets/images/vendor/next.png');
}
