/*
 * Shows the order number in a dialog that is held open by a constant, so closing it is up to
 * whoever listens to `answered`. The OK button, the dialog's own closing and a customer who goes
 * all emit true. FreeSample.congratulate waits for that answer and reads a missing one as false.
 * The fireworks are worked out once, when the module loads, and are hidden from screen readers.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { DialogComponent } from '../../ui/dialog/dialog.component';

/** Scattered by steps that share no divisor with the field, so that no two stand in a row. */
const fireworks = Array.from({ length: 15 }, (_, index) => ({
  left: 6 + ((index * 37) % 89),
  top: 18 + ((index * 23) % 65),
  delay: (index * 130) % 1100,
  colour: ['#ffd54f', '#ffffff', '#80deea', '#ffab91'][index % 4],
}));

/** Tells a new customer the number of their free sample's order. ×, Escape and a sign-out act as OK. */
@Component({
  selector: 'app-congratulations-dialog',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      heading="Congratulations!!! 🎉"
      width="28rem"
      [open]="true"
      [closeOnBackdrop]="false"
      (openChange)="answered.emit(true)"
    >
      <ng-template>
        <div class="sky" aria-hidden="true">
          @for (burst of fireworks; track $index) {
            <i
              [style.left.%]="burst.left"
              [style.top.%]="burst.top"
              [style.color]="burst.colour"
              [style.animation-delay.ms]="burst.delay"
            ></i>
          }
        </div>
        <p class="mb-0">
          On being in the first 1000 users. your order confirmation number is <strong>{{ offerOrderId() }}</strong>.
          sign in to track status of delivery.
        </p>
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="answered.emit(true)">OK</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  styles: `
    .sky {
      position: relative;
      height: 8rem;
      margin-bottom: 1rem;
      overflow: hidden;
      border-radius: 0.75rem;
      background: var(--shop-accent);
    }
    i {
      position: absolute;
      width: 2.75rem;
      height: 2.75rem;
      margin: -1.375rem;
      background: repeating-conic-gradient(currentcolor 0 7deg, transparent 7deg 30deg);
      mask: radial-gradient(closest-side, transparent 40%, #000 45% 95%, transparent);
    }
    i:nth-child(odd) {
      scale: 0.6;
    }
    /* over within five seconds, and then it stands still */
    @media (prefers-reduced-motion: no-preference) {
      i {
        animation: burst 1.2s ease-out 3 backwards;
      }
    }
    @keyframes burst {
      from {
        opacity: 0;
        transform: scale(0.1);
      }
    }
  `,
})
export class CongratulationsDialogComponent {
  /**
   * FreeSample.congratulate opens the dialog only for a number that is not empty, so the sentence
   * has no gap.
   */
  readonly offerOrderId = input.required<string>();
  readonly answered = output<boolean>();

  /**
   * A template reaches only members of its class, hence this field for the constant. Index 3, for
   * example, gives left 6 + 111 % 89 = 28, top 18 + 69 % 65 = 22, a delay of 390 ms and the fourth
   * colour. The longest delay is 1040 ms, at index 8; with three runs of 1.2 s that burst ends
   * after 4.64 s.
   */
  protected readonly fireworks = fireworks;

  /**
   * Answers for the customer who is gone, so that the caller waiting in congratulate can go on.
   */
  constructor() {
    whenCustomerGoes(() => this.answered.emit(true));
  }
}
