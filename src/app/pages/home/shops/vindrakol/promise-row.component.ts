import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PromisesComponent } from '../../blocks/promises.component';

@Component({
  selector: 'app-promise-row',
  imports: [PromisesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <h2 class="visually-hidden">Our promises</h2>
      <div class="container"><app-promises [promises]="promises" /></div>
    </section>
  `,
  styles: `
    section {
      padding-block: clamp(2rem, 5vw, 4rem);
      background: var(--shop-accent-soft);
    }
  `,
})
export class PromiseRowComponent {
  protected readonly promises = inject(Store).texts('home', { promises: [] }).promises;
}
