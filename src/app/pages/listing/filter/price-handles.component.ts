import { Component, inject } from '@angular/core';
import { priceStep, wholeRange } from './price-range';
import { ProductFilter } from './product-filter';

/** Two handles on one track: the lowest and the highest price. */
@Component({
  selector: 'app-price-handles',
  template: `
    <div
      class="track"
      [style.--from]="filter.selectedRange.min / whole.max"
      [style.--to]="filter.selectedRange.max / whole.max"
    >
      <input
        id="slider-1"
        type="range"
        aria-label="Lowest price"
        [min]="whole.min"
        [max]="whole.max"
        [step]="step"
        [value]="filter.selectedRange.min"
        (input)="filter.selectedRange.min = +$any($event.target).value"
        (change)="filter.scrollchange()"
      />
      <input
        id="slider-2"
        type="range"
        aria-label="Highest price"
        [min]="whole.min"
        [max]="whole.max"
        [step]="step"
        [value]="filter.selectedRange.max"
        (input)="filter.selectedRange.max = +$any($event.target).value"
        (change)="filter.scrollchange()"
      />
    </div>
    <div class="ends">
      <span>{{ whole.min }}</span
      ><span>{{ whole.max }}</span>
    </div>
    <div class="ends chosen">
      <span
        >MIN: <output id="minOutput">{{ filter.selectedRange.min }}</output></span
      >
      <span
        >MAX: <output id="maxOutput">{{ filter.selectedRange.max }}</output></span
      >
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 0.25rem 0.25rem 0.75rem;
    }
    .track {
      position: relative;
      height: 2.75rem;
    }
    .track::before,
    .track::after {
      content: '';
      position: absolute;
      top: calc(50% - 2px);
      height: 4px;
      border-radius: 2px;
    }
    .track::before {
      inset-inline: 0;
      background: var(--shop-line);
    }
    .track::after {
      left: calc(var(--from) * 100%);
      right: calc(100% - var(--to) * 100%);
      background: var(--shop-accent);
    }
    input {
      position: absolute;
      z-index: 1;
      inset: 0;
      width: 100%;
      height: 100%;
      margin: 0;
      background: none;
      appearance: none;
      pointer-events: none;
    }
    input::-webkit-slider-thumb {
      width: 1.75rem;
      height: 1.75rem;
      border: 2px solid #fff;
      border-radius: 50%;
      background: var(--shop-accent);
      box-shadow: 0 1px 4px rgb(0 0 0 / 35%);
      appearance: none;
      pointer-events: auto;
      cursor: grab;
    }
    input::-moz-range-thumb {
      width: 1.5rem;
      height: 1.5rem;
      border: 2px solid #fff;
      border-radius: 50%;
      background: var(--shop-accent);
      pointer-events: auto;
      cursor: grab;
    }
    .ends {
      display: flex;
      justify-content: space-between;
      color: var(--shop-muted);
      font-size: 0.875rem;
      font-variant-numeric: tabular-nums;
    }
    .chosen {
      margin-top: 0.5rem;
      color: var(--shop-ink);
      font-weight: 600;
    }
  `,
})
export class PriceHandlesComponent {
  protected readonly filter = inject(ProductFilter);
  protected readonly whole = wholeRange;
  protected readonly step = priceStep;
}
