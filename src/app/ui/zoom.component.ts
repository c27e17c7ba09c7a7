/*
 * Shows a picture and, while the pointer is over it, a second copy of it in a small window. Each
 * move stores the pointer's place in a signal, the template passes it on as custom properties, and
 * the styles place the lens and its copy from these. The copy is shifted back by the lens's own
 * offset and scaled about the pointer, so the point under the pointer stays where it is. The lens
 * needs a source, a size and a pointer; when one is missing it is not drawn.
 */
import { ChangeDetectionStrategy, Component, ElementRef, inject, input, signal } from '@angular/core';
import { PictureComponent } from './picture.component';

/** Width and height in pixels. */
export type Lens = readonly [number, number];

/** A large picture, with a lens that magnifies what lies under the pointer. */
@Component({
  selector: 'app-zoom',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-picture [src]="src()" [alt]="alt()" [placeholder]="src() && placeholder()" [eager]="true" />
    @if (src() && lens(); as size) {
      @if (pointer(); as at) {
        <div
          class="lens"
          aria-hidden="true"
          [style.--lens-width.px]="size[0]"
          [style.--lens-height.px]="size[1]"
          [style.--x.px]="at.x"
          [style.--y.px]="at.y"
        >
          <app-picture [src]="src()" [placeholder]="placeholder()" [eager]="true" />
        </div>
      }
    }
  `,
  host: {
    '[class.zooms]': 'src() && lens()',
    '(pointermove)': 'follow($event)',
    '(pointerleave)': 'pointer.set(undefined)',
  },
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
      container-type: inline-size;
      border-radius: 0.75rem;
    }
    :host(.zooms) {
      cursor: zoom-in;
    }
    .lens {
      --width: min(var(--lens-width), 80cqw);
      --height: min(var(--lens-height), 80cqw);
      --left: clamp(0px, var(--x) - var(--width) / 2, 100cqw - var(--width));
      --top: clamp(0px, var(--y) - var(--height) / 2, 100cqw - var(--height));
      position: absolute;
      top: var(--top);
      left: var(--left);
      width: var(--width);
      height: var(--height);
      overflow: hidden;
      border-radius: 0.75rem;
      box-shadow:
        0 0 0 2px #fff,
        var(--shop-shadow);
      pointer-events: none;

      // A second picture lies exactly on the first, and grows from the pointer.
      app-picture {
        position: absolute;
        top: calc(-1 * var(--top));
        left: calc(-1 * var(--left));
        width: 100cqw;
        transform: scale(var(--zoom-factor, 2.2));
        transform-origin: var(--x) var(--y);
      }
    }
  `,
})
export class ZoomComponent {
  readonly src = input<string>();
  /**
   * Goes to the large picture only; the copy in the lens is hidden from screen readers, so the
   * text is not read twice.
   */
  readonly alt = input('');
  readonly placeholder = input<string>();
  /** Without one the picture ignores the pointer. */
  readonly lens = input<Lens>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Undefined while the pointer is outside, which removes the lens. The corner { x: 0, y: 0 } is
   * still an object and so keeps it.
   */
  protected readonly pointer = signal<{ x: number; y: number } | undefined>(undefined);

  protected follow({ clientX, clientY }: PointerEvent): void {
    // Measured anew on each move, since scrolling shifts the host within the window. With the host
    // at left 100, a pointer at 400 gives x = 300; a lens 200 wide then starts at 300 - 100 = 200,
    // while at x = 20 the clamp holds it at 0.
    const { left, top } = this.host.getBoundingClientRect();
    this.pointer.set({ x: clientX - left, y: clientY - top });
  }
}
