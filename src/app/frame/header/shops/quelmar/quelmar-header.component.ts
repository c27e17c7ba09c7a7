/*
 * Wraps the generic header and hands it content marked `instead`, which depends on whether someone
 * is signed in. A signed-in customer gets an account menu; anyone else gets a button that toggles
 * a pop-up with one link for users and one for members. Each link closes the pop-up itself, since
 * a router link does not reload the page and so would not clear it away.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppService } from '../../../../core/requests/app.service';
import { IconComponent } from '../../../../ui/icon.component';
import { GenericHeaderComponent } from '../../generic/generic-header.component';
import { AccountMenuComponent } from '../../pieces/account-menu.component';
import { myAccount } from '../../pieces/header-entries';
import { PopUpDirective } from '../../../pop-up.directive';

/** The association sells nothing: it has no cart and no orders, and its members register apart from its visitors. */
@Component({
  selector: 'app-quelmar-header',
  imports: [AccountMenuComponent, GenericHeaderComponent, IconComponent, PopUpDirective, RouterLink],
  template: `
    <app-generic-header>
      <div instead>
        @if (app.userLoggedIn()) {
          <app-account-menu [entries]="account" />
        } @else {
          <div class="header-drop" appPopUp #menu="popUp">
            <button type="button" class="header-entry" [attr.aria-expanded]="menu.isOpen()" (click)="menu.toggle()">
              <app-icon name="user" /><span class="header-entry-text">User/Member Login</span>
            </button>
            <div class="header-pop-up at-end" [class.open]="menu.isOpen()">
              <ul class="plain-list header-list">
                <li><a class="list-row" routerLink="/login-new" (click)="menu.close()">User Login/Register</a></li>
                <li><a class="list-row" routerLink="/member-register" (click)="menu.close()">Member Register</a></li>
              </ul>
            </div>
          </div>
        }
      </div>
    </app-generic-header>
  `,
  styles: ':host { --header-name-room: clamp(7rem, 28vw - 4rem, 22rem); display: contents; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuelmarHeaderComponent {
  /**
   * Its login state is asked for in the template, so the two forms are never shown together.
   */
  protected readonly app = inject(AppService);
  /**
   * The account page is the only entry handed to the menu. The array is made once per component,
   * so the menu's input stays the same between renders.
   */
  protected readonly account = [myAccount];
}
