import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CarouselComponent } from './carousel/carousel.component';
import { PictureComponent } from './picture.component';
import { SliderOption, SliderOptions } from './carousel/slider-options';
import { StarsComponent } from './stars.component';

/** What a customer says of the shop. */
export interface Testimonial {
  name: string;
  /** Below the name, such as "Developer", a city or a date. */
  role?: string;
  /** One paragraph, or several. */
  text: string | readonly string[];
  image?: string;
  stars?: number;
}

/**
 * "plain": picture, name and words, without a card. "named": the same on a card.
 * "centred": a card of picture, stars, words and name. "beside": the same with the picture at its left.
 * "quoted": a card with the words in italics, signed at the right.
 */
export type TestimonialLook = 'plain' | 'named' | 'centred' | 'beside' | 'quoted';

/** Customers' voices side by side. There may be hundreds: no slide is copied, and pictures load when they come near. */
@Component({
  selector: 'app-testimonials',
  imports: [CarouselComponent, PictureComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-carousel label="What customers say" [options]="strip()" [arrows]="look() === 'plain' ? undefined : 'below'">
      @for (voice of voices(); track $index) {
        <figure [class]="look()">
          @if (voice.image) {
            <app-picture [src]="voice.image" [alt]="pictureAlt()" />
          }
          @if (voice.stars !== undefined) {
            <app-stars [value]="voice.stars" [whole]="true" />
          }
          <blockquote>
            @for (paragraph of paragraphsOf(voice); track $index) {
              <p>{{ paragraph }}</p>
            }
          </blockquote>
          <figcaption>
            <strong>{{ voice.name }}</strong>
            @if (voice.role) {
              <span>{{ voice.role }}</span>
            }
          </figcaption>
        </figure>
      }
    </app-carousel>
  `,
  styleUrl: './testimonials.component.scss',
})
export class TestimonialsComponent {
  readonly voices = input.required<readonly Testimonial[]>();
  readonly strip = input<SliderOption>(SliderOptions.ProductSliderConfig);
  readonly look = input<TestimonialLook>('plain');
  readonly pictureAlt = input('');

  protected paragraphsOf({ text }: Testimonial): readonly string[] {
    return typeof text === 'string' ? [text] : text;
  }
}
