import { ChangeDetectionStrategy, Component, afterNextRender, input, signal } from '@angular/core';
import { noticedMs } from '../../../../core/navigation/focus-successor';
import { CartItem } from '../../../../core/requests/records';
import { IconComponent } from '../../../../ui/icon.component';

/** Where a shop has no stepper for a line, this tells that the add has worked. */
@Component({
  selector: 'app-in-cart-note',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<p role="status" aria-atomic="true" tabindex="-1">
    <span [class.invisible]="!isPlaced()"><app-icon name="check" /> In your cart: {{ line().quantity }}</span>
  </p>`,
  styles: `
    p,
    span {
      display: flex;
      align-items: center;
      gap: 0.5rem;
    }
    p {
      min-height: 3rem;
      margin: 0;
      padding-inline: 0.75rem;
      border-radius: var(--bs-border-radius);
      color: var(--shop-accent-text);
      font-weight: 600;
    }
  `,
})
export class InCartNoteComponent {
  readonly line = input.required<CartItem>();
  /** A screen reader says only what appears in a place that it knows already. */
  protected readonly isPlaced = signal(false);

  constructor() {
    afterNextRender(() => setTimeout(() => this.isPlaced.set(true), noticedMs));
  }
}
