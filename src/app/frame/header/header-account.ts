import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { LoginService } from '../../core/messages/event-buses';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Store } from '../../core/shop/store';
import { SignOutService } from '../../customer/sign-out.service';
import { SignOutQuestion } from '../../customer-forms/sign-out-question';

/** Signing in and out from the header. */
@Injectable({ providedIn: 'root' })
export class HeaderAccount {
  private readonly app = inject(AppService);
  private readonly login = inject(LoginService);
  private readonly panels = inject(HeaderPanels);
  private readonly router = inject(Router);
  private readonly signOut = inject(SignOutService);
  private readonly signOutQuestion = inject(SignOutQuestion);
  private readonly store = inject(Store);

  logIn(): Promise<boolean> {
    if (this.store.is('Vindrakol')) this.login.updateAdminFormEvent({ name: 'ask_login' });
    if (this.store.is('Tovrin') && this.app.userLoggedIn()) return this.router.navigateByUrl('/my-account');
    return this.router.navigateByUrl(this.store.is('SorrelbyStore') ? '/login-two' : '/login-new');
  }

  /** Asks first. */
  initialLogout(): void {
    void this.signOutQuestion.ask();
  }

  async logOut(): Promise<void> {
    this.panels.close('mySidenav');
    await this.signOut.signOut('header');
  }
}
