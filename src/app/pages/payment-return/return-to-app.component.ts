import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BackToAppComponent } from './back-to-app.component';
import { OutcomeComponent } from './outcome.component';
import { urlAfterHash } from './sheet-page';

/**
 * Where a gateway leads the app's customers in the phone's browser. She is a stranger here: order, cart and checkout are
 * in the app. So is the reason of a failure, which anybody can write into a URL.
 */
@Component({
  selector: 'app-root',
  imports: [BackToAppComponent, OutcomeComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <main>
      <app-outcome [heading]="failed ? 'Oops! Payment Failed' : 'We have received your Order'" [failed]="failed">
        <p class="mb-0">
          {{
            failed
              ? 'Your cart is still where you left it. You can try again there.'
              : 'You can find it among your orders.'
          }}
        </p>
      </app-outcome>
      <app-back-to-app />
      <a class="btn btn-link" href="/">Go to the website</a>
    </main>
  `,
  styles: `
    main {
      display: grid;
      gap: 0.5rem;
      max-width: 32rem;
      margin-inline: auto;
      padding: 0 min(1rem, 5vw) 3rem;
    }
  `,
})
export class ReturnToAppComponent {
  private readonly url = urlAfterHash();
  protected readonly failed = this.url.pathname === '/cancellation';
}
