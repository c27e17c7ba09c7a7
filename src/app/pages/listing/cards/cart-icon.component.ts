/*
 * Lays a button over the element before it and reports a press through `pressed`, leaving the
 * parent to decide what follows. The button is positioned absolutely, so the host has no height of
 * its own and the button rises from the host's line into the picture above.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { IconComponent } from '../../../ui/icon.component';

/** A cart on a round badge over the lower corner of the picture that stands before it. */
@Component({
  selector: 'app-cart-icon',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" class="round-button" [attr.aria-label]="label()" (click)="pressed.emit()">
      <app-icon name="cart" />
    </button>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    button {
      position: absolute;
      right: 0.5rem;
      bottom: 0.5rem;
      background: #fff;
      box-shadow: 0 1px 6px rgb(0 0 0 / 20%);
      color: var(--shop-accent-text);
      font-size: 1.25rem;
    }
    button:hover {
      background: var(--shop-accent-soft);
    }
  `,
})
export class CartIconComponent {
  /**
   * Becomes the button's `aria-label`, the one text beside a bare icon.
   */
  readonly label = input.required<string>();
  readonly pressed = output();
}
