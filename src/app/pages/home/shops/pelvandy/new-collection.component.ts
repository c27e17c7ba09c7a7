import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomePage } from '../../home-page';
import { PelvandyHeadingComponent } from './heading.component';
import { PelvandySlidesComponent } from './slides.component';

@Component({
  selector: 'app-pelvandy-new-collection',
  imports: [PelvandyHeadingComponent, PelvandySlidesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container">
      <app-pelvandy-heading text="NEW COLLECTION">
        Customer's favorite products this week. What's so special?
        <button type="button" class="plain-button" (click)="page.openListing()">Check it out!!!</button>
      </app-pelvandy-heading>
      <app-pelvandy-slides label="New collection" [products]="page.newArrival()" />
    </section>
  `,
  styles: `
    :host {
      display: block;
      padding-block: clamp(2rem, 5vw, 4rem);
      background: var(--shop-accent-soft);
    }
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
}
