import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../core/shop/store';
import { urlAfterHash } from './sheet-page';

/**
 * The button that leads from the phone's browser back into the app. It has to be pressed: Chrome may refuse to leave by
 * itself, and Safari shows an error where no app is installed.
 */
@Component({
  selector: 'app-back-to-app',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (link) {
      <a class="btn btn-primary btn-lg" [href]="link">Back to the app</a>
    } @else {
      <p>Close this page to go back.</p>
    }
  `,
  styles: ':host { display: grid; }',
})
export class BackToAppComponent {
  private readonly app = inject(Store).environment.phoneApp;
  private readonly url = urlAfterHash();
  /** The app is told of a declined payment, and why. Whether the order is paid it asks itself. */
  protected readonly link = this.app && `${this.app.id}:/${this.url.pathname}${this.url.search}`;
}
