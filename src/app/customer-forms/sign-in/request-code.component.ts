/*
 * Draws a button that runs a callback handed in by the parent, so the same button can start a
 * different request on each password screen. While the sign-in state is busy it is marked as
 * disabled, but a click still reaches the callback.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SignInState } from '../../customer/sign-in/sign-in-state';

/** Asks for a one-time code in place of the password. It stands below the password's SIGN IN. */
@Component({
  selector: 'app-request-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p>OR</p>
    <button
      type="button"
      class="btn btn-outline-primary w-100"
      [attr.aria-disabled]="state.busy() || null"
      (click)="request()()"
    >
      REQUEST OTP
    </button>
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      gap: 1rem;
      margin-block: 1rem;
      color: var(--shop-muted);
      font-size: 0.875rem;

      &::before,
      &::after {
        content: '';
        flex: 1;
        border-top: 1px solid var(--shop-line);
      }
    }
    [aria-disabled] {
      cursor: progress;
      opacity: 0.6;
    }
  `,
})
export class RequestCodeComponent {
  /**
   * `|| null` takes the attribute away when idle; the `[aria-disabled]` style matches any value,
   * even "false".
   */
  protected readonly state = inject(SignInState);

  /**
   * The template's `request()()` reads the input, then calls the function it holds.
   */
  readonly request = input.required<() => unknown>();
}
