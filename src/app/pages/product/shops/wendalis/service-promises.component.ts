/*
 * Lists the shop's promises, each a picture with a line of text; the empty alt keeps screen
 * readers from announcing a picture that the text already explains.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';

@Component({
  selector: 'app-service-promises',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="plain-list">
      @for (promise of promises; track $index) {
        <li><img width="40" height="40" alt="" [src]="promise.image" />{{ promise.text }}</li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(5rem, 1fr));
      gap: 0.5rem;
      font-size: clamp(0.75rem, 3.9vw, 0.875rem);
      text-align: center;
    }
    img {
      display: block;
      margin: 0 auto 0.5rem;
    }
  `,
})
export class ServicePromisesComponent {
  /**
   * Read once when the component is created, so the template works on a plain list.
   */
  protected readonly promises = inject(Store).texts('productDetails').promises;
}
