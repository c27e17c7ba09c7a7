/*
 * Renders a sign-up page from fixed fields, a tick box and links. The template binds no form group
 * and no click handler, and the Sign Up button is of type button and stands outside the form
 * element, so a press submits nothing. The one value worked out here is the website name in the
 * heading; the rest is literal template text.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../core/shop/store';
import { FixedFieldComponent } from './fixed-field.component';

/** A fixed layout that registers nobody: customers do that at /login-new. */
@Component({
  selector: 'app-sign-up',
  imports: [FixedFieldComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="trail">Sorrelby Store &gt; Signup</p>
    <h1>
      Signup to <a routerLink="/">{{ website }}</a>
    </h1>
    <p>No account yet? Sign up with your mobile number.</p>
    <form class="halves">
      <app-fixed-field label="First Name" hint="Your First Name" />
      <app-fixed-field label="Last Name" hint="Your Last Name" />
      <app-fixed-field label="Zulvan Id" hint="Your Zulvan Id">
        <div class="form-text">Don't have an Zulvan Id? <a href="">to Sign up</a></div>
      </app-fixed-field>
      <app-fixed-field label="Mobile Number" hint="Your Mobile Number" inputmode="numeric" />
      <app-fixed-field label="Home City" hint="Your City" />
      <app-fixed-field label="Home Zipcode" hint="Your Shipping Address" inputmode="numeric" />
      <app-fixed-field label="Password" hint="Your Password" kind="password" />
      <app-fixed-field label="Confirm Password" hint="Your Confirm Password" kind="password" />
    </form>
    <label class="form-check mb-3">
      <input class="form-check-input" type="checkbox" aria-required="true" />
      I'v read and agree with <a routerLink="/">terms of service</a> and our <a routerLink="/">privacy policy</a>
    </label>
    <button type="button" class="btn btn-primary px-5">Sign Up</button>
    <p class="mt-3 mb-0">Already have an account? <a routerLink="/login-two">Login</a></p>
  `,
  styles: `
    @use 'page';
  `,
})
export class SignUpComponent {
  /**
   * Has to stand above website: field initialisers run from top to bottom, and the next one reads
   * this.store.
   */
  private readonly store = inject(Store);
  /**
   * Read once when the component is created and kept as a plain value, not a signal, so the
   * heading does not follow a later change.
   */
  protected readonly website = this.store.texts('contact', { website: this.store.identity.DOMAIN_NAME }).website;
}
