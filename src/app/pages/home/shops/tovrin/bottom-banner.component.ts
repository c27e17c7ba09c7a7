/*
 * Shows one wide picture as a button that opens the course listing through the home page, with no
 * category passed. The picture's address comes from the shop's home texts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { HomePage } from '../../home-page';
import { TovrinPictureComponent } from './picture.component';

@Component({
  selector: 'app-tovrin-bottom-banner',
  imports: [TovrinPictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (bottomBanner) {
      <div class="container section">
        <button type="button" class="plain-button" aria-label="All courses" (click)="page.openListing()">
          <app-tovrin-picture ratio="20 / 7" [src]="bottomBanner" />
        </button>
      </div>
    }
  `,
  styles: `
    button {
      display: block;
      width: 100%;
      border-radius: 0.75rem;
    }
  `,
})
export class TovrinBottomBannerComponent {
  protected readonly page = inject(HomePage);
  protected readonly bottomBanner = inject(Store).texts('home').bottomBanner;
}
