import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListingPage } from '../listing-page';

/** Says that a load has failed and offers it again. Every layout shows it above its products. */
@Component({
  selector: 'app-load-failure',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.failed()) {
      <div class="alert alert-warning" role="alert">
        These products could not be loaded.
        <button type="button" class="btn btn-outline-secondary" (click)="page.retry()">Try again</button>
      </div>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .alert {
      display: flex;
      grid-column: 1 / -1;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0.75rem;
    }
  `,
})
export class LoadFailureComponent {
  protected readonly page = inject(ListingPage);
}
