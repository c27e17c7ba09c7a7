/*
 * Shows the shop's advertisement picture with a button laid over it that opens the listing without
 * a category.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { HomePage } from '../../home-page';

/**
 * The min() keeps the button inside a low picture. At 400px height 66% gives 264px; at 120px it
 * would give 79px, so 100% - 3.125rem wins with 70px, enough for the 44px button.
 */
@Component({
  selector: 'app-plant-advertisement',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-whole-picture ratio="20 / 7" alt="" [src]="picture" />
    <button type="button" class="btn btn-primary" (click)="page.openListing()">SHOP NOW</button>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    /* Below the picture's words. */
    .btn {
      position: absolute;
      top: min(66%, 100% - 3.125rem);
      left: 12.75%;
      min-height: 2.75rem;
    }
  `,
})
export class AdvertisementComponent {
  protected readonly page = inject(HomePage);
  protected readonly picture = inject(Store).texts('home').advertisement;
}
