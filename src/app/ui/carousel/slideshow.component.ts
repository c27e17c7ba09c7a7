import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { Slide } from '../../core/shop/shop-texts';
import { pictureRatios } from '../picture-ratios';
import { WholePictureComponent } from '../whole-picture.component';
import { CarouselComponent } from './carousel.component';
import { SliderOptions } from './slider-options';

/** Pictures that follow one another by themselves, with a dot for each. What is put into it lies over them. */
@Component({
  selector: 'app-slideshow',
  imports: [CarouselComponent, WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-carousel [label]="label()" [options]="strip" [arrows]="arrows()">
      @for (slide of slides(); track $index) {
        <app-whole-picture [src]="slide.image" [alt]="slide.alt" [style.aspect-ratio]="ratio()" />
      }
    </app-carousel>
    <div class="over" [style.aspect-ratio]="ratio()"><ng-content /></div>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    app-whole-picture {
      border-radius: var(--slideshow-corner, 0);
    }
    .over {
      position: absolute;
      inset: 0 0 auto;
      max-height: 85vh;
      display: grid;
      pointer-events: none;
    }
  `,
})
export class SlideshowComponent {
  readonly label = input.required<string>();
  readonly slides = input.required<readonly Slide[]>();
  readonly arrows = input(false);
  private readonly ratios = pictureRatios();
  /** The frames have the proportions of the first picture. */
  protected readonly ratio = computed(() => this.ratios().get(this.slides()[0]?.image) ?? '20 / 7');
  protected readonly strip = SliderOptions.HomePageBannerSlider;
}
