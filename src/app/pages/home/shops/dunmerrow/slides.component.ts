/*
 * Shows the slides from the shop's settings in a centred slideshow. It takes ten twelfths of its
 * parent's width up to 100rem, a limit reached when the parent is 120rem wide.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SlideshowComponent } from '../../../../ui/carousel/slideshow.component';

@Component({
  selector: 'app-dunmerrow-slides',
  imports: [SlideshowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: ` <app-slideshow id="myCarousel" label="Our wires" [slides]="slides" /> `,
  styles: `
    app-slideshow {
      --slideshow-corner: 0.75rem;
      width: calc(100% * 10 / 12);
      max-width: 100rem;
      margin: clamp(2rem, 5vw, 4rem) auto 0;
    }
  `,
})
export class DunmerrowSlidesComponent {
  protected readonly slides = inject(Store).texts('home', { slides: [] }).slides;
}
