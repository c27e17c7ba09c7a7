import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  ViewEncapsulation,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  model,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import EmblaCarousel, { EmblaCarouselType } from 'embla-carousel';
import { afterFrame } from '../gradually';
import { IconComponent } from '../icon.component';
import { WindowWidth } from '../window-width';
import { SliderOption, slidesInView } from './slider-options';

/** The strip is pulled by a spring, whose "duration" is no time. This one covers 99% of the way in the time given. */
const springFor = (milliseconds = 700) => 7.5 + milliseconds / 40;

const wantsStillness = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** A strip of slides: every element put into it is one. */
@Component({
  selector: 'app-carousel',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The slides belong to the page that uses the carousel; its rules have to reach them.
  encapsulation: ViewEncapsulation.None,
  template: `
    <div class="carousel-frame">
      <div class="carousel-view" #view (scroll)="takeOver()">
        <div class="carousel-strip"><ng-content /></div>
      </div>
      @if (arrowsShown() && slides() > 1) {
        <button
          type="button"
          class="carousel-arrow back"
          aria-label="Previous"
          [attr.aria-disabled]="!canGoBack()"
          (click)="move(-1)"
        >
          @if (arrowPictures(); as pictures) {
            <img [src]="pictures.previous" width="20" height="20" alt="" />
          } @else {
            <app-icon name="chevron-left" />
          }
        </button>
        <button
          type="button"
          class="carousel-arrow on"
          aria-label="Next"
          [attr.aria-disabled]="!canGoOn()"
          (click)="move(1)"
        >
          @if (arrowPictures(); as pictures) {
            <img [src]="pictures.next" width="20" height="20" alt="" />
          } @else {
            <app-icon name="chevron-right" />
          }
        </button>
      }
    </div>
    @if ((dots() ?? options().dots) && dotList().length > 1) {
      <div class="carousel-dots">
        @for (dot of dotList(); track dot) {
          <button
            type="button"
            [attr.aria-label]="'Slide ' + (dot + 1)"
            [attr.aria-current]="dot === index()"
            (click)="choose(dot)"
          ></button>
        }
      </div>
    }
  `,
  host: {
    role: 'group',
    'aria-roledescription': 'carousel',
    '[attr.aria-label]': 'label()',
    '[style.--in-view]': 'inView()',
    '[style.--gap.px]': 'options().gap',
    '[class.arrows-below]': 'arrowsShown() === "below"',
    '[class.arrows-above]': 'arrowsShown() === "above"',
    '(keydown)': 'press($event)',
    '(pointerdown)': 'touch($event.pointerType === "mouse")',
    // a finger that scrolls the page past it lifts no pointer
    '(pointerup)': 'touch(true)',
    // a screen reader presses with neither key nor pointer
    '(click)': 'touch(true)',
    '(pointerenter)': 'point($event.pointerType === "mouse")',
    '(pointerleave)': 'point(false)',
  },
  styleUrl: './carousel.component.scss',
})
export class CarouselComponent {
  readonly label = input<string>();
  /** One of `SliderOptions`, or a set of the page's own. */
  readonly options = input.required<SliderOption>();
  /** Overrules the set. Arrows show as soon as there is something to move; "below" and "above" keep them off the slides. */
  readonly arrows = input<boolean | 'below' | 'above'>();
  /** Overrules the set. */
  readonly dots = input<boolean>();
  /** URLs of pictures that show in place of the usual arrows. */
  readonly arrowPictures = input<{ previous: string; next: string }>();
  /** A fixed number of dots. One without a slide does nothing. */
  readonly dotCount = input<number>();
  /** The first slide in view, counted from 0. */
  readonly index = model(0);

  protected readonly slides = signal(0);
  protected readonly canGoBack = signal(false);
  protected readonly canGoOn = signal(false);
  protected readonly dotList = computed(() =>
    Array.from({ length: this.dotCount() ?? this.slides() }, (_, position) => position),
  );
  private readonly width = inject(WindowWidth).pixels;
  protected readonly inView = computed(() => slidesInView(this.options().items, this.width()));
  protected readonly arrowsShown = computed(() => this.arrows() ?? this.options().arrows ?? true);
  private readonly motion = computed(() => ({
    loop: this.options().loop ?? true,
    duration: wantsStillness() ? 0 : springFor(this.options().speed),
  }));
  private pointed = false;
  /** The customer has taken it in hand: it no longer moves by itself. */
  private readonly touched = signal(false);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly view = viewChild.required<ElementRef<HTMLElement>>('view');
  private readonly strip = signal<EmblaCarouselType | undefined>(undefined);

  constructor() {
    const destroyed = inject(DestroyRef);
    destroyed.onDestroy(() => this.strip()?.destroy());
    afterNextRender(() => {
      this.endOrGoRound();
      // Measured at once, the page would be laid out once more. But dots that came later would move what is below them.
      if (this.dots() ?? this.options().dots) this.start();
      else destroyed.onDestroy(afterFrame(() => this.start()));
    });

    effect(() => {
      const motion = this.motion();
      this.inView();
      untracked(() => {
        this.endOrGoRound();
        this.strip()?.reInit(motion);
      });
    });
    effect(() => {
      const wanted = this.index();
      this.strip();
      untracked(() => this.show(wanted));
    });
    effect((onCleanup) => {
      const pause = this.options().autoplay ?? 0;
      if (!(pause > 0) || this.touched() || wantsStillness()) return;
      const timer = setInterval(() => this.advance(), pause);
      onCleanup(() => clearInterval(timer));
    });
  }

