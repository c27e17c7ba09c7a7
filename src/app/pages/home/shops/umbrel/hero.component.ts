/*
 * Runs a slideshow of the shop's goods with one caption laid over it. The caption is in the
 * template twice, as a heading for desktop and as a paragraph for mobile.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SlideshowComponent } from '../../../../ui/carousel/slideshow.component';

@Component({
  selector: 'app-umbrel-hero',
  imports: [SlideshowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-slideshow label="Crafted goods" [slides]="slides" [arrows]="true">
      <h2 class="on-picture desktop-only">{{ caption }}</h2>
      <p class="on-picture mobile-only">{{ caption }}</p>
    </app-slideshow>
  `,
  styles: `
    /* Between the arrow and the goods. */
    h2,
    p {
      align-self: center;
      width: 28%;
      /* no word breaks in a narrow window */
      min-width: min-content;
      margin: 0 0 6% max(9%, 3.625rem);
      color: var(--shop-accent-text);
      font-size: max(0.8125rem, 3.2vw);
      font-weight: 700;
      line-height: 1.2;
    }
  `,
})
export class UmbrelHeroComponent {
  /**
   * Must stay above the two fields below, which read it while the instance is being built. The
   * fallback gives the slideshow an empty list when there are no slides.
   */
  private readonly texts = inject(Store).texts('home', { slides: [] });
  protected readonly slides = this.texts.slides;
  protected readonly caption = this.texts.caption;
}
