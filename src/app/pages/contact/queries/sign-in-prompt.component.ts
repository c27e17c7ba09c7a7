/*
 * Shows a notice with a link to the login page and passes that page a contact address in the `url`
 * query parameter. The caller's `withQuery` flag decides which of two addresses goes along.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';

@Component({
  selector: 'app-sign-in-prompt',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p>Please Log in, if you have queries related to your recent purchases</p>
    <a class="btn btn-primary" routerLink="/login-new" [queryParams]="{ url: url() }">LOG IN</a>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 1rem;
      padding: clamp(1rem, 3vw, 1.75rem);
      border-radius: 1rem;
      background: var(--shop-accent-soft);
    }
    p {
      flex: 1 1 14rem;
      margin: 0;
    }
  `,
})
export class SignInPromptComponent {
  /** The query that the customer is writing opens again when they are back. */
  readonly withQuery = input(false);

  /**
   * The router encodes the inner ? and =, so /contact-us?fromLogin=fromLogin stays one value of
   * `url`.
   */
  protected readonly url = computed(() => (this.withQuery() ? '/contact-us?fromLogin=fromLogin' : '/contact-us'));
}
