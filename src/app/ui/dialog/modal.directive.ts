import { Directive, ElementRef, afterRenderEffect, inject, input, model } from '@angular/core';
import { doublePressMs } from '../../core/messages/double-press';
import { ModalStack } from '../../core/messages/modal-stack';
import { keepsKeys, noticedMs } from '../../core/navigation/focus-successor';

/**
 * Opens and closes a `<dialog>` over the page. The browser keeps the focus in it and gives it back afterwards; Escape
 * and a press on the backdrop close it. It goes when its host goes.
 */
@Directive({
  selector: 'dialog[appModal]',
  host: { '(pointerdown)': 'press($event)', '(click)': 'clicked($event)', '(input)': 'typed()' },
})
export class ModalDirective {
  readonly appModal = model.required<boolean>();
  /** false: only a control inside closes it. */
  readonly dismissible = input(true);
  /** The phone's back button closes it although it is not dismissible. */
  readonly closeOnBackButton = input(false);
  /** false: a stray press beside it does nothing, while Escape still closes it. */
  readonly closeOnBackdrop = input(true);

  private readonly dialog = inject<ElementRef<HTMLDialogElement>>(ElementRef).nativeElement;
  private pressed: EventTarget | null = null;
  private openedAt = 0;

  constructor() {
    const stack = inject(ModalStack);
    // after rendering, so that the browser finds the content and its `autofocus`
    afterRenderEffect((onCleanup) => {
      if (!this.appModal()) return;
      this.openedAt = performance.now();
      keepScrollbarRoom();
      const close = stack.open({ dialog: this.dialog, dismiss: (byBackButton) => this.dismiss(byBackButton) });
      nameFirst(this.dialog);
      onCleanup(close);
    });
  }

  protected press(event: Event): void {
    this.pressed = event.target;
  }

  /** Whoever types in it has seen it. */
  protected typed(): void {
    this.openedAt = -Infinity;
  }

  /**
   * The backdrop counts as the dialog itself. A drag that only ends there does not close it, nor does a press that was
   * meant for the page when the dialog came up.
   */
  protected clicked({ target, timeStamp }: Event): void {
    const isMeant = target === this.dialog && this.pressed === this.dialog && timeStamp > this.openedAt + doublePressMs;
    if (isMeant && this.closeOnBackdrop()) this.dismiss();
  }

  private dismiss(byBackButton = false): boolean {
    const closes = this.dismissible() || (byBackButton && this.closeOnBackButton());
    if (closes) this.appModal.set(false);
    return closes;
  }
}

/**
 * A screen reader says what a dialog is about only if the dialog itself gets the focus. Its first control follows a moment
 * later.
 */
function nameFirst(dialog: HTMLDialogElement): void {
  const control = document.activeElement;
  if (!control || control === dialog || !dialog.contains(control) || keepsKeys(control)) return;
  dialog.tabIndex = -1;
  dialog.focus({ preventScroll: true });
  const goOn = () => {
    if (document.activeElement === dialog) (control as HTMLElement).focus({ preventScroll: true });
  };
  setTimeout(goOn, noticedMs);
  // whoever types at once means the field
  if (control.matches('input, textarea'))
    dialog.addEventListener('keydown', goOn, { signal: AbortSignal.timeout(noticedMs) });
}

/** While a dialog is open the page does not scroll. It keeps the room of its scrollbar, if it has one, and nothing moves. */
function keepScrollbarRoom(): void {
  const page = document.documentElement;
  const anotherIsOpen = getComputedStyle(page).overflowY === 'hidden';
  if (!anotherIsOpen) page.style.setProperty('--scrollbar-width', `${window.innerWidth - page.clientWidth}px`);
}