  /** Shows a slide; a position without one changes nothing. */
  protected choose(position: number): void {
    if (position < this.slides()) this.index.set(position);
  }

  protected point(pointed: boolean): void {
    this.pointed = pointed;
  }

  protected touch(touched: boolean): void {
    if (touched) this.touched.set(true);
  }

  protected move(by: 1 | -1): void {
    if (by === 1) this.strip()?.scrollNext();
    else this.strip()?.scrollPrev();
  }

  protected press(event: KeyboardEvent): void {
    this.touch(true);
    if (event.key === 'Tab') return this.passHiddenSlides();
    if (event.defaultPrevented || (event.target as HTMLElement).closest('input, textarea, select, [role=tablist]'))
      return;
    if (event.key === 'ArrowLeft') this.move(-1);
    else if (event.key === 'ArrowRight') this.move(1);
    else return;
    event.preventDefault();
  }

  /** The tab key leads from the slides in view to the arrows, not through hundreds of others. */
  private passHiddenSlides(): void {
    const strip = this.strip();
    const inView = new Set(strip?.slidesInView());
    const hidden =
      strip?.slideNodes().filter((slide, index) => !inView.has(index) && !slide.contains(document.activeElement)) ?? [];
    for (const slide of hidden) slide.inert = true;
    // the focus moves as soon as this event is over
    setTimeout(() => hidden.forEach((slide) => (slide.inert = false)));
  }

  /** A screen reader that reads on, and a search in the page, scroll the view itself: from then on it would stand askew. */
  protected takeOver(): void {
    const [view, strip] = [this.view().nativeElement, this.strip()];
    if (!view.scrollLeft || !strip) return;
    // it has moved no further than it had to, so what it shows is in the last slide of which more than an edge is in view
    const { right } = view.getBoundingClientRect();
    const reached = strip.slideNodes().map((slide) => slide.getBoundingClientRect().left < right - 20);
    view.scrollLeft = 0;
    strip.scrollTo(Math.max(0, Math.min(reached.lastIndexOf(true) - this.inView() + 1, this.slides() - 1)), true);
  }

  /** A strip that does not loop is one gap longer. Its class must be right before the strip is measured. */
  private endOrGoRound(): boolean {
    const strip = this.view().nativeElement.firstElementChild;
    strip?.classList.toggle('ends', !this.motion().loop || strip.childElementCount <= this.inView());
    return true;
  }

  private start(): void {
    const strip = EmblaCarousel(this.view().nativeElement, {
      ...this.motion(),
      watchSlides: () => this.endOrGoRound(),
      watchResize: () => this.endOrGoRound(),
      // where all slides are in view there is nothing to pull
      watchDrag: (strip) => strip.scrollSnapList().length > 1,
      align: 'start',
      startIndex: this.index(),
      inViewThreshold: 0.5,
      // a slide that gets the focus comes into view; one that is there stays where it is
      watchFocus: ({ slidesInView, slideNodes }, { target }) =>
        !slidesInView().some((slide) => slideNodes()[slide].contains(target as Node)),
    });
    const look = () => {
      this.slides.set(strip.slideNodes().length && strip.scrollSnapList().length);
      this.canGoBack.set(strip.canScrollPrev());
      this.canGoOn.set(strip.canScrollNext());
    };
    // A picture's load event does not bubble. Once one has come, its neighbours do not compete with it.
    this.host.addEventListener('load', () => this.fetchNeighbours(), true);
    strip.on('select', () => {
      look();
      this.fetchNeighbours();
      this.index.set(strip.selectedScrollSnap());
    });
    strip.on('reInit', () => {
      look();
      this.show(this.index(), true);
    });
    look();
    this.strip.set(strip);
  }

  /** A browser asks for the picture of a hidden slide only while that moves in, and it would come in white. */
  private fetchNeighbours(): void {
    const strip = this.strip();
    const slides = strip?.slideNodes() ?? [];
    const first = strip?.selectedScrollSnap() ?? 0;
    for (const position of [first - 1, first + this.inView()])
      for (const picture of slides.at(position % slides.length)?.querySelectorAll('img') ?? [])
        picture.loading = 'eager';
  }

  private show(position: number, atOnce = false): void {
    const strip = this.strip();
    if (strip && position < this.slides() && position !== strip.selectedScrollSnap()) strip.scrollTo(position, atOnce);
  }

  private advance(): void {
    const hidden = document.hidden || this.host.getClientRects().length === 0;
    if (hidden || this.pointed || this.host.matches(':focus-within')) return;
    const strip = this.strip();
    if (strip?.canScrollNext()) strip.scrollNext();
    else strip?.scrollTo(0);
  }
}
