import { DestroyRef, Directive, ElementRef, effect, inject, input, model } from '@angular/core';

/**
 * Opens and closes a `<dialog>` over the page. The browser keeps the focus in it, gives it back afterwards and closes it
 * on Escape; a press on the backdrop closes it too. It goes when its host goes.
 */
@Directive({
  selector: 'dialog[appModal]',
  host: {
    '(cancel)': 'cancelled($event)',
    '(close)': 'closed($event)',
    '(pointerdown)': 'pressed = $event.target',
    '(click)': 'clicked($event)',
  },
})
export class ModalDirective {
  readonly appModal = model.required<boolean>();
  /** false: only a control inside closes it. */
  readonly dismissible = input(true);

  protected pressed: EventTarget | null = null;
  private readonly dialog = inject<ElementRef<HTMLDialogElement>>(ElementRef).nativeElement;

  constructor() {
    effect(() => {
      if (this.appModal() === this.dialog.open) return;
      if (this.appModal()) this.dialog.showModal();
      else this.dialog.close();
    });
    inject(DestroyRef).onDestroy(() => this.dialog.open && this.dialog.close());
  }

  protected cancelled(event: Event): void {
    if (event.target === this.dialog && !this.dismissible()) event.preventDefault();
  }

  protected closed(event: Event): void {
    if (event.target === this.dialog) this.appModal.set(false);
  }

  /** The backdrop counts as the dialog itself. A drag that only ends there is no wish to close. */
  protected clicked(event: Event): void {
    if (this.dismissible() && event.target === this.dialog && this.pressed === this.dialog) this.appModal.set(false);
  }
}
