/*
 * Draws the steps an order has reached as a list of ticked markers joined by lines, downwards on a
 * phone and in rows of five on wider screens. The steps come from trackingOf, whose last entry is
 * the current state, so the template marks the last item as current.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { LocalTimePipe } from '../../../core/shop/dates';
import { StoredOrder } from '../../../order/placed/stored-order';
import { IconComponent } from '../../../ui/icon.component';
import { trackingOf } from './tracking';

/**
 * The joining lines are the ::before boxes. On a phone each starts behind its own marker and runs
 * 2rem below the item: 1.25rem across the gap and 0.75rem behind the next marker, which covers the
 * end by its z-index. On wide screens each reaches back to the middle of the previous column,
 * except for items 1, 6, 11 and so on, which open a row and have no neighbour on the left.
 */
@Component({
  selector: 'app-order-timeline',
  imports: [IconComponent, LocalTimePipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ol class="plain-list" aria-label="Tracking">
      @for (step of steps(); track $index) {
        <li [attr.aria-current]="$last ? 'step' : null">
          <span class="marker"><app-icon name="check" /></span>
          <div>
            <b>{{ step.label }}</b>&ngsp;<small>{{ step.time | localTime }}</small>
          </div>
        </li>
      }
    </ol>
  `,
  styles: `
    ol {
      display: grid;
      gap: 1.25rem 0;
    }
    li {
      position: relative;
      display: flex;
      gap: 0.5rem 0.875rem;
    }
    li::before {
      position: absolute;
      background: var(--shop-accent);
    }
    .marker {
      z-index: 1;
      display: grid;
      flex: none;
      place-items: center;
      width: 2rem;
      height: 2rem;
      border-radius: 50%;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: 1.125rem;
    }
    b {
      display: block;
      font-weight: 600;
      line-height: 1.3;
    }
    small {
      display: block;
      margin-top: 0.125rem;
      color: var(--shop-muted);
      font-size: 0.8125rem;
    }
    /* five steps with their times do not fit across a phone */
    @media (max-width: 600px) {
      li:not(:last-child)::before {
        content: '';
        inset: 1rem auto -2rem calc(1rem - 1px);
        width: 2px;
      }
    }
    @media (min-width: 600.02px) {
      ol {
        grid-template-columns: repeat(5, minmax(0, 1fr));
      }
      li {
        flex-direction: column;
        align-items: center;
        padding-inline: 0.25rem;
        text-align: center;
      }
      small {
        max-width: 7.5rem;
        margin-inline: auto;
      }
      li + li::before {
        content: '';
        inset: calc(1rem - 1px) 50% auto -50%;
        height: 2px;
      }
      li:nth-child(5n + 1)::before {
        left: 0;
      }
    }
  `,
})
export class OrderTimelineComponent {
  readonly order = input.required<StoredOrder>();

  /**
   * Sequences 6, 1, 4, 3, 5 become "Order Confirmed" followed by 4, 5 and 6.
   */
  protected readonly steps = computed(() => trackingOf(this.order()));
}
