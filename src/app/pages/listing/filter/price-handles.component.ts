/*
 * Lays two range inputs over one track and keeps them in step with the filter's selectedRange. A
 * drag writes both positions to that signal, so the coloured part and the numbers follow; letting
 * go calls scrollchange, which settles the range and opens the listing. A new range, from here or
 * from the URL, comes back to the handles through an effect after rendering. The inputs ignore the
 * pointer and only their thumbs take it, or the upper input would cover the lower one.
 */
import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, inject, viewChild } from '@angular/core';
import { priceStep, wholeRange } from './price-range';
import { ProductFilter } from './product-filter';

/** Two handles on one track: the lowest and the highest price. */
@Component({
  selector: 'app-price-handles',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div
      class="track"
      [style.--from]="filter.selectedRange().min / whole.max"
      [style.--to]="filter.selectedRange().max / whole.max"
    >
      <input
        #lower
        id="slider-1"
        type="range"
        aria-label="Lowest price"
        [min]="whole.min"
        [max]="whole.max"
        [step]="step"
        (input)="move()"
        (change)="filter.scrollchange()"
      />
      <input
        #upper
        id="slider-2"
        type="range"
        aria-label="Highest price"
        [min]="whole.min"
        [max]="whole.max"
        [step]="step"
        (input)="move()"
        (change)="filter.scrollchange()"
      />
    </div>
    <div class="ends">
      <span>{{ whole.min }}</span><span>{{ whole.max }}</span>
    </div>
    <div class="ends chosen">
      <span
        >MIN:
        <output id="minOutput"
          ><span class="d-inline-block">{{ filter.selectedRange().min }}</span></output
        ></span
      >
      <span
        >MAX:
        <output id="maxOutput"
          ><span class="d-inline-block">{{ filter.selectedRange().max }}</span></output
        ></span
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
  /**
   * The template divides by the maximum alone, which fits a scale that starts at 0: a range of 100
   * to 200 is coloured from 100 / 650, about 15 %, to about 31 %.
   */
  protected readonly whole = wholeRange;
  protected readonly step = priceStep;

  /**
   * Required queries throw when they are read before the view exists. The effect runs after
   * rendering and move() on an event of the inputs, so both come late enough.
   */
  private readonly lower = viewChild.required<ElementRef<HTMLInputElement>>('lower');
  private readonly upper = viewChild.required<ElementRef<HTMLInputElement>>('upper');

  constructor() {
    // No binding: it would not move a handle that is put back to the value that it had before.
    afterRenderEffect(() => {
      const { min, max } = this.filter.selectedRange();
      // By now the bindings have set the scale. Before that, 650 would be cut to 100, the default
      // maximum of a range input.
      this.lower().nativeElement.value = String(min);
      this.upper().nativeElement.value = String(max);
    });
  }

  /**
   * Takes over a drag unsettled, so the handles may meet or cross on the way: 400 and 350 are
   * stored as they are, and only scrollchange turns them into 400 and 450.
   */
  protected move(): void {
    this.filter.selectedRange.set({
      min: this.lower().nativeElement.valueAsNumber,
      max: this.upper().nativeElement.valueAsNumber,
    });
  }
}
