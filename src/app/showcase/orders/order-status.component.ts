/*
 * Prints one text of an order and colours it by a class on the host element. Both follow from the
 * same two inputs, so a new order record changes them together.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '../../core/shop/store';
import { StoredOrder, isCancelled } from '../../order/placed/stored-order';

/** Where an order stands, in the shop's own words. Tovrin's orders are applications, which have a stage instead. */
@Component({
  selector: 'app-order-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '{{ staged() ? order().selection_process : order().status }}',
  host: { '[class]': 'tone()' },
  styles: `
    :host {
      display: inline-block;
      padding: 0.2rem 0.625rem;
      border-radius: 0.875rem;
      background: #e8effb;
      color: #1d4580;
      font-size: 0.875rem;
      font-weight: 600;
      line-height: 1.4;
    }
    :host(.done) {
      background: #e2f4e8;
      color: #17683a;
    }
    :host(.ended) {
      background: #fde7e7;
      color: #8f1d14;
    }
  `,
})
export class OrderStatusComponent {
  readonly order = input.required<StoredOrder>();
  /**
   * The default is worked out once per instance, while it is created, because inject needs that
   * context; a parent may still bind another value.
   */
  readonly staged = input(inject(Store).is('Tovrin'));

  /**
   * The order matters: a cancelled order stays 'ended' even if its label is 'Delivered'.
   */
  protected readonly tone = computed(() => {
    const order = this.order();
    if (isCancelled(order) || order.selection_process === 'Rejected') return 'ended';
    return order.system_label === 'Delivered' && !this.staged() ? 'done' : '';
  });
}
