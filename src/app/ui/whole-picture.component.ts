import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import { PictureComponent } from './picture.component';
import { pictureRatios } from './picture-ratios';

/**
 * A picture that may have words near its edges, and loses none of them: it brings its own proportions, or stands whole
 * in a frame of others, on a blurred copy of itself.
 */
@Component({
  selector: 'app-whole-picture',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-picture ratio="" [src]="src()" [alt]="alt()" [eager]="eager()" />
    @if (leavesRoom()) {
      <img alt="" [src]="src()" />
    }
  `,
  host: { '[style.aspect-ratio]': 'proportions()' },
  styles: `
    :host {
      --picture-background: none;
      position: relative;
      display: block;
      /* without it a frame that reaches its greatest height grows narrower too */
      width: 100%;
      max-height: 85vh;
      overflow: hidden;
      isolation: isolate;
      background: var(--shop-accent-soft);
    }
    app-picture {
      height: 100%;
    }
    img {
      position: absolute;
      z-index: -1;
      inset: 0;
      width: 100%;
      height: 100%;
      scale: 1.2;
      object-fit: cover;
      opacity: 0.6;
      filter: blur(1.5rem);
    }
  `,
})
export class WholePictureComponent {
  readonly src = input<string | null>();
  readonly alt = input<string | null>();
  readonly eager = input(false);

  /** Width to height until the picture has come with its own. Without it the frame is the caller's. */
  readonly ratio = input<string>();

  private readonly ratios = pictureRatios();
  protected readonly proportions = computed(
    () => this.ratio() && (this.ratios().get(this.src() ?? '') ?? this.ratio()),
  );
  private readonly frame = signal(0);
  protected readonly leavesRoom = computed(() => {
    const own = this.ratios().get(this.src() ?? '');
    return !!own && Math.abs(own / this.frame() - 1) > 0.02;
  });

  constructor() {
    if (typeof ResizeObserver === 'undefined') return;
    const resized = new ResizeObserver(([{ contentRect }]) => this.frame.set(contentRect.width / contentRect.height));
    resized.observe(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
    inject(DestroyRef).onDestroy(() => resized.disconnect());
  }
}
