/*
 * Takes the customer from the app on to the gateway's payment page, and offers a way back if that
 * page does not open. The gateway and the order's id come from the part of the URL after the "#".
 * While `leaving` is true a waiting text is shown; once an attempt ends with this page still
 * there, the buttons appear, and one of them starts another attempt.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { namedIn } from '../../order/payment/gateway-forms';
import { GatewayWindow } from '../../order/payment/gateway-window';
import { Gateways } from '../../order/payment/gateways';
import { BackToAppComponent } from './back-to-app.component';
import { cameBack, earlyFormId, opening, urlAfterHash } from './sheet-page';

/** Posts an order's form to its gateway, for the app: the phone's browser opens URLs only. */
@Component({
  selector: 'app-root',
  imports: [BackToAppComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <main>
      @if (leaving()) {
        <p aria-live="polite">{{ opening }}</p>
      } @else {
        <h1>The payment page is not open</h1>
        <p>The app shows whether your order is paid.</p>
        <app-back-to-app />
        <button type="button" class="btn btn-outline-primary" (click)="leave()">Open the payment page</button>
      }
    </main>
  `,
  styles: `
    main {
      display: grid;
      gap: 1rem;
      max-width: 32rem;
      margin-inline: auto;
      padding: 3rem min(1rem, 5vw);
      text-align: center;
    }
    h1 {
      margin: 0;
      font-size: 1.5rem;
    }
    p {
      margin: 0;
    }
  `,
})
export class PaymentFormComponent {
  private readonly gateways = inject(Gateways);
  private readonly window = inject(GatewayWindow);

  protected readonly opening = opening;
  protected readonly leaving = signal(false);

  constructor() {
    // Back from the gateway must not lead there again
    if (!cameBack()) void this.leave();
  }

  protected async leave(): Promise<void> {
    this.leaving.set(true);
    const early = document.getElementById(earlyFormId);
    // A form already in the document is not posted a second time; this only waits for its outcome.
    if (early instanceof HTMLFormElement) await this.window.left();
    else await this.post();
    // Without the early form, the next press on the button goes through `post`.
    early?.remove();
    this.leaving.set(false);
  }

  private async post(): Promise<void> {
    const { gateway: name, orderId } = namedIn(urlAfterHash());
    const gateway = this.gateways.of({ name });
    // With an unknown gateway, one that takes no posted form, or no order id, nothing is sent and
    // `leave` goes on to show the buttons.
    const page = gateway?.posted && orderId ? await gateway.page(orderId, 0) : undefined;
    if (page) await this.window.leaveFor(page);
  }
}
