import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  ViewContainerRef,
  afterNextRender,
  inject,
  input,
  inputBinding,
  output,
  outputBinding,
  signal,
  viewChild,
} from '@angular/core';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { Busy } from '../../core/requests/busy';

/**
 * The place of a map, with its credits and what its host lays over it. The map's library is large, so it comes with the
 * first map.
 */
@Component({
  selector: 'app-map',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="area">
      <ng-container #place />
      @if (failed()) {
        <div class="failed">
          <p aria-live="polite">The map could not be loaded.</p>
          <button #retry type="button" class="btn btn-outline-secondary" (click)="draw()">Try again</button>
        </div>
      }
      <ng-content />
    </div>
    <p class="credits">
      @for (credit of credits; track $index) {
        @if (credit.url; as url) {
          <a target="_blank" rel="noopener" [href]="url">{{ credit.text }}</a>
        } @else {
          <span>{{ credit.text }}</span>
        }
      }
    </p>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-rows: minmax(0, 1fr) auto;
      overflow: hidden;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
    .area {
      position: relative;
      isolation: isolate;
    }
    .failed {
      position: absolute;
      inset: 0;
      display: grid;
      place-content: center;
      justify-items: center;
      background: var(--shop-surface);
      color: var(--shop-muted);
    }
    .credits {
      display: flex;
      flex-wrap: wrap;
      justify-content: flex-end;
      gap: 0 0.75rem;
      margin: 0;
      padding: 0.125rem 0.75rem;
      background: #fff;
      font-size: 0.75rem;

      a {
        color: inherit;
      }
    }
  `,
})
export class MapComponent {
  private readonly destroyed = inject(DestroyRef);

  readonly point = input<Point>();
  /** Shown pale, until it is known whether it can be taken. */
  readonly asked = input<Point>();
  readonly zoom = input.required<number>();
  /** Shown, without a marker, until there is a point. */
  readonly outlet = input<Point>();
  readonly picked = output<Point>();

  protected readonly credits = inject(MapsService).credits;
  protected readonly failed = signal(false);
  private readonly drawing = new Busy();
  private readonly place = viewChild.required('place', { read: ViewContainerRef });
  private readonly retry = viewChild<ElementRef<HTMLElement>>('retry');

  constructor() {
    afterNextRender(() => void this.draw());
  }

  protected async draw(): Promise<void> {
    await this.drawing.run(async () => {
      const part = await import('./tile-map.component').catch(() => undefined);
      if (this.destroyed.destroyed) return;
      // "Try again" is about to go
      const focus = !!part && this.retry()?.nativeElement === document.activeElement;
      this.failed.set(!part);
      if (!part) return;
      this.place().clear();
      const { instance } = this.place().createComponent(part.TileMapComponent, {
        bindings: [
          inputBinding('point', this.point),
          inputBinding('asked', this.asked),
          inputBinding('zoom', this.zoom),
          inputBinding('outlet', this.outlet),
          outputBinding<Point>('picked', (point) => this.picked.emit(point)),
          outputBinding('failed', () => {
            this.failed.set(true);
            // or the keyboard goes through a map that nobody sees; the library is still busy with its last picture
            queueMicrotask(() => this.place().clear());
          }),
        ],
      });
      if (focus) instance.focus();
    });
  }
}
