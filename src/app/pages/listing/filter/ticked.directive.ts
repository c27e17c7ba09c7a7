import { Directive, DoCheck, ElementRef, inject, input } from '@angular/core';

/** Keeps a box at what the page says, also when a press has just changed it and the page says what it said before. */
@Directive({ selector: 'input[appTicked]' })
export class TickedDirective implements DoCheck {
  readonly appTicked = input.required<boolean>();
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  ngDoCheck(): void {
    if (this.box.checked !== this.appTicked()) this.box.checked = this.appTicked();
  }
}
