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
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { Handler } from 'leaflet';
import { DivIcon } from 'leaflet/src/layer/marker/DivIcon.js';
import { Marker } from 'leaflet/src/layer/marker/Marker.js';
import { TileLayer } from 'leaflet/src/layer/tile/TileLayer.js';
import { Map as LeafletMap } from 'leaflet/src/map/Map.js';
import 'leaflet/src/map/handler/Map.Drag.js';
import 'leaflet/src/map/handler/Map.ScrollWheelZoom.js';
import 'leaflet/src/map/handler/Map.TouchZoom.js';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { IconComponent } from '../icon.component';

const wholeCountry = { centre: { latitude: 22, longitude: 79 }, zoom: 4 };
const outletZoom = 15;

/** What an arrow key moves the map by, in pixels. */
const step = 80;
const arrows: Partial<Record<string, [x: number, y: number]>> = {
  ArrowLeft: [-step, 0],
  ArrowRight: [step, 0],
  ArrowUp: [0, -step],
  ArrowDown: [0, step],
};

/** Milliseconds that the hint stays. */
const hintTime = 1800;

const pin = `<svg data-marker viewBox="-13 -35 26 36" width="26" height="36" aria-hidden="true"><path fill="#c62828"
  stroke="#fff" fill-rule="evenodd" d="M0 0c8-10 12-16 12-22a12 12 0 0 0-24 0c0 6 4 12 12 22zM0-26a4 4 0 1 0 0 8 4 4 0 0 0 0-8z"/></svg>`;

let maps = 0;

const isSame = (one?: Point, other?: Point) => one?.latitude === other?.latitude && one?.longitude === other?.longitude;

const place = ({ latitude, longitude }: Point): [number, number] => [latitude, longitude];

const allow = (handler: Handler, allowed: boolean) => (allowed ? handler.enable() : handler.disable());

/**
 * A map with a marker on the point; a click or a tap picks another one. One finger and the mouse wheel scroll the page
 * past it. Two fingers, the mouse and the arrow keys move it. Only `app-map` creates it, and loads it for that.
 */
@Component({
  selector: 'app-tile-map',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  // the library's elements get no attributes of Angular's
  encapsulation: ViewEncapsulation.None,
  template: `
    <div
      #canvas
      class="canvas"
      role="application"
      tabindex="0"
      aria-label="Map"
      [attr.aria-describedby]="keysId"
      (keydown)="key($event)"
    ></div>
    <p class="hint keys" [id]="keysId">Arrow keys move the map, Enter sets the marker in its middle.</p>
    <p class="hint" aria-hidden="true" [class.shown]="hinting()">Use two fingers to move the map</p>
    <div class="zoom">
      <button type="button" aria-label="Zoom in" (click)="map()?.zoomIn()"><app-icon name="plus" /></button>
      <button type="button" aria-label="Zoom out" (click)="map()?.zoomOut()"><app-icon name="minus" /></button>
    </div>
  `,
  styleUrl: './tile-map.component.scss',
  host: { role: 'group', 'aria-label': 'Map' },
})
export class TileMapComponent {
  private readonly tileURL = inject(MapsService).tileURL;
  private readonly moves = !matchMedia('(prefers-reduced-motion: reduce)').matches;
  /** The library itself decides whether a way is short enough to be moved along. */
  private readonly animate = this.moves && undefined;

  readonly point = input<Point>();
  readonly asked = input<Point>();
  readonly zoom = input.required<number>();
  readonly outlet = input<Point>();
  readonly picked = output<Point>();
  readonly failed = output();

  protected readonly keysId = `map-keys-${++maps}`;
  protected readonly map = signal<LeafletMap | undefined>(undefined);
  protected readonly hinting = signal(false);
  private readonly canvas = viewChild.required<ElementRef<HTMLElement>>('canvas');
  private readonly marked = computed(() => this.point(), { equal: isSame });
  private readonly centre = computed(() => this.marked() ?? this.outlet(), { equal: isSame });
  /** The point that was picked on the map itself. */
  private pressed?: Point;
  /** The zoom that the map was last given here. Another one is the customer's own. */
  private givenZoom?: number;

