/*
 * Shows a fixed list of links, folded behind a button in narrow windows and laid out as a row from
 * 1200px on. The signal `open` joins the parts: the button flips it, a click on a link sets it to
 * false, and the template turns it into the class `open` and the button's `aria-expanded`. In wide
 * windows the styles hide the button and show the list with or without that class.
 */
import { Component, signal } from '@angular/core';
import { IconComponent } from '../../ui/icon.component';

/** The restaurant's few pages, always the same. */
@Component({
  selector: 'app-moribel-menu',
  imports: [IconComponent],
  template: `
    <button type="button" aria-label="Toggle navigation" aria-controls="navbarNav" [attr.aria-expanded]="open()" (click)="open.set(!open())">
      <app-icon name="menu" />Menu
    </button>
    <ul id="navbarNav" class="plain-list" [class.open]="open()">
      @for (page of pages; track page.address) {
        <li><a [href]="page.address" (click)="open.set(false)">{{ page.text }}</a></li>
      }
    </ul>
  `,
  styles: `
    :host { position: relative; display: block; }
    button, a { display: flex; align-items: center; gap: 0.5rem; min-height: 2.75rem; padding: 0 0.75rem; border: 0; border-radius: 0.5rem; background: none; color: inherit; font-weight: 600; text-decoration: none; white-space: nowrap; }
    button { padding: 0 0.5rem; }
    app-icon { font-size: 1.5rem; }
    button:hover, a:hover { color: var(--shop-accent-text); }
    ul:not(.open) { display: none; }
    ul { position: absolute; z-index: 1; top: 100%; left: 0; min-width: 15rem; padding: 0.5rem; border: 1px solid var(--shop-line); border-radius: 0.75rem; background: #fff; box-shadow: var(--shop-shadow); }
    @media (min-width: 1200px) {
      button { display: none; }
      ul, ul:not(.open) { position: static; display: flex; justify-content: center; padding: 0; border: 0; box-shadow: none; }
      a { min-height: 3rem; padding: 0 1rem; }
    }
  `,
})
export class MoribelMenuComponent {
  /**
   * Starts folded. The links have to fold the list themselves, because a change of the address's
   * hash alone does not reload the page.
   */
  protected readonly open = signal(false);
  /**
   * The template tracks entries by `address`, so no two may share one.
   */
  protected readonly pages = [
    { text: 'HOME', address: '#/' },
    { text: 'MENU', address: '#/product' },
    { text: 'TABLE BOOKING', address: '#/table-booking' },
    { text: 'GIFT AN EXPERIENCE', address: '#/gift-meal' },
    { text: 'ABOUT US', address: '#/about-us' },
    { text: 'CONTACT US', address: '#/contact-us' },
  ];
}
