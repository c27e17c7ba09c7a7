import { DestroyRef, Directive, ElementRef, Injector, afterNextRender, inject, input, signal } from '@angular/core';
import { RelatedProducts } from './state/related-products';

const timeoutMs = 700;

/**
 * For content below the related products, whose height is unknown until they are loaded. They must not push it away
 * while the customer is about to press it, so it stays hidden until they are there, for `timeoutMs` at most. If they
 * come later, the page scrolls by the height that they add.
 */
@Directive({ selector: '[appBelowRelated]', host: { '[style.visibility]': 'waiting() ? "hidden" : null' } })
export class BelowRelatedDirective {
  /** "focused": scrolls only while the focus is in this content. Otherwise the cart above it would move. */
  readonly follows = input<'always' | 'focused'>('always');

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  protected readonly waiting = signal(true);

  constructor() {
    const visit = inject(DestroyRef);
    const timer = setTimeout(() => this.waiting.set(false), timeoutMs);
    visit.onDestroy(() => {
      clearTimeout(timer);
      document.body.style.minHeight = '';
    });
    void inject(RelatedProducts).loaded.then(() => {
      if (!this.waiting() && !visit.destroyed) this.stayInPlace();
      this.waiting.set(false);
    });
  }

  private stayInPlace(): void {
    if (this.follows() === 'focused' && !this.host.matches(':focus-within')) return;
    const top = () => this.host.getBoundingClientRect().top;
    const before = top();
    const catchUp = () => {
      const pushed = top() - before;
      // without its footer, which comes last, a short page cannot scroll that far
      const { scrollHeight, clientHeight, scrollTop } = document.documentElement;
      const lacking = pushed - (scrollHeight - clientHeight - scrollTop);
      if (lacking > 0) document.body.style.minHeight = `${Math.ceil(scrollHeight + lacking)}px`;
      window.scrollBy(0, pushed);
    };
    afterNextRender(catchUp, { injector: this.injector });
  }
}
