/*
 * Shows the new arrivals in a tinted band, under a heading that takes a line of shop text and a
 * button as its projected content. HomePage gives both the products and the button's action, which
 * opens the listing without an argument.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BandComponent } from '../../blocks/band.component';
import { HomePage } from '../../home-page';
import { PelvandyHeadingComponent } from './heading.component';
import { PelvandySlidesComponent } from './slides.component';

/**
 * The button's negative block margin cancels its padding, so the area to press grows by 0.625rem
 * above and below while the line keeps its height.
 */
@Component({
  selector: 'app-pelvandy-new-collection',
  imports: [BandComponent, PelvandyHeadingComponent, PelvandySlidesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band tinted>
      <app-pelvandy-heading text="NEW COLLECTION">
        {{ line }}
        <button type="button" class="plain-button" (click)="page.openListing()">Check it out!!!</button>
      </app-pelvandy-heading>
      <app-pelvandy-slides label="New collection" [products]="page.newArrival()" />
    </app-band>
  `,
  styles: `
    button {
      margin-block: -0.625rem;
      padding-block: 0.625rem;
      color: var(--shop-accent-text);
      font-weight: 600;
      text-decoration: underline;
      text-underline-offset: 0.2em;
    }
  `,
})
export class PelvandyNewCollectionComponent {
  protected readonly page = inject(HomePage);
  /**
   * If this text is missing, the interpolation renders as nothing and the button still stands.
   */
  protected readonly line = inject(Store).texts('home').newCollectionLine;
}
