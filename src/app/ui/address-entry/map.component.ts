import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  effect,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { MapView } from '../../core/maps/maps-script';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { Busy } from '../../core/requests/busy';

const wholeCountry = { centre: { latitude: 22, longitude: 79 }, zoom: 4 };
const outletZoom = 15;

/** A map with a marker on the point. It is for pointers only: the place search finds the same addresses by keys. */
@Component({
  selector: 'app-map',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div #canvas class="canvas" role="group" aria-label="Map" tabindex="-1"></div>
    @if (failed()) {
      <div class="failed">
        <p role="status">The map could not be loaded.</p>
        <button #retry type="button" class="btn btn-outline-secondary" (click)="draw()">Try again</button>
      </div>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
      isolation: isolate;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
    .canvas,
    .failed {
      position: absolute;
      inset: 0;
    }
    .failed {
      display: grid;
      place-content: center;
      justify-items: center;
      color: var(--shop-muted);
    }
  `,
})
export class MapComponent {
  private readonly destroyed = inject(DestroyRef);
  private readonly maps = inject(MapsService);

  readonly point = input<Point>();
  readonly zoom = input.required<number>();
  /** Shown, without a marker, until there is a point. */
  readonly outlet = input<Point>();
  readonly picked = output<Point>();

  protected readonly failed = signal(false);
  private readonly drawing = new Busy();
  private readonly view = signal<MapView | undefined>(undefined);
  private readonly canvas = viewChild.required<ElementRef<HTMLElement>>('canvas');
  private readonly retry = viewChild<ElementRef<HTMLElement>>('retry');

  constructor() {
    afterNextRender(() => void this.draw());
    effect(() => {
      const [view, point, outlet] = [this.view(), this.point(), this.outlet()];
      if (point) view?.show(point, this.zoom(), point);
      else if (outlet) view?.show(outlet, outletZoom);
      else view?.show(wholeCountry.centre, wholeCountry.zoom);
    });
  }

  protected async draw(): Promise<void> {
    await this.drawing.run(async () => {
      const view = await this.maps.map(this.canvas().nativeElement, (point) => {
        if (!this.destroyed.destroyed) this.picked.emit(point);
      });
      // "Try again" is about to go
      if (view && this.retry()?.nativeElement === document.activeElement) this.canvas().nativeElement.focus();
      this.view.set(view);
      this.failed.set(!view);
    });
  }
}
