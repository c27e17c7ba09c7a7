/*
 * Draws a question with a button that emits `resend` at each click; asking for the new code is
 * left to the parent.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';

@Component({
  selector: 'app-resend-line',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    Didn't get the code?
    <button type="button" class="btn btn-link px-2" (click)="resend.emit()">Resend Code</button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      color: var(--shop-muted);
    }
  `,
})
export class ResendLineComponent {
  readonly resend = output();
}