  constructor() {
    afterNextRender(() => this.draw());
    effect(() => this.show());
    this.mark(this.marked, 'pin');
    this.mark(this.asked, 'pin asked');
    effect((onCleanup) => {
      if (!this.hinting()) return;
      const timer = setTimeout(() => this.hinting.set(false), hintTime);
      onCleanup(() => clearTimeout(timer));
    });
    inject(DestroyRef).onDestroy(() => this.remove());
  }

  focus(): void {
    this.canvas().nativeElement.focus();
  }

  protected key(event: KeyboardEvent): void {
    const map = this.map();
    const way = arrows[event.key];
    if (!map || event.ctrlKey || event.metaKey || event.altKey) return;
    if (way) map.panBy(way, { animate: this.animate });
    else if (event.key === '+') map.zoomIn();
    else if (event.key === '-') map.zoomOut();
    else if (event.key === 'Enter') this.pick(map.getCenter());
    else return;
    event.preventDefault();
  }

  private draw(): void {
    const canvas = this.canvas().nativeElement;
    const map = new LeafletMap(canvas, {
      zoomControl: false,
      attributionControl: false,
      minZoom: 3,
      maxZoom: 19,
      touchZoom: true,
      fadeAnimation: this.moves,
      zoomAnimation: this.moves,
    });
    map.on('click', ({ latlng, originalEvent }) => {
      // a double click is one choice
      if (originalEvent.detail < 2) this.pick(latlng);
    });
    // before the library hears of them
    canvas.addEventListener('pointerdown', ({ pointerType }) => allow(map.dragging, pointerType === 'mouse'), true);
    canvas.addEventListener('wheel', ({ ctrlKey, metaKey }) => allow(map.scrollWheelZoom, ctrlKey || metaKey), {
      capture: true,
      passive: true,
    });
    // the browser has taken the finger to scroll the page
    canvas.addEventListener('pointercancel', ({ isPrimary }) => this.hinting.set(isPrimary));

    const tiles = new TileLayer(this.tileURL, { maxZoom: 19 });
    let arrived = false;
    tiles.on('tileload', () => (arrived = true));
    // it has tried them all
    tiles.on('load', () => arrived || this.failed.emit());
    tiles.addTo(map);

    // what is in its middle stays there, which cannot be told while it moves
    let moving = false;
    map.on('movestart', () => (moving = true));
    map.on('moveend', () => (moving = false));
    const fit = () => map.invalidateSize({ animate: false });
    const resized = new ResizeObserver(() => (moving ? map.once('moveend', fit) : fit()));
    resized.observe(canvas);
    map.on('unload', () => resized.disconnect());
    this.map.set(map);
  }

  private remove(): void {
    const map = this.map();
    if (!map) return;
    // the wheel's zoom begins a moment later, the end of any zoom comes later still, and both fail where the map has gone
    clearTimeout((map.scrollWheelZoom as Handler & { _timer?: number })._timer);
    Object.assign(map, { _animatingZoom: false }).remove();
  }

  private pick({ lat, lng }: { lat: number; lng: number }): void {
    // past the date line the library counts on
    const longitude = ((((lng + 180) % 360) + 360) % 360) - 180;
    this.pressed = { latitude: lat, longitude };
    this.picked.emit(this.pressed);
  }

  private show(): void {
    const [map, centre] = [this.map(), this.centre()];
    if (!map) return;
    const point = this.marked();
    let zoom = point ? this.zoom() : centre ? outletZoom : wholeCountry.zoom;
    // whoever has zoomed in to press on the right house stays there
    const own = point && isSame(point, this.pressed) && map.getZoom() !== this.givenZoom;
    if (own) zoom = Math.max(zoom, map.getZoom());
    else this.givenZoom = zoom;
    map.setView(place(centre ?? wholeCountry.centre), zoom, { animate: this.animate });
  }

  private mark(at: () => Point | undefined, className: string): void {
    const icon = new DivIcon({ html: pin, className, iconSize: [26, 36], iconAnchor: [13, 35] });
    effect((onCleanup) => {
      const [map, point] = [this.map(), at()];
      if (!map || !point) return;
      const marker = new Marker(place(point), { icon, interactive: false, keyboard: false }).addTo(map);
      onCleanup(() => marker.remove());
    });
  }
}
