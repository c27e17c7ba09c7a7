/*
 * Shows a fixed list of pages as router links, in two layouts made from the same markup. In narrow
 * windows a button toggles the pop-up, whose open state is held by the `appPopUp` directive and
 * mirrored in the `open` class. From 1200px on, the styles hide the button and lay the list out as
 * a centred row that is visible whatever that state is.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IconComponent } from '../../ui/icon.component';
import { PopUpDirective } from '../pop-up.directive';

/** The restaurant's few pages, always the same. */
@Component({
  selector: 'app-moribel-menu',
  imports: [IconComponent, PopUpDirective, RouterLink],
  template: `
    <div class="header-drop" appPopUp #menu="popUp">
      <button
        type="button"
        class="header-entry"
        aria-label="Menu, Toggle navigation"
        aria-controls="navbarNav"
        [attr.aria-expanded]="menu.isOpen()"
        (click)="menu.toggle()"
      >
        <app-icon name="menu" />Menu
      </button>
      <ul id="navbarNav" class="plain-list header-pop-up header-list" [class.open]="menu.isOpen()">
        @for (page of pages; track page.link) {
          <li>
            <a class="list-row" [routerLink]="page.link" (click)="menu.close()">{{ page.text }}</a>
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
    .header-pop-up {
      width: max-content;
      max-width: calc(100vw - 2 * var(--header-side));
    }
    .list-row {
      font-weight: 600;
    }
    @media (min-width: 1200px) {
      .header-entry {
        display: none;
      }
      .header-pop-up {
        position: static;
        display: flex;
        flex-wrap: wrap;
        justify-content: center;
        width: auto;
        max-width: none;
        padding: 0;
        border: 0;
        box-shadow: none;
        visibility: visible;
        opacity: 1;
      }
      .list-row {
        min-height: 3rem;
        white-space: nowrap;
        padding: 0 1rem;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MoribelMenuComponent {
  protected readonly pages = [
    { text: 'HOME', link: '/' },
    { text: 'MENU', link: '/product' },
    { text: 'TABLE BOOKING', link: '/table-booking' },
    { text: 'GIFT AN EXPERIENCE', link: '/gift-meal' },
    { text: 'ABOUT US', link: '/about-us' },
    { text: 'CONTACT US', link: '/contact-us' },
  ];
}
