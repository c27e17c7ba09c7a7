/*
 * Shows the shop's promises in a tinted band. The heading is visually hidden, which leaves it to
 * screen readers.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BandComponent } from '../../blocks/band.component';
import { PromisesComponent } from '../../blocks/promises.component';

@Component({
  selector: 'app-promise-row',
  imports: [BandComponent, PromisesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band tinted>
      <h2 class="visually-hidden">Our promises</h2>
      <app-promises [promises]="promises" />
    </app-band>
  `,
})
export class PromiseRowComponent {
  /**
   * Without promises in the texts the inner block receives an empty list.
   */
  protected readonly promises = inject(Store).texts('home', { promises: [] }).promises;
}
