import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { ForCustomerDirective } from '../../customer/for-customer.directive';
import { ProfileDetailsComponent } from './profile/profile-details.component';

/** A frame around the profile. Nothing in its strip leads anywhere, so none of it is a control. */
@Component({
  selector: 'app-wishlist',
  imports: [AlertsComponent, ForCustomerDirective, ProfileDetailsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 class="visually-hidden">My Account</h1>
    <ul class="plain-list">
      <li aria-current="true">Profile Details</li>
      <li>Manage Address</li>
      <li>Change Password</li>
      <li>Create a list</li>
    </ul>
    <app-profile-details *appForCustomer />
  `,
  styles: `
    @use 'frame';

    :host {
      container-type: inline-size;
    }
    ul {
      display: flex;
      margin-bottom: 1.5rem;
      box-shadow: inset 0 -1px var(--shop-line);
    }
    li {
      display: grid;
      place-items: center;
      min-height: 2.75rem;
      padding: 0.25rem clamp(0.5rem, 2vw, 1.25rem);
      border-bottom: 3px solid transparent;
      color: var(--shop-muted);
      line-height: 1.25;
      text-align: center;
    }
    li:last-child {
      margin-left: auto;
    }
    [aria-current] {
      border-color: var(--shop-accent);
      color: var(--shop-accent-text);
      font-weight: 600;
    }
    /* very large letters */
    @container (max-width: 16rem) {
      ul {
        flex-wrap: wrap;
      }
    }
  `,
})
export class WishlistComponent {}
