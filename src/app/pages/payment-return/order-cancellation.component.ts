import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { OutcomeComponent } from './outcome.component';
import { ReturnedOrder } from './returned-order';

/** After a payment that failed. It clears nothing, so the same order can be tried again. */
@Component({
  selector: 'app-order-cancellation',
  imports: [OutcomeComponent, RouterLink],
  providers: [ReturnedOrder],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-outcome heading="Oops! Payment Failed" [failed]="true">
      @if (returned.reason(); as reason) {
        <p class="reason" role="alert">{{ reason }}</p>
      }
      <p class="mb-1">
        Payment for Order Number <b>{{ returned.order()?.order_number }}</b> could not be processed.
      </p>
      <p>Please try again.</p>
    </app-outcome>
    <div class="ways">
      <a class="btn btn-outline-primary" routerLink="/">Back to Home</a>
      <a class="btn btn-primary" routerLink="/checkout-new">Try Again</a>
    </div>
  `,
  styles: `
    :host {
      display: block;
      max-width: 32rem;
      margin-inline: auto;
      padding: 0 1rem 3rem;
    }
    .reason {
      padding: 0.75rem 1rem;
      border: 1px solid #efb9b5;
      border-radius: 0.5rem;
      background: #fde7e7;
      color: #8f1d14;
    }
    .ways {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 0.75rem;
    }
  `,
})
export class OrderCancellationComponent {
  protected readonly returned = inject(ReturnedOrder);
}
