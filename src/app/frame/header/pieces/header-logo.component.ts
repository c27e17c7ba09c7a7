/*
 * Wraps the logo in a link to the home page and picks its content in a fixed order: the image
 * given by the parent, then the image held by the shared header data, then the shop's title as
 * text once that data reports the logo missing. If none applies, the link is empty but CSS still
 * gives it its size, 3.75 times as wide as high. An image from the shared data that fails to load
 * is reported back with `showLogo(undefined)`.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { HeaderData } from '../header-data';

/** The shop's logo, leading home. Its room is kept free until it arrives. */
@Component({
  selector: 'app-header-logo',
  imports: [RouterLink],
  template: `
    <a routerLink="/" [style.--logo-height.px]="height()" [attr.aria-label]="store.title + ', home page'">
      @if (fixed(); as logo) {
        <img [src]="logo" alt="" />
      } @else if (data.logoImage(); as logo) {
        <img [src]="logo" alt="" (error)="data.showLogo(undefined)" />
      } @else if (data.logoMissing()) {
        <span>{{ store.title }}</span>
      }
    </a>
  `,
  styles: `
    :host {
      flex: 0 1 auto;
      min-width: 0;
    }
    a {
      display: flex;
      align-items: center;
      width: calc(3.75 * var(--logo-height));
      max-width: 100%;
      height: var(--logo-height);
      color: var(--shop-ink);
      font-size: 1.375rem;
      font-weight: 700;
      text-decoration: none;
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
      object-position: var(--logo-place, left);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderLogoComponent {
  protected readonly data = inject(HeaderData);
  protected readonly store = inject(Store);
  /**
   * In pixels, and it sets the width too: 50 gives a box of 187.5 by 50, narrower where the bar
   * has less room.
   */
  readonly height = input(50);
  /** In place of the header's logo. */
  readonly fixed = input<string>();
}
