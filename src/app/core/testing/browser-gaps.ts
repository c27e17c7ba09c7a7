/** The unit tests' DOM has no dialogs and no scrolling. The journeys test those in a real browser. */
export function fillBrowserGaps(): void {
  Object.assign(Element.prototype, { scrollIntoView: () => undefined, getAnimations: () => [] });
  Object.assign(HTMLDialogElement.prototype, {
    showModal(this: HTMLDialogElement) {
      this.open = true;
    },
    close(this: HTMLDialogElement) {
      this.open = false;
    },
  });
}
