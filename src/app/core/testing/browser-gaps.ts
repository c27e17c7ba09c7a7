/** The unit tests' DOM knows no dialogs and no scrolling. What these really do is for the journeys to show. */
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
