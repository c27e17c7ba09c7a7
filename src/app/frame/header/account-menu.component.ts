/*
 * Switches on `userLoggedIn` between a button that signs in through `HeaderAccount` and a pop-up
 * menu with the account links. The name on the menu's button comes from `AppService`, cut to what
 * the `name` input allows. Choosing an entry also closes the pop-up, and Logout then goes on to
 * `leave`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { Store } from '../../core/shop/store';
import { IconComponent } from '../../ui/icon.component';
import { HeaderAccount } from './header-account';
import { NameCut } from './header-rows';
import { PopUpDirective } from './pop-up.directive';

/** The way to sign in; for a signed-in customer the menu under their name. */
@Component({
  selector: 'app-account-menu',
  imports: [IconComponent, PopUpDirective, RouterLink],
  template: `
    @if (app.userLoggedIn()) {
      <div class="header-drop" appPopUp #menu="popUp">
        <button
          type="button"
          class="header-entry"
          [attr.aria-expanded]="menu.isOpen()"
          [attr.aria-label]="'Account of ' + shownName()"
          (click)="menu.toggle()"
        >
          @if (!name()?.dots) {
            <app-icon name="user" [filled]="true" />
          }
          <span class="header-entry-text">{{ shownName() }}</span>
        </button>
        <div class="header-pop-up at-end" [class.open]="menu.isOpen()">
          <ul class="plain-list header-list">
            <li><a class="list-row" routerLink="/my-account" (click)="menu.close()">My Account</a></li>
            <li>
              <a class="list-row" [routerLink]="enquiries ? '/enquiry-status' : '/my-orders'" (click)="menu.close()">{{
                enquiries ? 'My Enquiry' : 'My Order'
              }}</a>
            </li>
            <li><button type="button" class="list-row" (click)="menu.close(); leave()">Logout</button></li>
          </ul>
        </div>
      </div>
    } @else {
      <button type="button" class="header-entry" aria-label="Login" (click)="account.logIn()">
        <app-icon name="user" />
        @if (signInText()) {
          <span class="header-entry-text">{{ signInText() }}</span>
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .header-entry-text {
      max-width: clamp(5rem, 26vw - 7rem, 16rem);
      overflow: hidden;
      text-overflow: ellipsis;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccountMenuComponent {
  protected readonly account = inject(HeaderAccount);
  protected readonly app = inject(AppService);
  /**
   * Without a text the sign-in button shows just its icon; its accessible label is "Login" either
   * way.
   */
  readonly signInText = input<string>();
  /**
   * `letters` limits the length of the shown name. `dots` adds the three dots and also takes the
   * user icon off the button.
   */
  readonly name = input<NameCut>();
  readonly confirm = input(false);
  /**
   * Decides label and target of the second entry together: "My Enquiry" with `/enquiry-status` at
   * Trelmont, "My Order" with `/my-orders` elsewhere.
   */
  protected readonly enquiries = inject(Store).is('Trelmont');

  /**
   * With 4 letters and dots, "Jonathan" is shown as "Jona...". Without a `name` input `letters` is
   * undefined, and `slice(0, undefined)` keeps the whole name.
   */
  protected readonly shownName = computed(() => {
    const { letters, dots } = this.name() ?? {};
    return this.app.userName().slice(0, letters) + (dots ? '...' : '');
  });

  /**
   * The click handler has closed the pop-up before this runs. `confirm` is read at the click, so a
   * changed input counts at once.
   */
  protected leave(): void {
    if (this.confirm()) this.account.initialLogout();
    else void this.account.logOut();
  }
}
