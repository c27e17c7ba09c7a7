/*
 * Shows one fixed picture, asking for a 20 to 7 box that it covers.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

@Component({
  selector: 'app-wide-banner',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-picture ratio="20 / 7" fit="cover" [src]="banner" />',
  styles: 'app-picture { border-radius: 0.75rem; }',
})
export class WideBannerComponent {
  /**
   * Resolved through Store once, at creation; the path itself is not tied to a product.
   */
  protected readonly banner = inject(Store).picture('assets/images/hestimor/wide-banner.jpg');
}
