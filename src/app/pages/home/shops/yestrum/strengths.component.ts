/*
 * Shows the shop's strengths as a list of promises inside a tinted band, with a link target for
 * learning more.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BandComponent } from '../../blocks/band.component';
import { PromisesComponent } from '../../blocks/promises.component';

@Component({
  selector: 'app-strengths',
  imports: [BandComponent, PromisesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="What makes our products special?" tinted>
      <app-promises learnMoreAt="/about-us" [promises]="strengths" />
    </app-band>
  `,
})
export class StrengthsComponent {
  /**
   * The empty list stands in for a shop without strengths, so the promises still receive an array.
   */
  protected readonly strengths = inject(Store).texts('home', { strengths: [] }).strengths;
}
