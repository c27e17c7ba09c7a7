/*
 * Shows a call-out with a picture, a text and a button that opens the listing without a category.
 * Picture and text come from the shop's home texts, while the heading and the button's words are
 * fixed in the template.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { HomePage } from '../../home-page';

/**
 * Picture and words share one column on a narrow window and stand side by side above 600 pixels.
 */
@Component({
  selector: 'app-customization',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <div class="call-out">
        <app-whole-picture alt="" [src]="customization?.image" />
        <div class="words">
          <h2 class="section-heading">Precise and Exact Customization</h2>
          <p>{{ customization?.text }}</p>
          <button type="button" class="btn btn-primary" (click)="page.openListing()">SHOP NOW</button>
        </div>
      </div>
    </section>
  `,
  styles: `
    .call-out {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      overflow: hidden;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    app-whole-picture {
      aspect-ratio: 8 / 5;
      min-height: 100%;
    }
    .words {
      align-self: center;
      padding: clamp(1.25rem, 4vw, 4rem);
    }
    h2 {
      margin-bottom: 0.5rem;
    }
    p {
      margin-bottom: 1.25rem;
      color: var(--shop-muted);
    }
    @media (min-width: 600.02px) {
      .call-out {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
    }
  `,
})
export class CustomizationComponent {
  protected readonly page = inject(HomePage);
  /**
   * May be undefined, as no fallback is given. The question marks in the template then leave
   * picture and paragraph without content, while heading and button still show.
   */
  protected readonly customization = inject(Store).texts('home').customization;
}
