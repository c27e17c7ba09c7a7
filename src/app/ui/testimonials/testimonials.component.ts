import { ChangeDetectionStrategy, Component, computed, input, signal } from '@angular/core';
import { CarouselComponent } from '../carousel/carousel.component';
import { drawnSlides, longestOf } from '../carousel/drawn-slides';
import { PictureComponent } from '../picture.component';
import { SliderOption, SliderOptions } from '../carousel/slider-options';
import { StarsComponent } from '../stars.component';

/** What a customer says of the shop. */
export interface Testimonial {
  name: string;
  /** Below the name, such as "Developer", a city or a date. */
  role?: string | readonly string[];
  /** One paragraph, or several. */
  text: string | readonly string[];
  image?: string;
  stars?: number;
}

/**
 * "plain": picture, name and words, without a card. "named": the same on a card.
 * "centred": a card of picture, stars, words and name. "beside": the same with the picture at its left.
 * "quoted": a card with the words in italics, signed at the right.
 * "titled": a card under bold title lines, with the arrows in the row of the heading above.
 */
export type TestimonialLook = 'plain' | 'named' | 'centred' | 'beside' | 'quoted' | 'titled';

/** Customers' reviews side by side. There may be hundreds: no slide is copied, and pictures load as they come near. */
@Component({
  selector: 'app-testimonials',
  imports: [CarouselComponent, PictureComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-carousel
      label="What customers say"
      [options]="strip()"
      [arrows]="arrows[look()] ?? 'below'"
      [(index)]="firstInView"
    >
      @for (slide of slides(); track $index) {
        <div class="voices">
          @for (voice of drawn().has($index) ? slide : []; track $index) {
            <figure [class]="look()">
              @if (voice.image) {
                <app-picture [src]="voice.image" [alt]="pictureAlt()" />
              }
              @if (voice.stars !== undefined) {
                <app-stars [value]="voice.stars" [whole]="true" />
              }
              <blockquote>
                @for (paragraph of linesOf(voice.text); track $index) {
                  <p>{{ paragraph }}</p>
                }
              </blockquote>
              <figcaption>
                <strong>{{ voice.name }}</strong>
                @for (line of linesOf(voice.role); track $index) {
                  <span>{{ line }}</span>
                }
              </figcaption>
            </figure>
          }
        </div>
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
  /** So many share one slide: side by side, and on phones one below the other. */
  readonly together = input(1);

  protected readonly arrows: Partial<Record<TestimonialLook, true | 'above'>> = { plain: true, titled: 'above' };
  protected readonly slides = computed(() => {
    const [voices, size] = [this.voices(), this.together()];
    return Array.from({ length: Math.ceil(voices.length / size) }, (_, at) => voices.slice(at * size, (at + 1) * size));
  });
  protected readonly firstInView = signal(0);
  protected readonly drawn = drawnSlides({
    count: () => this.slides().length,
    options: this.strip,
    first: this.firstInView,
    longest: computed(() => longestOf(this.slides(), (voices) => voices.map(({ text }) => text).join())),
  });

  protected linesOf(text: string | readonly string[] | undefined): readonly string[] {
    return typeof text === 'string' ? [text] : (text ?? []);
  }
}
