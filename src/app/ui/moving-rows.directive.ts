import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/** How long it takes to see that rows have moved, in milliseconds. */
const seenMs = 500;

/**
 * When a row goes, those below it move up, and the next remove button lies where the customer may press once more. So
 * they take no pointer until that has been seen. Keys and focus are left alone. Rows carry `data-row`.
 */
@Directive({ selector: '[appMovingRows]' })
export class MovingRowsDirective {
  constructor() {
    const changes = new MutationObserver((records) => {
      for (const { removedNodes, nextSibling } of records)
        if ([...removedNodes].some((node) => isRow(node) && !node.isConnected)) rest(nextSibling);
    });
    changes.observe(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, { childList: true, subtree: true });
    inject(DestroyRef).onDestroy(() => changes.disconnect());
  }
}

const isRow = (node: Node): node is HTMLElement => node instanceof HTMLElement && node.hasAttribute('data-row');

function rest(first: Node | null): void {
  for (let node = first; node; node = node.nextSibling)
    if (isRow(node)) node.animate({ pointerEvents: ['none', 'none'] }, seenMs);
}
