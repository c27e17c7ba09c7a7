import { Directive, ElementRef, inject } from '@angular/core';

/**
 * For a card with a choice: a screen reader hears the price change with it. Only the card in use speaks, because a list
 * that loads would read out dozens of prices.
 */
@Directive({ selector: '[appLivePrice]', host: { '(focusin)': 'listen()' } })
export class LivePriceDirective {
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected listen(): void {
    for (const price of this.card.querySelectorAll('.price')) price.setAttribute('aria-live', 'polite');
  }
}
