/*
 * Shows the selected outlet on a button, the other choices in a pop-up, and the outlet's telephone
 * number beside them if it has one. Picking a branch closes the pop-up, hands the outlet to
 * `branchChange` and follows the link to the home page. No outlet state is kept here: both the
 * list and the selection are read from `HeaderOutlets`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IconComponent } from '../../ui/icon.component';
import { PopUpDirective } from '../pop-up.directive';
import { HeaderOutlets } from './header-outlets';

/** The outlet that the customer has in mind, and its telephone number. */
@Component({
  selector: 'app-outlet-row',
  imports: [IconComponent, PopUpDirective, RouterLink],
  template: `
    <div class="header-drop" appPopUp #menu="popUp">
      <button type="button" class="header-entry" [attr.aria-expanded]="menu.isOpen()" (click)="menu.toggle()">
        <app-icon name="location" />
        <span class="visually-hidden">Outlet </span>
        @if (outlets.selected(); as outlet) {
          <span class="name">{{ outlet.name }}</span>
          <app-icon name="chevron-down" />
        }
      </button>
      <ul class="plain-list header-pop-up header-list" [class.open]="menu.isOpen()">
        @for (outlet of outlets.branches(); track $index) {
          <li>
            <a class="list-row" routerLink="/" (click)="menu.close(); outlets.branchChange(outlet)">{{
              outlet.name
            }}</a>
          </li>
        }
      </ul>
    </div>
    @if (outlets.selected()?.phone; as mobileNumber) {
      <span class="phone"><app-icon name="phone" />{{ mobileNumber }}</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0 0.5rem;
      padding-inline: var(--header-side);
      border-bottom: 1px solid var(--shop-line);
      font-size: clamp(0.8125rem, 3vw, 0.9375rem);
    }
    .header-drop {
      flex: 1 1 6rem;
      min-width: 0;
    }
    .header-entry {
      display: flex;
      justify-content: start;
      gap: 0.25rem;
      max-width: 100%;
      padding-inline: 0.25rem;
    }
    :host app-icon {
      flex: none;
      color: var(--shop-accent-text);
      font-size: 1.125em;
    }
    .name {
      overflow: hidden;
      text-overflow: ellipsis;
    }
    .list-row {
      font-size: 1rem;
      white-space: nowrap;
    }
    .phone {
      display: flex;
      flex: none;
      align-items: center;
      gap: 0.375rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OutletRowComponent {
  /**
   * The instance that `HeaderComponent` provides and starts to fill, so it can still be empty at
   * the first draw. Until there is a selection, the button has only its location icon and the
   * hidden word 'Outlet', without a name or an arrow. The branches are tracked by index, so two
   * with the same name cannot clash as keys.
   */
  protected readonly outlets = inject(HeaderOutlets);
}
