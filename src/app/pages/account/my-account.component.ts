/*
 * Places the account panes in tabs and, when a tab is chosen, reaches into its pane to bring it
 * back to the start. The panes sit inside templates, so a query gives undefined until its pane has
 * been rendered, and each handler then does nothing.
 */
import { ChangeDetectionStrategy, Component, viewChild } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { ForCustomerDirective } from '../../customer/for-customer.directive';
import { TabDirective, TabsComponent } from '../../ui/tabs.component';
import { CustomerAddressComponent } from './address-book/customer-address.component';
import { ChangePasswordComponent } from './password/change-password.component';
import { ProfileDetailsComponent } from './profile/profile-details.component';

/** Three tabs. A press on one, also on the open one, puts its pane back to its start. */
@Component({
  selector: 'app-my-account',
  imports: [
    AlertsComponent,
    ChangePasswordComponent,
    CustomerAddressComponent,
    ForCustomerDirective,
    ProfileDetailsComponent,
    TabDirective,
    TabsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 class="visually-hidden">My Account</h1>
    <app-tabs *appForCustomer label="My Account" eager>
      <ng-template appTab="profile" label="Profile Details" (chosen)="profileCheck()">
        <app-profile-details />
      </ng-template>
      <ng-template appTab="addresses" label="Manage Address" (chosen)="manageAddress()">
        <app-customer-address />
      </ng-template>
      <ng-template appTab="password" label="Change Password" (chosen)="passCheck()">
        <app-change-password />
      </ng-template>
    </app-tabs>
  `,
  styles: `
    @use 'frame';

    app-tabs {
      --tab-flex: 1 1 0;
      --tab-gap: 1.5rem;
    }
  `,
})
export class MyAccountComponent {
  private readonly profileDetailsComponent = viewChild(ProfileDetailsComponent);
  private readonly customerAddressComponent = viewChild(CustomerAddressComponent);
  private readonly changePassword = viewChild(ChangePasswordComponent);

  protected profileCheck(): void {
    this.profileDetailsComponent()?.page.reset();
  }

  protected manageAddress(): void {
    // This is the flag of AddressForm itself, so a save that is still running finds its form
    // closed and resolves with false. The addresses are not loaded again.
    this.customerAddressComponent()?.addAddressFlag.set(false);
  }

  protected passCheck(): void {
    // Loads the profile again and clears the passwords and the code step. Nothing here waits for
    // the result, which `void` makes plain.
    void this.changePassword()?.page.open();
  }
}
