import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CarouselComponent } from './carousel/carousel.component';
import { PictureComponent } from './picture.component';
import { SliderOption, SliderOptions } from './carousel/slider-options';
import { StarsComponent } from './stars.component';

/** What a customer says of the shop. */
export interface Testimonial {
  name: string;
  /** Below the name, such as "Developer" or a date. */
  role?: string;
  text: string;
  image?: string;
  stars?: number;
}

/** Customers' voices side by side. */
@Component({
  selector: 'app-testimonials',
  imports: [CarouselComponent, PictureComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-carousel label="What customers say" [options]="strip()">
      @for (voice of voices(); track $index) {
        <figure>
          @if (voice.image) {
            <app-picture [src]="voice.image" alt="" />
          }
          <figcaption>
            <strong>{{ voice.name }}</strong>
            <span>{{ voice.role }}</span>
          </figcaption>
          @if (voice.stars !== undefined) {
            <app-stars [value]="voice.stars" [whole]="true" />
          }
          <blockquote>{{ voice.text }}</blockquote>
        </figure>
      }
    </app-carousel>
  `,
  styles: `
    figure {
      display: flex;
      flex-direction: column;
      gap: 0.75rem;
      align-items: center;
      margin: 0;
      padding: 0.5rem clamp(3.25rem, 12%, 12rem);
      text-align: center;
    }
    app-picture {
      width: 100px;
      border-radius: 50%;
      background: none;
    }
    figcaption {
      display: flex;
      flex-direction: column;
    }
    figcaption span {
      font-size: 0.875rem;
      font-weight: 600;
      opacity: 0.8;
    }
    blockquote {
      max-width: 44rem;
      margin: 0;
      font-size: 1.0625rem;
    }
  `,
})
export class TestimonialsComponent {
  readonly voices = input.required<readonly Testimonial[]>();
  readonly strip = input<SliderOption>(SliderOptions.ProductSliderConfig);
}
