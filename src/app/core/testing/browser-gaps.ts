/** The unit tests' DOM has no dialogs, no scrolling and no layout. The journeys test those in a real browser. */
export function fillBrowserGaps(): void {
  globalThis.ResizeObserver ??= class {
    observe = () => undefined;
    unobserve = () => undefined;
    disconnect = () => undefined;
  };
  globalThis.matchMedia ??= (media) => Object.assign(new EventTarget(), { media, matches: false }) as MediaQueryList;
  Object.assign(Element.prototype, {
    scrollIntoView: () => undefined,
    animate: () => undefined,
    getAnimations: () => [],
  });
  Object.assign(HTMLDialogElement.prototype, {
    showModal(this: HTMLDialogElement) {
      this.open = true;
    },
    close(this: HTMLDialogElement) {
      this.open = false;
    },
  });
}
