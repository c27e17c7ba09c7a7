import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Slide } from '../../core/shop/shop-texts';
import { PictureComponent } from '../picture.component';
import { CarouselComponent } from './carousel.component';
import { SliderOptions } from './slider-options';

/** Pictures that follow one another by themselves, with a dot for each. What is put into it lies over them. */
@Component({
  selector: 'app-slideshow',
  imports: [CarouselComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-carousel [label]="label()" [options]="strip" [arrows]="arrows()">
      @for (slide of slides(); track $index) {
        <app-picture fit="cover" [src]="slide.image" [alt]="slide.alt" [ratio]="ratio" />
      }
    </app-carousel>
    <div class="over" [style.aspect-ratio]="ratio"><ng-content /></div>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    app-picture {
      border-radius: var(--slideshow-corner, 0);
    }
    .over {
      position: absolute;
      inset: 0 0 auto;
      display: grid;
      pointer-events: none;
    }
  `,
})
export class SlideshowComponent {
  readonly label = input.required<string>();
  readonly slides = input.required<readonly Slide[]>();
  readonly arrows = input(false);
  protected readonly ratio = '20 / 7';
  protected readonly strip = SliderOptions.HomePageBannerSlider;
}
