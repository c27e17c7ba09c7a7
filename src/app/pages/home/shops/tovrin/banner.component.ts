/*
 * Wraps the shared banner to give it captions from this shop's home texts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BannerComponent } from '../../../../showcase/banner/banner.component';

@Component({
  selector: 'app-tovrin-banner',
  imports: [BannerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-banner [captions]="captions" />',
})
export class TovrinBannerComponent {
  /**
   * Falls back to an empty list, so a shop without bannerLines still passes an array.
   */
  protected readonly captions = inject(Store).texts('home', { bannerLines: [] }).bannerLines;
}
