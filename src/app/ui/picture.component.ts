import { ChangeDetectionStrategy, Component, computed, input, linkedSignal } from '@angular/core';

/**
 * A picture in a frame of fixed proportions, so that nothing moves when it arrives. A missing or broken picture gives
 * way to `placeholder`, and that to a plain drawing.
 */
@Component({
  selector: 'app-picture',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (source(); as url) {
      <img
        [attr.loading]="eager() ? 'eager' : 'lazy'"
        [attr.fetchpriority]="eager() ? 'high' : null"
        decoding="async"
        [src]="url"
        [alt]="alt() ?? ''"
        (error)="failed(url)"
      />
    } @else {
      <svg
        viewBox="0 0 48 48"
        role="img"
        [attr.aria-label]="alt() || 'No picture'"
        [attr.aria-hidden]="alt() === '' || null"
      >
        <path d="M9 12h30v24H9zM9 31l8-8 7 7 5-5 10 9M30 17.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z" />
      </svg>
    }
  `,
  host: { '[style.aspect-ratio]': 'ratio()', '[class.cover]': "fit() === 'cover'" },
  styles: `
    :host {
      position: relative;
      display: block;
      width: 100%;
      overflow: hidden;
      background: var(--picture-background, #fff);
    }
    img,
    svg {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      object-fit: contain;
    }
    :host(.cover) img {
      object-fit: cover;
      object-position: var(--picture-position, 50% 50%);
    }
    svg {
      padding: 28%;
      background: var(--shop-surface);
      fill: none;
      stroke: var(--shop-muted);
      stroke-width: 1.5;
      stroke-linejoin: round;
      opacity: 0.6;
    }
  `,
})
export class PictureComponent {
  readonly src = input<string | null>();
  /** Empty: the picture only adorns, and screen readers pass it over. */
  readonly alt = input<string | null>();
  /** Width to height, as in CSS: "1", "4 / 3". */
  readonly ratio = input('1');
  readonly fit = input<'contain' | 'cover'>('contain');
  readonly placeholder = input<string | null>();
  /** For the one picture that the customer sees first. */
  readonly eager = input(false);

  private readonly broken = linkedSignal<unknown, string[]>({
    source: () => [this.src(), this.placeholder()],
    computation: () => [],
  });
  protected readonly source = computed(() =>
    [this.src(), this.placeholder()].find((url) => !!url && !this.broken().includes(url)),
  );

  protected failed(url: string): void {
    this.broken.update((urls) => [...urls, url]);
  }
}
