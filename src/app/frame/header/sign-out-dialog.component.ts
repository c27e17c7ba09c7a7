/*
 * Draws the question before signing out, shown for as long as the panel "signOut" is open. Cancel
 * closes that panel, and Ok hands over to `HeaderAccount`.
 */
import { Component, inject } from '@angular/core';
import { HeaderPanels } from '../../core/messages/header-panels';
import { DialogComponent } from '../../ui/dialog.component';
import { HeaderAccount } from './header-account';

/** Asks before signing out; opened as the panel "signOut". */
@Component({
  selector: 'app-sign-out-dialog',
  imports: [DialogComponent],
  template: `
    <app-dialog
      heading="Are you sure you want to Log Out?"
      width="26rem"
      [open]="panels.isOpen('signOut')"
      (openChange)="!$event && panels.close('signOut')"
    >
      Click Ok to confirm.
      <button dialogActions type="button" class="btn btn-outline-secondary" (click)="panels.close('signOut')">
        Cancel
      </button>
      <button dialogActions type="button" class="btn btn-primary" id="cancel_btn" (click)="account.logOut()">Ok</button>
    </app-dialog>
  `,
})
export class SignOutDialogComponent {
  protected readonly account = inject(HeaderAccount);
  /**
   * Holds the open state, since the dialog keeps none here. Of the dialog's `openChange` only
   * false is acted on; opening is left to whoever opens the panel.
   */
  protected readonly panels = inject(HeaderPanels);
}
