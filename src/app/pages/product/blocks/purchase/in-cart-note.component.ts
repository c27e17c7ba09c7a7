import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { focusHolder, noticedMs } from '../../../../core/navigation/focus-successor';
import { CartItem } from '../../../../core/records/records';
import { IconComponent } from '../../../../ui/icon.component';

/** Where a shop has no stepper for a line, this tells that the add has worked. */
@Component({
  selector: 'app-in-cart-note',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<p #note [attr.role]="takesFocus() ? null : 'status'" aria-atomic="true" tabindex="-1">
    <span [class.invisible]="!isPlaced()"
      ><app-icon name="check" aria-hidden="true" /> In your cart: {{ line().quantity }}</span
    >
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
  private readonly note = viewChild.required<ElementRef<HTMLElement>>('note');
  /** The focus reads the note to whoever comes by the keyboard, and it must not be said twice. */
  protected readonly takesFocus = signal(false);
  /**
   * Else a screen reader says only what appears in a place that it knows already. The icon has to be hidden from it as a
   * whole: its empty box would count as a second message.
   */
  protected readonly isPlaced = signal(false);

  constructor() {
    afterNextRender(() => setTimeout(() => this.place()));
  }

  private place(): void {
    this.takesFocus.set(focusHolder() === this.note().nativeElement);
    if (this.takesFocus()) this.isPlaced.set(true);
    else setTimeout(() => this.isPlaced.set(true), noticedMs);
  }
}
