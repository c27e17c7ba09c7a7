import { Directive, DoCheck, ElementRef, inject, input } from '@angular/core';

/** Binds a check box's state. Unlike `[checked]` it also takes back a press that has not changed the bound value. */
@Directive({ selector: 'input[appTicked]' })
export class TickedDirective implements DoCheck {
  readonly appTicked = input.required<boolean>();
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  ngDoCheck(): void {
    if (this.box.checked !== this.appTicked()) this.box.checked = this.appTicked();
  }
}
