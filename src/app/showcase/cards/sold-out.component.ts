import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Stands in place of the buttons that would sell the goods. The focus comes here when the last piece leaves the cart. */
@Component({
  selector: 'app-sold-out',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<p tabindex="-1">Out of Stock</p>',
  styles: `
    :host {
      display: grid;
      align-items: center;
      min-height: 2.75rem;
    }
    p {
      margin: 0;
      color: var(--bs-danger-text-emphasis);
      font-weight: 600;
    }
  `,
})
export class SoldOutComponent {}
