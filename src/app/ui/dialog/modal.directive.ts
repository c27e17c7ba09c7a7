import { Directive, ElementRef, afterRenderEffect, inject, input, model } from '@angular/core';
import { doublePressMs, impatienceMs } from '../../core/messages/double-press';
import { ModalStack } from '../../core/messages/modal-stack';
import { keepsKeys, noticedMs } from '../../core/navigation/focus-successor';

/**
 * Opens and closes a `<dialog>` over the page. The browser keeps the focus in it and gives it back afterwards; Escape
 * and a press on the backdrop close it. It goes when its host goes.
 */
@Directive({
  selector: 'dialog[appModal]',
  host: { '(pointerdown)': 'press($event)', '(input)': 'typed()' },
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
  private justOpened = false;
  /** Until then a press beside the dialog is one too many on the control that has opened it. */
  private unseenUntil = 0;
  private openedAt = 0;

  constructor() {
    const stack = inject(ModalStack);
    // after rendering, so that the browser finds the content and its `autofocus`
    afterRenderEffect((onCleanup) => {
      if (!this.appModal()) return;
      this.justOpened = true;
      this.openedAt = performance.now();
      this.unseenUntil = this.openedAt + doublePressMs;
      keepScrollbarRoom();
      const close = stack.open({ dialog: this.dialog, dismiss: (byBackButton) => this.dismiss(byBackButton) });
      nameFirst(this.dialog);
      const clicked = (event: MouseEvent) => this.clicked(event);
      this.dialog.addEventListener('click', clicked, true);
      onCleanup(() => {
        this.dialog.removeEventListener('click', clicked, true);
        close();
      });
    });
  }

  protected press(event: Event): void {
    this.pressed = event.target;
  }

  protected typed(): void {
    this.unseenUntil = 0;
  }

  private clicked(event: MouseEvent): void {
    const isUnseen = event.timeStamp < this.unseenUntil;
    // whoever goes on pressing has not looked yet
    if (isUnseen) this.unseenUntil = Math.min(event.timeStamp + doublePressMs, this.openedAt + impatienceMs);
    // the second half of the double press that opened the dialog is not meant for what now lies under the finger
    this.justOpened &&= event.detail > 1;
    if (this.justOpened) {
      event.preventDefault();
      event.stopPropagation();
    } else if (event.target === this.dialog && this.pressed === this.dialog && this.closeOnBackdrop()) {
      // The backdrop counts as the dialog itself. A drag that only ends there does not close it, nor does an impatient
      // customer, whose presses browsers do not always count as double ones.
      if (!isUnseen) this.dismiss();
    }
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
