import { Injectable, computed, signal, untracked } from '@angular/core';

/** The `code` of the Escape key that the phone's back button sends. */
export const backButton = 'BrowserBack';

export interface Modal {
  readonly dialog: HTMLDialogElement;
  /** Lies above all others, also above those that open later. */
  readonly covers?: boolean;
  /** Asked when the customer wants it closed, perhaps by the phone's back button. Unless it answers true, it stays. */
  readonly dismiss?: (byBackButton?: boolean) => boolean;
}

/**
 * The open modal dialogs, bottom to top. A browser stacks them in the order of their opening and makes everything
 * outside the uppermost one inert; no z-index changes that. So every `showModal` goes through here.
 */
@Injectable({ providedIn: 'root' })
export class ModalStack {
  private readonly modals = signal<readonly Modal[]>([]);

  /** The one dialog in which something can be seen in front, pressed and read aloud. */
  readonly top = computed(() => this.modals().at(-1)?.dialog);

  /** Opens the dialog. The returned function closes it. */
  open(modal: Modal): () => void {
    const opener = document.activeElement;
    const listening = this.watch(modal);
    this.arrange((modals) => [...modals, modal].sort((a, b) => Number(!!a.covers) - Number(!!b.covers)));
    return () => {
      listening.forEach((stop) => stop());
      this.arrange((modals) => modals.filter((other) => other !== modal));
      // A browser hands the focus back only from a dialog that is still on the page; one that went with its host is not.
      if (!modal.dialog.isConnected && document.activeElement === document.body && opener instanceof HTMLElement)
        opener.focus({ preventScroll: true });
    };
  }

  private watch(modal: Modal): (() => void)[] {
    const { dialog } = modal;
    const dismiss = (byBackButton?: boolean) => this.top() === dialog && modal.dismiss?.(byBackButton);
    return [
      // Chrome lets a page refuse `cancel` only once or twice in a row, but the key itself any number of times.
      listen(window, 'keydown', (event) => {
        const { key, code, isComposing, repeat } = event as KeyboardEvent;
        if (key !== 'Escape' || isComposing || event.defaultPrevented || this.top() !== dialog) return;
        const byBackButton = code === backButton;
        const closed = !repeat && dismiss(byBackButton);
        // that button leaves the page of a dialog which stays
        if (closed || !byBackButton) event.preventDefault();
      }),
      listen(dialog, 'cancel', (event) => {
        // a file input's `cancel` bubbles
        if (event.target !== dialog || !event.cancelable) return;
        event.preventDefault();
        dismiss();
      }),
      // In Chrome, Android's back gesture can close it without asking.
      listen(dialog, 'close', () => {
        if (!dialog.open && !dismiss()) this.arrange((modals) => modals);
      }),
    ];
  }

  /**
   * Closes the dialogs from the top down to the first one that is to stay, then opens the wanted ones above it. In this
   * order each one gives the focus back to the dialog below it.
   */
  private arrange(change: (modals: readonly Modal[]) => readonly Modal[]): void {
    untracked(() => {
      const shown = this.modals();
      const wanted = change(shown);
      let kept = 0;
      while (kept < shown.length && shown[kept] === wanted[kept] && shown[kept].dialog.open) kept++;
      this.modals.set(wanted);
      for (const { dialog } of shown.slice(kept).reverse()) dialog.close();
      for (const { dialog } of wanted.slice(kept)) if (dialog.isConnected) dialog.showModal();
    });
  }
}

function listen(target: EventTarget, type: string, listener: (event: Event) => void): () => void {
  target.addEventListener(type, listener);
  return () => target.removeEventListener(type, listener);
}
