/*
 * Draws a welcome panel beside a login form built from two fixed fields. The button has the type
 * "button", so a click does not submit the form but runs `navigate`, which opens the start page
 * whatever was typed. The sign-up link goes through the router as well, without a page load.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';
import { FixedFieldComponent } from './fixed-field.component';

/** A fixed layout that signs nobody in: customers do that at /login-new. */
@Component({
  selector: 'app-login-two',
  imports: [FixedFieldComponent, PictureComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="trail">Sorrelby Store &gt; Login</p>
    <div class="halves">
      <div class="welcome">
        <h1>Customer Login</h1>
        <app-picture ratio="4 / 1" alt="Sorrelby Store" [eager]="true" [src]="logo" />
      </div>
      <div class="py-4">
        <h2 class="fs-5">Login for Registered customers</h2>
        <p>If you have an account, sign in with your phone number.</p>
        <form>
          <app-fixed-field label="Phone Number/Zulvan Id" hint="Your phone number/Zulvan Id" />
          <app-fixed-field label="Password" hint="Your Password" kind="password" />
          <p><a href="">Forgot Password?</a></p>
          <button type="button" class="btn btn-primary w-100" (click)="navigate()">Login</button>
        </form>
        <p class="mt-3 mb-0">Don't have an account? <a routerLink="/sign-up">Sign up</a></p>
      </div>
    </div>
  `,
  styles: `
    @use 'page';

    .welcome {
      display: grid;
      place-content: center stretch;
      place-items: center;
      gap: 0.5rem;
      padding: 1.5rem;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    app-picture {
      --picture-background: none;
      max-width: 16rem;
    }
  `,
})
export class LoginTwoComponent {
  private readonly router = inject(Router);
  /**
   * The store is needed for this one path, so it is not kept in a field; `inject` is allowed here
   * because a field initialiser runs in an injection context.
   */
  protected readonly logo = inject(Store).picture('assets/images/sorby/logo.png');

  /**
   * Takes nothing from the fields. The address is absolute, so it does not depend on the current
   * route, and `void` marks that the outcome of the navigation is not awaited.
   */
  protected navigate(): void {
    void this.router.navigateByUrl('/');
  }
}
