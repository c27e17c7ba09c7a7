/*
 * Shows a sign-in button to a visitor, and to a signed-in customer a button with their name that
 * opens a menu of pages ending in "Logout". `userLoggedIn` alone decides between the two. Signing
 * in and out is handed to `HeaderAccount`, while the pop-up directive keeps whether the menu is
 * open.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { AppService } from '../../../core/requests/app.service';
import { IconComponent } from '../../../ui/icon.component';
import { HeaderAccount } from '../header-account';
import { AccountEntry, NameCut, myAccount, myOrder } from './header-entries';
import { PopUpDirective } from '../../pop-up.directive';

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
          @if (!name()?.withoutIcon) {
            <app-icon name="user" [filled]="true" />
          }
          <span class="header-entry-text name">{{ shownName() }}</span>
        </button>
        <div class="header-pop-up at-end" [class.open]="menu.isOpen()">
          <ul class="plain-list header-list">
            @for (entry of pages(); track entry.link) {
              <li>
                <a class="list-row" [routerLink]="entry.link" (click)="menu.close(); panels.close('mySidenav')">{{
                  entry.label
                }}</a>
              </li>
            }
            <li><button type="button" class="list-row" (click)="menu.close(); leave()">Logout</button></li>
          </ul>
        </div>
      </div>
    } @else {
      <button type="button" class="header-entry" [attr.aria-label]="signInText() ?? 'Login'" (click)="account.logIn()">
        @if (!signInWithoutIcon()) {
          <app-icon name="user" />
        }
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
    .name {
      max-width: var(--header-name-room, clamp(5rem, 26vw - 7rem, 16rem));
      overflow: hidden;
      text-overflow: ellipsis;
    }
    /* a phone may have too little room to the left of the name */
    @media (max-width: 420px) {
      .header-pop-up {
        min-width: 10rem;
      }
    }
    :host(.line) .header-entry {
      justify-content: start;
      width: 100%;
      min-height: 3rem;
      padding-block: 0.5rem;
      background: var(--shop-accent-soft);
      text-align: left;
      white-space: normal;
    }
    :host(.line) .name {
      max-width: none;
      font-size: min(1em, 4vw);
      overflow-wrap: anywhere;
    }
    :host(.line) .header-pop-up {
      width: 100%;
      min-width: 0;
    }
  `,
  host: { '[class.line]': 'line()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccountMenuComponent {
  protected readonly account = inject(HeaderAccount);
  protected readonly app = inject(AppService);
  /**
   * Closed when a page is chosen, since this menu can itself be a line of that panel. `logIn` and
   * `logOut` close it on their own.
   */
  protected readonly panels = inject(HeaderPanels);
  /**
   * Serves as the visible text and as the accessible name. Without it the button shows no text and
   * is announced as "Login".
   */
  readonly signInText = input<string>();
  /**
   * To be set only together with `signInText`; without either icon or text the button would have
   * nothing to show.
   */
  readonly signInWithoutIcon = input(false, { transform: booleanAttribute });
  /**
   * Concerns signed-in customers only. Left out, the whole name is shown with the icon.
   */
  readonly name = input<NameCut>();
  /** The pages above "Logout", where they are not the account and the orders. */
  readonly entries = input<readonly AccountEntry[]>();
  readonly confirm = input(false, { transform: booleanAttribute });
  /** One line of a panel instead of a part of a bar. */
  readonly line = input(false, { transform: booleanAttribute });

  /**
   * The fallback applies only when `entries` is not set: an empty array is kept and leaves
   * "Logout" alone in the menu. The template tracks the rows by `link`, so no two entries should
   * share one.
   */
  protected readonly pages = computed(() => this.entries() ?? [myAccount, myOrder]);
  protected readonly shownName = computed(() => {
    // Without `letters`, `slice(0, undefined)` keeps the whole name. The dots are added whatever
    // the length: `{ letters: 4, dots: '..' }` turns "Katharine" into "Kath.." and "Ann" into
    // "Ann..".
    const { letters, dots = '' } = this.name() ?? {};
    return this.app.userName().slice(0, letters) + dots;
  });

  protected leave(): void {
    // `initialLogout` only puts the question, so on that path nothing here signs the customer out.
    // `logOut` starts at once, and its promise is left alone because no step here depends on its
    // end.
    if (this.confirm()) this.account.initialLogout();
    else void this.account.logOut();
  }
}
