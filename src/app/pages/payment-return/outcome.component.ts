import { ChangeDetectionStrategy, Component, ElementRef, afterNextRender, input, viewChild } from '@angular/core';
import { focusSuccessor } from '../../core/navigation/focus-successor';
import { IconComponent } from '../../ui/icon.component';

/** The top of a return page: how the payment has ended, and the lines projected below it. */
@Component({
  selector: 'app-outcome',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <span class="mark" [class.failed]="failed()"><app-icon [name]="failed() ? 'close' : 'check'" /></span>
    <h1 #title tabindex="-1">{{ heading() }}</h1>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      padding-block: clamp(2rem, 6vw, 3.5rem) 1rem;
      text-align: center;
      overflow-wrap: anywhere;
    }
    .mark {
      display: inline-grid;
      place-items: center;
      width: 4.5rem;
      height: 4.5rem;
      border-radius: 50%;
      background: #e2f4e8;
      color: #17683a;
      font-size: 2.25rem;
    }
    .failed {
      background: #fde7e7;
      color: #a3221a;
    }
    h1 {
      margin-block: 1rem 0.75rem;
      outline: 0;
      font-size: clamp(1.5rem, 4vw, 2rem);
      text-wrap: balance;
    }
  `,
})
export class OutcomeComponent {
  readonly heading = input.required<string>();
  readonly failed = input(false);

  private readonly title = viewChild.required<ElementRef<HTMLElement>>('title');

  constructor() {
    // the button that led here is gone, and a screen reader should read the outcome first
    afterNextRender(() => focusSuccessor(this.title().nativeElement, { preventScroll: true }));
  }
}
