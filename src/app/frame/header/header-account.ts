import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { LoginService } from '../../core/messages/event-buses';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Store } from '../../core/shop/store';
import { signInFor } from '../../customer/account-holder';
import { SignOutService } from '../../customer/sign-out.service';
import { SignOutQuestion } from '../../customer-forms/sign-out-question';

/** Pages for signing in and registering. Nobody is sent back to one of them after signing in. */
const entrances = /^\/(login-new|login-two|sign-up|forgot-password|member-register)\b/;

/** Signing in and out from the header. */
@Injectable({ providedIn: 'root' })
export class HeaderAccount {
  private readonly app = inject(AppService);
  private readonly location = inject(Location);
  private readonly login = inject(LoginService);
  private readonly panels = inject(HeaderPanels);
  private readonly router = inject(Router);
  private readonly signOut = inject(SignOutService);
  private readonly signOutQuestion = inject(SignOutQuestion);
  private readonly store = inject(Store);

  logIn(): Promise<boolean> {
    this.panels.close('mySidenav');
    if (this.store.is('Vindrakol')) this.login.updateAdminFormEvent({ name: 'ask_login' });
    if (this.store.is('Tovrin') && this.app.userLoggedIn()) return this.router.navigateByUrl('/my-account');
    if (this.store.is('SorrelbyStore')) return this.router.navigateByUrl('/login-two');
    // not the router's, which is "/" until the visit's first page has opened
    const url = this.location.path() || '/';
    if (!entrances.test(url)) return this.router.navigateByUrl(signInFor(this.router, url));
    // pressed on the sign-in page itself, it keeps the URL that leads back
    return this.router.navigate(['/login-new'], { queryParams: this.router.parseUrl(url).queryParams });
  }

  /** Asks first. */
  initialLogout(): void {
    void this.signOutQuestion.ask();
  }

  async logOut(): Promise<void> {
    this.panels.close('mySidenav');
    await this.signOut.signOut(this.store.has('navigationBar') ? 'navigationBar' : 'header');
  }
}
