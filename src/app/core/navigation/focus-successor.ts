/** How long a screen reader takes to find out that the control with the focus has gone. */
export const noticedMs = 100;

let awaited: { readonly successor: HTMLElement; readonly options?: FocusOptions } | undefined;
let timer: ReturnType<typeof setTimeout>;

/**
 * Focuses what takes the place of a control that had the focus and has gone. A screen reader looks for a successor
 * itself, in silence, and never names one that is focused by then. So the focus comes a moment later, or with the next
 * key, unless the customer has put it elsewhere meanwhile.
 */
export function focusSuccessor(successor: HTMLElement | null | undefined, options?: FocusOptions): void {
  if (!successor) return;
  if (!isLost() || keepsKeys(successor)) return successor.focus(options);
  if (!awaited) {
    timer = setTimeout(arrive, noticedMs);
    addEventListener('keydown', arrive, true);
  }
  awaited = { successor, options };
}

/** What has the focus, or is about to get it. */
export function focusHolder(): Element | null {
  return isLost() && awaited?.successor.isConnected ? awaited.successor : document.activeElement;
}

function arrive(): void {
  clearTimeout(timer);
  removeEventListener('keydown', arrive, true);
  if (isLost()) awaited?.successor.focus(awaited.options);
  awaited = undefined;
}

/** The keys of a phone would go, and would not come back for a field that gets the focus without a press. */
export function keepsKeys(successor: Element): boolean {
  return successor.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;
}

/** A dialog that has just closed still counts as focused for a moment. */
export function isLost(holder = document.activeElement): boolean {
  return !!holder?.matches('body, dialog:not([open]), dialog:not([open]) *');
}
