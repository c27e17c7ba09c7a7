import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ProductRecord } from '../../core/records/records';

/** The measures that a product has, in inches. */
@Component({
  selector: 'app-dimensions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (measure of measures(); track $index) {
      <span>{{ measure }}</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 0.625rem;
      color: var(--shop-muted);
      font-size: 0.8125rem;
    }
  `,
})
export class DimensionsComponent {
  readonly product = input.required<ProductRecord>();
  /** Of height, width, length and diameter; a measure without one is left out. */
  readonly labels = input.required<readonly string[]>();

  protected readonly measures = computed(() => {
    const { product_height, product_width, product_length, diameter } = this.product().shipping ?? {};
    const values = [product_height, product_width, product_length, diameter];
    return this.labels().flatMap((label, at) =>
      values[at] && Number(values[at]) !== 0 ? `${label}${values[at]}"` : [],
    );
  });
}
