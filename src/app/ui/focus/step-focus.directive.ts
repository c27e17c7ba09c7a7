import { Directive, ElementRef, afterRenderEffect, inject, input } from '@angular/core';
import { focusHolder, focusSuccessor } from '../../core/navigation/focus-successor';

/**
 * For a form that goes from step to step: at each new step the focus moves to the first control at or inside the
 * element marked `data-step-start`. It is left alone at the first step, and while the customer is busy elsewhere.
 */
@Directive({ selector: '[appStepFocus]' })
export class StepFocusDirective {
  readonly step = input.required<unknown>({ alias: 'appStepFocus' });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    let opened = false;
    afterRenderEffect(() => {
      this.step();
      const focused = focusHolder();
      if (opened && (focused === document.body || host.contains(focused))) {
        const start = host.querySelector<HTMLElement>('[data-step-start]');
        focusSuccessor(start?.querySelector('input') ?? start);
      }
      opened = true;
    });
  }
}
