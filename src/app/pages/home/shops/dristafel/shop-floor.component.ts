/*
 * Shows two pictures and a claim with its text, all from the shop's settings, in a grid that
 * changes with the window. Up to 600px they stack; between 600px and 992px the pictures share the
 * first row and the words span the second; from 992px all three stand side by side in template
 * order. The label lies on the corner of the first picture because its wrapper is positioned, and
 * it disappears on screens 1441px to 1536px wide, whatever the window's width.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';

/** Where the seals are made and tested. */
@Component({
  selector: 'app-shop-floor',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <div class="floor">
        <div class="works">
          <app-whole-picture alt="The shop floor" [src]="texts.shopFloor?.image" />
          <span>SHOP FLOOR</span>
        </div>
        <div class="words">
          <h2>{{ texts.claim }}</h2>
          <p>{{ texts.shopFloor?.text }}</p>
        </div>
        <app-whole-picture alt="The laboratory" [src]="texts.shopFloor?.laboratory" />
      </div>
      <hr />
    </section>
  `,
  styles: `
    .floor {
      display: grid;
      gap: clamp(1.25rem, 2.5vw, 2rem);
      align-items: center;
    }
    .works {
      position: relative;
    }
    app-whole-picture {
      aspect-ratio: 4 / 3;
      border-radius: 0.75rem;
    }
    span {
      position: absolute;
      top: 0;
      left: 0;
      padding: 0.5rem 1rem;
      border-radius: 0.75rem 0;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: 0.875rem;
      font-weight: 700;
      letter-spacing: 0.06em;
    }
    h2 {
      margin-bottom: 0.75rem;
      padding-left: 1rem;
      border-left: 4px solid var(--shop-accent);
      font-size: clamp(1.125rem, 1.8vw, 1.375rem);
      line-height: 1.3;
    }
    p {
      margin: 0 0 0 1.25rem;
      color: var(--shop-muted);
    }
    hr {
      margin: clamp(2rem, 5vw, 4rem) 0 0;
      border-color: var(--shop-line);
      opacity: 1;
    }
    @media (600px < width < 992px) {
      .floor {
        grid-template-columns: 1fr 1fr;
      }
      .words {
        grid-area: 2 / span 2;
      }
    }
    @media (min-width: 992px) {
      .floor {
        grid-template-columns: repeat(3, 1fr);
      }
    }
    /* By the device's screen, not by the window. */
    @media (min-device-width: 1441px) and (max-device-width: 1536px) {
      span {
        display: none;
      }
    }
  `,
})
export class ShopFloorComponent {
  /**
   * The group shopFloor may be missing, hence the ?. in the template: the pictures then get
   * undefined as their source, while the claim still shows.
   */
  protected readonly texts = inject(Store).texts('home');
}
