/*
 * Moves between three states kept in HeaderData: the image, the title as text after the image has
 * failed, or an empty link while neither is known. The error handler clears the address and sets
 * the flag together, since the image branch is tested first.
 */
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../core/store';
import { HeaderData } from './header-data';

/** The shop's logo, leading home. Its room is kept free until it arrives. */
@Component({
  selector: 'app-header-logo',
  imports: [RouterLink],
  template: `
    <a routerLink="/" class="header-logo" [style.--logo-height.px]="height()" [attr.aria-label]="store.title + ', home page'">
      @if (data.logoImage) {
        <img [src]="data.logoImage" alt="" (error)="data.logoImage = undefined; data.logoMissing = true" />
      } @else if (data.logoMissing) {
        <span>{{ store.title }}</span>
      }
    </a>
  `,
})
export class HeaderLogoComponent {
  protected readonly data = inject(HeaderData);
  protected readonly store = inject(Store);
  readonly height = input(50);
}
